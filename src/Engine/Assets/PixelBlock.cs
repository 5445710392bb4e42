using System.Runtime.InteropServices;
using System.Threading;

namespace Sixfold.Engine;

/// <summary>
/// Pixels on their way to the device. They are kept outside the managed heap: so large a piece, needed only briefly, would swell it
/// until the next collection. Code that is still reading the texels has to hold on to the block, too.
/// </summary>
public sealed unsafe class PixelBlock : IDisposable
{
    private nint _texels;

    public PixelBlock(int width, int height)
    {
        (Width, Height) = (width, height);
        _texels = (nint)NativeMemory.Alloc((nuint)width * (nuint)height, sizeof(uint));
    }

    ~PixelBlock() => Free();

    public int Width { get; }
    public int Height { get; }
    public int Bytes => Width * Height * sizeof(uint);
    public Span<uint> Texels => _texels != 0 ? new((void*)_texels, Width * Height) : throw new ObjectDisposedException(nameof(PixelBlock));

    /// <summary>A picture at half its size.</summary>
    public static PixelBlock Half(ReadOnlySpan<uint> texels, int width, int height)
    {
        var half = new PixelBlock(width / 2, height / 2);
        PixelRows.Halve(texels, width, half.Texels);
        return half;
    }

    /// <summary>The same pixels at half their size; the new block replaces this one.</summary>
    internal PixelBlock Halved()
    {
        using var whole = this;
        return Half(Texels, Width, Height);
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free() => NativeMemory.Free((void*)Interlocked.Exchange(ref _texels, 0));
}
