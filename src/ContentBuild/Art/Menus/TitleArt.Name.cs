using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The name: strips of paper with a ridge along the middle, lit from above left.</summary>
public static partial class TitleArt
{
    private sealed record Strip(bool Closed, params SKPoint[] Points);

    private const float Half = 13;

    private static readonly (char Letter, float Wide, Strip[] Strips)[] Word =
    [
        ('S', 72, [new(false,
            new(63, 13), new(25, 13), new(13, 25), new(13, 38), new(25, 50), new(47, 50), new(59, 62), new(59, 75), new(47, 87), new(6, 87))]),
        ('I', 26, [new(false, new(13, 0), new(13, 100))]),
        ('X', 86, [new(false, new(68, 0), new(18, 100)), new(false, new(18, 0), new(68, 100))]),
        ('F', 60, [new(false, new(14, 53), new(52, 53)), new(false, new(60, 13), new(13, 13), new(13, 100))]),
        ('O', 112, [new(true, new(34.6f, 13), new(77.4f, 13), new(98.8f, 50), new(77.4f, 87), new(34.6f, 87), new(13.2f, 50))]),
        ('L', 56, [new(false, new(13, 0), new(13, 87), new(56, 87))]),
        ('D', 76, [new(true, new(13, 13), new(40, 13), new(63, 36), new(63, 64), new(40, 87), new(13, 87))]),
    ];

    /// <summary>Each letter is a picture of its own, so that it can drop into place; all of them are 592 wide and bend like a bow.</summary>
    private static Drawing NameLetter(int number)
    {
        const float gap = 12, scale = 1.035f;
        var length = Word.Sum(w => w.Wide) + gap * (Word.Length - 1);
        var (letter, wide, strips) = Word[number];
        var t = (Word.Take(number).Sum(w => w.Wide + gap) + wide / 2) / (length / 2) - 1;
        return Sheet($"letter{number}", (int)(wide * scale) + 52, 176, c =>
        {
            c.Translate(((int)(wide * scale) + 52) / 2f, 84);
            c.RotateDegrees(t * 4.5f);
            c.Scale(scale, scale * 1.1f);
            c.Translate(-wide / 2, -50);
            Paint(c, letter, strips);
        });
    }

    private static void Paint(SKCanvas c, char letter, Strip[] strips)
    {
        void Under(SKColor colour, float grow, float drop, float soft)
        {
            using var blur = soft > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft) : null;
            using var paint = new Pen(grow * 2, colour) { Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round, MaskFilter = blur };
            c.Save();
            c.Translate(0, drop);
            foreach (var strip in strips)
                foreach (var (left, right) in Sides(strip))
                {
                    using var path = Flat(left[0], left[1], right[1], right[0]);
                    c.DrawPath(path, paint);
                }

            c.Restore();
        }

        Under(Tint.Dark.Alpha(.75f), 9, 12, 10);
        Under(new(36, 14, 54), 8.5f, 8, 0);
        Under(new(58, 22, 78), 8.5f, 2, 0);
        Under(Gold, 4.6f, 3, 0);
        Under(new(150, 56, 40), 2.6f, 7, 0);
        Under(new(196, 84, 44), 2.6f, 4, 0);
        for (var i = 0; i < strips.Length; i++)
        {
            if (i > 0)
            {
                using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
                using var shadow = new Brush(new SKColor(110, 40, 40).Alpha(.7f)) { MaskFilter = blur };
                c.Save();
                using var below = Silhouette(strips[0]);
                c.ClipPath(below, antialias: true);
                foreach (var (left, right) in Sides(strips[i]))
                {
                    using var path = Flat(left[0], left[1], right[1], right[0]);
                    c.DrawPath(path, shadow);
                }

                c.Restore();
            }

            Fold(c, strips[i], letter == 'O');
        }

        if (letter != 'O') return;
        // Somebody is at home.
        using (var pane = Flat(new(42, 26), new(70, 26), new(84, 50), new(70, 74), new(42, 74), new(28, 50)))
        using (var light = new Brush { Shader = Tint.Around(56, 50, 30, new(255, 246, 206), new(255, 206, 104), new(240, 128, 52)) }) c.DrawPath(pane, light);
        Paper.Polygon(c, new(255, 255, 255), 56, 27, 61, 45, 74, 50, 56, 50);
        Paper.Polygon(c, new(255, 244, 210), 56, 27, 51, 45, 38, 50, 56, 50);
        Paper.Polygon(c, new(255, 236, 186), 56, 73, 61, 55, 74, 50, 56, 50);
        Paper.Polygon(c, new(255, 224, 150), 56, 73, 51, 55, 38, 50, 56, 50);
    }

    private static SKPath Silhouette(Strip strip)
    {
        var (left, right) = Sides(strip).First();
        return Flat(left[0], left[1], right[1], right[0]);
    }

    /// <summary>For each piece of the strip its left and its right edge; neighbours share their corners.</summary>
    private static IEnumerable<(SKPoint[] Left, SKPoint[] Right)> Sides(Strip strip)
    {
        var p = strip.Points;
        var pieces = strip.Closed ? p.Length : p.Length - 1;
        SKPoint Way(int i)
        {
            var (a, b) = (p[(i + p.Length) % p.Length], p[(i + 1 + p.Length) % p.Length]);
            var d = b - a;
            var length = d.Length;
            return new(d.X / length, d.Y / length);
        }

        SKPoint Offset(int corner, int piece)
        {
            var d = Way(piece);
            var n = new SKPoint(d.Y, -d.X);
            if (!strip.Closed && (corner == 0 || corner == p.Length - 1))
                // Slanting strips end level.
                return MathF.Abs(d.X) > .05f && MathF.Abs(d.Y) > .05f ? new(Half / d.Y, 0) : new(n.X * Half, n.Y * Half);
            var o = Way(corner - 1);
            var other = Way(corner);
            var m = new SKPoint(o.Y + other.Y, -o.X - other.X);
            var size = Half / (m.X * n.X + m.Y * n.Y);
            return new(m.X * size, m.Y * size);
        }

        for (var i = 0; i < pieces; i++)
        {
            var next = strip.Closed ? (i + 1) % p.Length : i + 1;
            var (oa, ob) = (Offset(i, i), Offset(next, i));
            yield return ([p[i] + oa, p[next] + ob], [p[i] - oa, p[next] - ob]);
        }
    }

    private static void Fold(SKCanvas c, Strip strip, bool lamp)
    {
        var p = strip.Points;
        var i = 0;
        foreach (var (left, right) in Sides(strip))
        {
            var next = (i + 1) % p.Length;
            var (a, b) = (p[i], p[next]);
            var d = b - a;
            var length = d.Length;
            d = new(d.X / length, d.Y / length);
            SKPoint Along(SKPoint from, float way) => new(from.X + d.X * Half * way, from.Y + d.Y * Half * way);
            // Ends are folded down, too.
            var (first, last) = (!strip.Closed && i == 0, !strip.Closed && i == p.Length - 2);
            var (ra, rb) = (first ? Along(a, .8f) : a, last ? Along(b, -.8f) : b);
            Face(c, new(d.Y, -d.X), lamp, left[0], left[1], rb, ra);
            Face(c, new(-d.Y, d.X), lamp, right[0], right[1], rb, ra);
            if (first) Face(c, new(-d.X, -d.Y), lamp, left[0], right[0], ra);
            if (last) Face(c, d, lamp, left[1], right[1], rb);
            i++;
        }
    }

    private static void Face(SKCanvas c, SKPoint outwards, bool lamp, params SKPoint[] corners)
    {
        var lit = -.5f * outwards.X - .87f * outwards.Y;
        SKColor Shade(SKColor bright, SKColor plain, SKColor dark) => lit > 0 ? plain.Mix(bright, lit) : plain.Mix(dark, -lit);
        var (top, foot) = lamp
            ? (Shade(new(255, 190, 110), new(250, 128, 70), new(196, 58, 60)), Shade(new(255, 160, 84), new(236, 88, 58), new(160, 40, 62)))
            : (Shade(new(255, 255, 250), new(255, 240, 208), new(240, 190, 130)), Shade(new(255, 238, 190), new(255, 208, 124), new(226, 138, 70)));
        using var path = Flat(corners);
        using var fill = new Brush { Shader = Tint.Down(0, 100, top, foot) };
        c.DrawPath(path, fill);
        using var edge = new Pen(.7f, SKColors.White.Alpha(.45f)) { StrokeJoin = SKStrokeJoin.Round };
        c.DrawPath(path, edge);
    }
}
