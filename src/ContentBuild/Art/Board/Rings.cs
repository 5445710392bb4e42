using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Circles of the board: six-cornered places with a folded rim, lit from below. The lead circle has a crown of points.</summary>
public static class Rings
{
    public const int Width = 280, Height = 330, LeadWidth = 320, LeadHeight = 392, Margin = 26;
    private const float Density = 1.4f;

    // Six sides from the upper right on, clockwise: light comes from the upper left.
    private static readonly float[] Light = [.10f, -.16f, -.34f, -.22f, .10f, .34f];

    public static Drawing Draw(string name, Fold fold, bool lead)
    {
        var (w, h) = lead ? (LeadWidth, LeadHeight) : (Width, Height);
        return Plate(name, w, h, c =>
        {
            using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9))
            using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.8f), MaskFilter = blur })
            using (var shape = Hexagon(w, h, 2))
                c.DrawPath(shape, shadow);
            var rim = fold.Accent.Mix(new(247, 185, 72), lead ? .75f : .25f);
            Facets(c, w, h, 0, i => rim.Tone(Light[i] * .8f));
            Facets(c, w, h, lead ? 13 : 8, i => fold.Dark.Tone(-.4f));
            Facets(c, w, h, lead ? 16 : 11, i => fold.Near.Mix(fold.Dark, .45f).Tone(Light[i] * .45f));
            Lights.Glow(c, 0, 0, h * .5f, fold.Glow.Alpha(lead ? .46f : .28f), SKBlendMode.Plus);
            using (var inner = Hexagon(w, h, lead ? 30 : 24))
            using (var line = new Pen(1.8f, fold.Accent.Alpha(.42f)))
                c.DrawPath(inner, line);
            Corners(c, w, h, rim, lead);
        });
    }

    /// <summary>White light along the rim; the circle's material tints it and lets it breathe.</summary>
    public static Drawing Halo(string name, bool lead)
    {
        var (w, h) = lead ? (LeadWidth, LeadHeight) : (Width, Height);
        return Plate(name, w, h, c =>
        {
            foreach (var (width, soft, alpha) in new[] { (26f, 9f, .55f), (12f, 4f, .8f), (5f, .6f, 1f) })
            {
                using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
                using var line = new Pen(width, SKColors.White.Alpha(alpha)) { StrokeJoin = SKStrokeJoin.Round, MaskFilter = blur };
                using var shape = Hexagon(w, h, 4);
                c.DrawPath(shape, line);
            }

            using var fill = Hexagon(w, h, 6);
            using var shade = new Brush { Shader = Tint.Around(0, 0, h / 2f, SKColors.White.Alpha(.05f), SKColors.White.Alpha(.34f)) };
            c.DrawPath(fill, shade);
        });
    }

    private static Drawing Plate(string name, int w, int h, Action<SKCanvas> paint) => Easel.Draw(name, w + 2 * Margin, h + 2 * Margin, Density, c =>
    {
        c.Translate(w / 2f + Margin, h / 2f + Margin);
        paint(c);
    });

    private static void Corners(SKCanvas c, float w, float h, SKColor rim, bool lead)
    {
        foreach (var p in Points(w, h, lead ? 6 : 4))
        {
            var size = lead ? 15f : 9f;
            Paper.Polygon(c, rim.Tone(.55f), p.X, p.Y - size, p.X, p.Y, p.X - size * .8f, p.Y);
            Paper.Polygon(c, rim.Tone(.2f), p.X, p.Y - size, p.X + size * .8f, p.Y, p.X, p.Y);
            Paper.Polygon(c, rim.Tone(-.1f), p.X - size * .8f, p.Y, p.X, p.Y, p.X, p.Y + size);
            Paper.Polygon(c, rim.Tone(-.4f), p.X + size * .8f, p.Y, p.X, p.Y + size, p.X, p.Y);
        }
    }

    private static void Facets(SKCanvas c, float w, float h, float inset, Func<int, SKColor> colour)
    {
        var points = Points(w, h, inset);
        for (var i = 0; i < 6; i++)
        {
            SKPoint a = points[i], b = points[(i + 1) % 6];
            Paper.Polygon(c, colour(i), 0, 0, a.X, a.Y, b.X, b.Y);
        }
    }

    private static SKPath Hexagon(float w, float h, float inset)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(Points(w, h, inset), true);
        return builder.Detach();
    }

    /// <summary>Corners from the top, clockwise. The long sides stand upright, so that a card fits in, standing or at rest.</summary>
    private static SKPoint[] Points(float w, float h, float inset)
    {
        var (x, y) = (w / 2 - inset, h / 2 - inset * 1.12f);
        var side = h * .29f - inset * .3f;
        return [new(0, -y), new(x, -side), new(x, side), new(0, y), new(-x, side), new(-x, -side)];
    }
}
