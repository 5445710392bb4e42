namespace Sixfold.Engine;

/// <summary>Pixels in memory; the device gets them when they are first drawn. Premultiplied RGBA, rows from the top.</summary>
public class Texture : Asset
{
    /// <summary>One white texel, for plain areas.</summary>
    public static readonly Texture White = new(1, 1, [255, 255, 255, 255]) { Name = "white" };

    private IGraphics? _holder;
    private int _sent;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        (Width, Height) = (width, height);
        Pixels = pixels ?? new byte[width * height * 4];
        Changed();
        TextureMemory.Add();
    }

    ~Texture() => TextureMemory.Leave(Id);

    public int Width { get; }
    public int Height { get; }
    public byte[] Pixels { get; }
    /// <summary>Grows when the pixels change, so that the device knows.</summary>
    public int Revision { get; private set; }
    /// <summary>One byte a pixel: a white shape, such as letters.</summary>
    public bool Shape => Pixels.Length == Width * Height;
    /// <summary>Smaller versions for small drawings. Off for what changes often.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>What changed since the device last looked, in texels from the upper left.</summary>
    public (int Left, int Top, int Right, int Bottom) Fresh { get; private set; }

    public void Changed() => Changed(0, 0, Width, Height);

    public void Changed(int x, int y, int width, int height)
    {
        Revision++;
        var (l, t, r, b) = Fresh;
        Fresh = r == 0 ? (x, y, x + width, y + height) : (Math.Min(l, x), Math.Min(t, y), Math.Max(r, x + width), Math.Max(b, y + height));
    }

    /// <summary>Brings the device up to date before something is drawn with this texture.</summary>
    internal void Send(IGraphics graphics)
    {
        if (Gone || (_sent == Revision && ReferenceEquals(_holder, graphics))) return;
        if (!ReferenceEquals(_holder, graphics)) Fresh = (0, 0, Width, Height);
        (_holder, _sent) = (graphics, Revision);
        graphics.Upload(this);
        Fresh = default;
    }

    internal override void Freed()
    {
        GC.SuppressFinalize(this);
        TextureMemory.Leave(Id);
    }
}

/// <summary>A texture that a camera or a material draws into.</summary>
public sealed class Target(int width, int height) : Texture(width, height, []);
