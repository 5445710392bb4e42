using System.Runtime.InteropServices;
using StbImageSharp;

namespace Sixfold.Engine;

/// <summary>A JPEG's or PNG's pixels where its decoder leaves them: outside the managed heap, which large short-lived pictures would swell.</summary>
internal sealed unsafe class PictureRows : IDisposable
{
    private readonly uint* _pixels;
    private int _next;

    public PictureRows(ArraySegment<byte> file)
    {
        int width, height, channels;
        _pixels = (uint*)StbImage.stbi__load_and_postprocess_8bit(
            new(new MemoryStream(file.Array!, file.Offset, file.Count)), &width, &height, &channels, (int)ColorComponents.RedGreenBlueAlpha);
        if (_pixels == null) throw new InvalidDataException($"has a picture that can't be read: {StbImage.stbi__g_failure_reason}");
        (Width, Height) = (width, height);
    }

    public int Width { get; }
    public int Height { get; }

    public void Next(Span<uint> row) => new ReadOnlySpan<uint>(_pixels + _next++ * Width, Width).CopyTo(row);

    /// <summary>Frees the pixels the way their decoder allocated them.</summary>
    public void Dispose() => Marshal.FreeHGlobal((nint)_pixels);
}
