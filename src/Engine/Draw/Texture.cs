namespace Sixfold.Engine;

/// <summary>Pixels in memory; the device gets them when they are first drawn. Premultiplied RGBA, rows from the top.</summary>
public class Texture : Asset
{
    public Texture(int width, int height, byte[]? pixels = null)
    {
        (Width, Height) = (width, height);
        Pixels = pixels ?? new byte[width * height * 4];
        TextureMemory.Add();
    }

    ~Texture() => TextureMemory.Leave(Id);

    public int Width { get; }
    public int Height { get; }
    public byte[] Pixels { get; }
    /// <summary>Grows when the pixels change, so that the device knows.</summary>
    public int Revision { get; private set; }

    public void Changed() => Revision++;

    internal override void Freed()
    {
        GC.SuppressFinalize(this);
        TextureMemory.Leave(Id);
    }
}

/// <summary>A texture that a camera or a material draws into.</summary>
public sealed class Target(int width, int height) : Texture(width, height, []);
