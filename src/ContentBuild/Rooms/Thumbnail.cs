using System.Numerics;
using Sixfold.ContentBuild.Art;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>One piece or figure as a picture for shop and warehouse, its front facing the lower left.</summary>
public static class Thumbnail
{
    public const int Size = 400;

    public static Drawing Of(Piece piece, string name, int size = Size)
    {
        var view = piece.Ground switch
        {
            Ground.Rug => new View(default, 48, 180 + 32, 20),
            Ground.Wall => new View(default, 8, 180 + 18, 20),
            _ => new View(default, piece.IsFigure ? 12 : 26, 180 + (piece.IsFigure ? 20 : 32), 20),
        };
        var (right, up, ahead) = view.Axes();
        var sides = piece.Whole;
        var corners = sides.SelectMany(s => s.Corners).ToArray();
        float Middle(Vector3 axis) => (corners.Max(c => Vector3.Dot(c, axis)) + corners.Min(c => Vector3.Dot(c, axis))) / 2;
        float Reach(Vector3 axis) => (corners.Max(c => Vector3.Dot(c, axis)) - corners.Min(c => Vector3.Dot(c, axis))) / 2;
        const float far = 300;
        // Small things stay small, and all stand on the same line.
        var half = Math.Max(5.6f, Math.Max(Reach(right), Reach(up)));
        var height = piece.Ground == Ground.Floor ? corners.Min(c => Vector3.Dot(c, up)) + half : Middle(up);
        var middle = right * Middle(right) + up * height + ahead * Middle(ahead);
        view = view with { Eye = middle - ahead * far, Fov = 2 * MathF.Atan(half * 1.2f / far) * 180 / MathF.PI };
        var light = new Light(middle + (-right * .9f + up * 1.5f - ahead * 1.1f) * half * 2, half * 6, .68f, .36f, -ahead, .22f);
        using var picture = SolidPainter.Paint(sides, view, light, size, size, 1.1f);
        return Easel.Draw(name, size, size, c =>
        {
            if (piece.Ground == Ground.Floor)
            {
                using var blur = SKImageFilter.CreateBlur(size * .016f, size * .016f);
                using var layer = new SKPaint { ImageFilter = blur, Color = SKColors.White.Alpha(.6f) };
                c.SaveLayer(layer);
                foreach (var s in sides) Fill(c, Tint.Dark, [.. s.Corners.Select(p => view.Place(new(p.X + p.Y * .14f, 0, p.Z - p.Y * .12f), size, size))]);
                c.Restore();
            }

            c.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
        }) with
        { Density = size * 2f / Size };
    }

    private static void Fill(SKCanvas c, SKColor colour, SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners);
        using var path = builder.Detach();
        using var paint = new Brush(colour);
        c.DrawPath(path, paint);
    }
}
