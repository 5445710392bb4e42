namespace Sixfold.Engine;

/// <summary>Masks as the device takes them: upright ones as a rectangle of pixels, turned or rounded ones tested for each pixel.</summary>
public static partial class Picture
{
    private readonly record struct Cut(Rect? Scissor, PixelMask? Mask, bool Nothing);

    /// <summary>Cuts by their mask's index in the draw list, for the current camera.</summary>
    private static readonly Dictionary<int, Cut> Cuts = [];

    private static Cut CutOf(int mask)
    {
        if (mask < 0) return default;
        if (Cuts.TryGetValue(mask, out var known)) return known;
        var node = DrawList.Masks[mask];
        var outer = CutOf(node.Outer);
        return Cuts[mask] = node.Mask.Running && !outer.Nothing ? Inside(outer, node.Mask) : outer;
    }

    private static Cut Inside(in Cut outer, Mask mask)
    {
        var own = mask.Transform.Box;
        var box = Rect.Between(own.Min - new Vector2(mask.Spill), own.Max + new Vector2(mask.Spill));
        var m = mask.Transform.Matrix;
        Vector2 a = Pixel(box.Min, m), b = Pixel(new(box.Right, box.Y), m), c = Pixel(box.Max, m), d = Pixel(new(box.X, box.Top), m);
        var (min, max) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
        var upright = MathF.Abs(a.Y - b.Y) + MathF.Abs(b.X - c.X) + MathF.Abs(c.Y - d.Y) + MathF.Abs(d.X - a.X) < 0.05f;
        var open = upright
            ? Rect.Between(new(MathF.Round(min.X), MathF.Round(min.Y)), new(MathF.Round(max.X), MathF.Round(max.Y)))
            : Rect.Between(new(MathF.Floor(min.X), MathF.Floor(min.Y)), new(MathF.Ceiling(max.X), MathF.Ceiling(max.Y)));
        open = open.Cut(outer.Scissor ?? new Rect(0, 0, _size.X, _size.Y));
        if (open.Width <= 0 || open.Height <= 0) return new(null, null, true);
        if (upright && mask.Radius <= 0) return new(open, outer.Mask, false);
        return ToOwn(m, box.Center) is { } plane ? new(open, new(plane, box.Size / 2, mask.Radius), false) : new(null, null, true);
    }

    /// <summary>From target pixels into the plane of a matrix. Null if that is seen edge-on or flattened.</summary>
    private static Matrix4x4? ToOwn(in Matrix4x4 m, Vector2 center)
    {
        var to = Matrix4x4.CreateTranslation(new(center, 0)) * m * _view;
        var (w, h) = (_size.X / 2, _size.Y / 2);
        Matrix4x4 plane = new(
            (to.M11 + to.M14) * w, (to.M12 + to.M14) * h, to.M14, 0,
            (to.M21 + to.M24) * w, (to.M22 + to.M24) * h, to.M24, 0,
            (to.M41 + to.M44) * w, (to.M42 + to.M44) * h, to.M44, 0,
            0, 0, 0, 1);
        return Matrix4x4.Invert(plane, out var back) ? back : null;
    }

    private static Vector2 Pixel(Vector2 own, in Matrix4x4 m)
    {
        var clip = Vector4.Transform(Vector4.Transform(new Vector4(own, 0, 1), m), _view);
        var w = MathF.Max(clip.W, 1e-4f);
        return new((clip.X / w + 1) / 2 * _size.X, (clip.Y / w + 1) / 2 * _size.Y);
    }

    /// <summary>The pixels that a mesh may touch.</summary>
    private static Rect Shadow(Rect bounds, in Matrix4x4 m)
    {
        Vector2 a = Pixel(bounds.Min, m), b = Pixel(new(bounds.Right, bounds.Y), m), c = Pixel(bounds.Max, m), d = Pixel(new(bounds.X, bounds.Top), m);
        return Rect.Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)) - Vector2.One, Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) + Vector2.One);
    }
}
