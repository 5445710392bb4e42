using System.Runtime.InteropServices;
using System.Threading;

namespace Sixfold.Engine;

/// <summary>
/// Pixels in memory; the device gets them when they are first drawn. Premultiplied RGBA, rows from the top.
/// A picture from a bundle drops them then, and unpacks them again when they are asked for or the device is lost.
/// </summary>
public class Texture : Asset
{
    /// <summary>One white texel, for plain areas.</summary>
    public static readonly Texture White = new(1, 1, [255, 255, 255, 255]) { Name = "white" };

    private readonly Lock _unpacking = new();
    private IGraphics? _holder;
    private int _sent;
    private byte[]? _pixels;
    private PixelBlock? _fitted;
    private Unpacker? _unpack;
    private bool? _takesLight;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        (Width, Height) = (width, height);
        Hold(pixels ?? new byte[width * height * 4], null);
        Changed();
        TextureMemory.Add();
    }

    /// <summary>
    /// A texture that can be unpacked again and again. A worker does it ahead, the main thread only for
    /// what is drawn: most of what a layout names never is.
    /// </summary>
    public Texture(int width, int height, Unpacker unpack) : this(width, height, [])
    {
        (_pixels, _unpack) = (null, unpack);
        if (IsAhead) Prepare();
    }

    ~Texture() => Leave();

    /// <summary>Runs that draw nothing only unpack what is asked for: all of it would take a quarter of the tests' time.</summary>
    private static bool IsAhead => Thread.CurrentThread.IsThreadPoolThread && Loop.Host.Graphics is not Recorder { Blind: true };

    public int Width { get; }
    public int Height { get; }
    public byte[] Pixels
    {
        get
        {
            if (_pixels is { } held) return held;
            TextureMemory.Wait(this);
            var pixels = new byte[Width * Height * 4];
            _unpack!(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()), half: false);
            Hold(pixels, null);
            return pixels;
        }
    }

    /// <summary>Pixels as the device wants them, maybe at half their size; null: only the <see cref="Pixels"/> themselves are there.</summary>
    public PixelBlock? Fitted
    {
        get
        {
            Prepare();
            return _fitted;
        }
    }

    /// <summary>Unpacks the whole picture for one use; any thread may ask. Null if the picture has changed since it came from its bundle.</summary>
    public PixelBlock? Unpack() => _unpack is { } unpack ? Unpack(unpack, half: false) : null;

    /// <summary>Grows when the pixels change, so that the device knows.</summary>
    public int Revision { get; private set; }
    /// <summary>One byte per pixel: a white shape, such as letters.</summary>
    public bool Shape => _unpack == null && Pixels.Length == Width * Height;
    /// <summary>Smaller versions for small drawings. Off for what changes often.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>Whether the picture shows the light of the place where it is seen.</summary>
    internal bool TakesLight => _takesLight ??= PlaceLight.Falls(Name);

    /// <summary>What changed since the device last looked, in texels from the upper left.</summary>
    public (int Left, int Top, int Right, int Bottom) Fresh { get; private set; }

    public void Changed() => Changed(0, 0, Width, Height);

    public void Changed(int x, int y, int width, int height)
    {
        // From now on the pixels are no longer the bundle's.
        if (_unpack != null)
        {
            Hold(Pixels, null);
            _unpack = null;
        }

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
        LetGo();
    }

    /// <summary>Unpacks what the device will ask for. Any thread may do it; a second one waits for the first.</summary>
    internal void Prepare()
    {
        lock (_unpacking)
        {
            if (_unpack is not { } unpack || Unpacked) return;
            // The program starts before its window: nothing waits here until the device can say what it wants.
            var early = Loop.Host.HasGraphics ? null : Unpack(unpack, half: false);
            var half = Loop.Host.Graphics.Halves(this);
            var fitted = early == null ? Unpack(unpack, half) : half ? early.Halved() : early;
            if (Gone) return;
            Hold(null, fitted);
        }

        TextureMemory.Wait(this);
    }

    private PixelBlock Unpack(Unpacker unpack, bool half)
    {
        var block = half ? new PixelBlock(Width / 2, Height / 2) : new PixelBlock(Width, Height);
        unpack(block.Texels, half);
        return block;
    }

    /// <summary>Whether the device will ask for pixels that are still packed.</summary>
    internal bool IsWanted => !Gone && _unpack != null && !Unpacked && !(_sent == Revision && ReferenceEquals(_holder, Loop.Host.Graphics));

    /// <summary>Whether it holds pixels that could be unpacked again.</summary>
    internal bool Unpacked => _unpack != null && (_pixels != null || _fitted != null);

    internal void LetGo()
    {
        if (Unpacked) Hold(null, null);
    }

    internal override void Freed()
    {
        GC.SuppressFinalize(this);
        Leave();
        _fitted?.Dispose();
        (_pixels, _fitted, _unpack) = ([], null, null);
    }

    private void Leave()
    {
        TextureMemory.Leave(Id);
        TextureMemory.Hold(-Held);
    }

    private long Held => (_pixels?.Length ?? 0) + (_fitted?.Bytes ?? 0);

    private void Hold(byte[]? pixels, PixelBlock? fitted)
    {
        var before = Held;
        _fitted?.Dispose();
        (_pixels, _fitted) = (pixels, fitted);
        TextureMemory.Hold(Held - before);
    }
}

/// <summary>A texture that a camera or a material draws into.</summary>
public sealed class Target(int width, int height) : Texture(width, height, []);
