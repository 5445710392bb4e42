namespace EngineCommon;

/// <summary>Textures made and read by code. Rows run from the bottom up.</summary>
public static class TextureUtils
{
    public static Texture CreateTexture(int width, int height, string? name = null) => NotBuilt.Answer<Texture>();
    public static Texture CreateTexture(int width, int height, Color[] pixelColors, string? name = null) => NotBuilt.Answer<Texture>();
    public static Color[] GetPixels(Texture texture, Rect pixelsRect, Color overboundColor) => NotBuilt.Answer<Color[]>([]);
    public static Texture ToTexture2D(Target target) => NotBuilt.Answer<Texture>();
}
