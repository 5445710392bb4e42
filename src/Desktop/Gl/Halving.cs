using System.Numerics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Art has two texels for each pixel of a window as high as the design: in such windows a fourth of the memory looks the same.</summary>
internal static class Halving
{
    /// <summary>Smaller textures aren't worth the trouble.</summary>
    private const int Large = 64 * 1024;
    /// <summary>Pixels per texel, up to which nobody misses the other half.</summary>
    private const float Enough = 0.62f;
    /// <summary>Parts with fewer texels than this are plain areas, stretched on purpose.</summary>
    private const float Plain = 8;

    public static bool Fits(Engine.Texture t) => t.Smooth && !t.Shape && t.Width * t.Height >= Large;

    /// <summary>Whether any quad shows its texture larger than half of it allows.</summary>
    public static bool IsTooCoarse(ReadOnlySpan<Vertex> quads, Vector2 texels, in Matrix4x4 view, Vector2 target)
    {
        for (var i = 0; i + 3 < quads.Length; i += 4)
        {
            var (across, down) = ((quads[i + 1].Uv - quads[i].Uv) * texels, (quads[i + 2].Uv - quads[i + 1].Uv) * texels);
            if (across.Length() < Plain || down.Length() < Plain) continue;
            Vector2 a = Pixel(quads[i].Place, view, target), b = Pixel(quads[i + 1].Place, view, target), c = Pixel(quads[i + 2].Place, view, target);
            if ((b - a).Length() > Enough * across.Length() && (c - b).Length() > Enough * down.Length()) return true;
        }

        return false;
    }

    private static Vector2 Pixel(Vector3 place, in Matrix4x4 view, Vector2 target)
    {
        var clip = Vector4.Transform(place, view);
        return new Vector2(clip.X, clip.Y) / MathF.Max(clip.W, 1e-4f) * target / 2;
    }
}
