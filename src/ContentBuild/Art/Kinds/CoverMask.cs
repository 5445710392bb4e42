using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// How the cover closes when scenes change: facet by facet from the corners to the middle, like a letter that folds itself up. Dark parts go first.
/// </summary>
public sealed class CoverMask : Painting
{
    private const int Width = 640, Height = 1136, Columns = 5, Rows = 9;
    /// <summary>The part of the whole time that one facet takes.</summary>
    private const float Sweep = .12f;

    public override IEnumerable<Unit> Units(string content) => [new("cover mask")];

    public override void Build(string content, Unit unit, Pack pack) => pack.Texture("boot", Paint());

    public static Drawing Paint() => Easel.Draw("cover_mask", Width, Height, c =>
    {
        var dice = new Dice("cover");
        var corners = new SKPoint[Columns + 1, Rows + 1];
        for (var x = 0; x <= Columns; x++)
            for (var y = 0; y <= Rows; y++)
                corners[x, y] = new(Place(x, Columns, Width, dice), Place(y, Rows, Height, dice));
        for (var x = 0; x < Columns; x++)
            for (var y = 0; y < Rows; y++)
            {
                var (a, b, d, e) = (corners[x, y], corners[x + 1, y], corners[x, y + 1], corners[x + 1, y + 1]);
                var rising = (x + y) % 2 == 0;
                Facet(c, a, b, rising ? d : e);
                Facet(c, rising ? b : a, e, d);
            }
    });

    /// <summary>The grid's inner corners are moved a little, the outer ones lie beyond the edge.</summary>
    private static float Place(int i, int count, float size, Dice dice) =>
        (i == 0 ? -4 : i == count ? size + 4 : size * i / count + dice.Swing(size / count * .22f));

    private static void Facet(SKCanvas c, params SKPoint[] corners)
    {
        var middle = new SKPoint(Width / 2f, Height / 2f);
        var ordered = corners.OrderByDescending(p => SKPoint.Distance(p, middle)).ToArray();
        var late = 1 - corners.Average(p => SKPoint.Distance(p, middle)) / SKPoint.Distance(default, middle);
        var start = Math.Clamp(late * (1 - Sweep), 0, 1 - Sweep);
        using var shader = SKShader.CreateLinearGradient(ordered[0], ordered[^1], [Grey(start), Grey(start + Sweep)], SKShaderTileMode.Clamp);
        using var paint = new Pen(1.5f) { Style = SKPaintStyle.StrokeAndFill, Shader = shader };
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0]);
        builder.LineTo(corners[1]);
        builder.LineTo(corners[2]);
        using var path = builder.Detach();
        c.DrawPath(path, paint);
    }

    private static SKColor Grey(float value)
    {
        var part = (byte)(value * 255);
        return new(part, part, part);
    }
}
