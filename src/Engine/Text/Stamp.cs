using System.Runtime.Intrinsics;

namespace Sixfold.Engine;

/// <summary>A disc with a smooth edge, in sixteen sizes: the fuller a pixel of the glyph is, the further its outline reaches.</summary>
internal sealed class Stamp
{
    private const int Steps = 16;
    private static readonly Dictionary<float, Stamp> Known = [];

    private readonly byte[] _discs;
    private readonly int _side;

    private Stamp(float radius)
    {
        Reach = (int)MathF.Ceiling(radius) + 1;
        _side = 2 * Reach + 1;
        Stride = (_side + 15) / 16 * 16;
        _discs = new byte[Steps * _side * Stride];
        for (var i = 0; i < Steps * _side * _side; i++)
        {
            var (step, y, x) = (i / _side / _side, i / _side % _side - Reach, i % _side - Reach);
            var cover = (step + 0.5f) / Steps;
            _discs[(step * _side + y + Reach) * Stride + x + Reach] = (byte)(Math.Clamp(radius + cover - MathF.Sqrt(x * x + y * y), 0, 1) * 255 + 0.5f);
        }
    }

    public int Reach { get; }
    public int Stride { get; }

    public static Stamp Of(float radius) => Known.TryGetValue(radius, out var stamp) ? stamp : Known[radius] = new(radius);

    /// <summary>Keeps the stronger of picture and disc at each pixel. The disc's upper left corner is at <paramref name="at"/>.</summary>
    public void Press(byte[] picture, int at, int wide, byte cover)
    {
        var disc = cover / Steps * _side * Stride;
        for (var row = 0; row < _side; row++, at += wide, disc += Stride)
        {
            for (var i = 0; i < Stride; i += 16)
            {
                ref var to = ref picture[at + i];
                Vector128.Max(Vector128.LoadUnsafe(ref to), Vector128.LoadUnsafe(ref _discs[disc + i])).StoreUnsafe(ref to);
            }
        }
    }
}
