namespace Plinth.Utility;

public static class UIHelper
{
    /// <summary>The image takes the sprite's own size and pivot.</summary>
    public static void SetSpriteToImage(Image image, Sprite? sprite)
    {
        if (image.OverrideSprite == sprite) return;
        image.OverrideSprite = sprite;
        if (sprite == null) return;
        image.Transform.SizeDelta = sprite.Size;
        image.Transform.Pivot = sprite.Pivot;
    }

    public static Color BlendColor(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>White when the text is no colour.</summary>
    public static Color BlendColor(string htmlValue) => Color.TryParse(htmlValue, out var color) ? color : Color.White;
}
