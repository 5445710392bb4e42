using System.Runtime.InteropServices;
using System.Threading;

namespace Sixfold.Engine;

/// <summary>
/// Pixels on their way to the device. They lie outside the program's own heap: so large a piece, needed for a moment, would swell it
/// until its collector comes. Whoever still reads the texels has to hold the block, too.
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

    /// <summary>The same pixels at half their size; the new block takes this one's place.</summary>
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
