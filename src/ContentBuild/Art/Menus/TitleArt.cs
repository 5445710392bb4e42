using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The first pictures of the game: a sheet with six flaps that has opened into a stage, its front flaps, the name as folded paper, the page to agree to and the letter without a name.</summary>
public static class TitleArt
{
    private const int Width = 640, Height = 1136;
    private static readonly SKColor Cream = new(255, 246, 227), Ember = new(240, 96, 58);

    /// <summary>Before the first download only these are here.</summary>
    public static IEnumerable<Drawing> All(Workshop w)
    {
        yield return Sheet("title_front", Width, Height - FrontTop, c =>
        {
            c.Translate(0, -FrontTop);
            Flaps(c, true);
        });
        yield return Sheet("title_logo", 640, 200, Name);
        yield return Sheet("title_page", 608, 700, Page);
        yield return Sheet("title_hands", 400, 60, Hands);
        yield return Sheet("title_letter", 608, 330, Letter);

        var pell = w.Book.Fighters["pell"];
        using (var calm = w.Fighters.Whole(pell, "smile", false, 2)) yield return calm.Finish("title_host") with { Density = 1 };
        yield return InTheWindow(w, pell);
        using var wick = w.Cards.Body(CardArt.ReadAll(w.Content).First(c => c.Id == 11101011));
        yield return Workshop.Cut("title_wick", wick, new(0, 0, CardPainter.Width, CardPainter.Height), 378, 493) with { Density = 1 };
    }

    /// <summary>The front flaps hide her coat, and nothing of it shows beside them. The layout puts her at 85, 178, 470 wide.</summary>
    private static Drawing InTheWindow(Workshop w, Fighter pell)
    {
        using var raised = w.Fighters.Whole(pell, "pleased", true, 4);
        using var picture = raised.Picture();
        return Easel.Draw("title_pell", FighterPainter.Width, FighterPainter.Height, c =>
        {
            const float scale = 470f / FighterPainter.Width;
            using var seen = Flat([.. new SKPoint[] { new(-200, -200), new(840, -200), new(840, MidY), Corner(2), Corner(3), Corner(4), Corner(5), new(-200, MidY) }
                .Select(p => new SKPoint((p.X - 85) / scale, (p.Y - 178) / scale))]);
            c.ClipPath(seen, antialias: true);
            c.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
        }) with
        { Density = 1 };
    }

    // --- The sheet: six flaps around a window in the shape of a hexagon ---

    private const int FrontTop = 420;
    private const float MidX = 320, MidY = 470, HalfWide = 266, HalfHigh = 272;

    private static SKPoint Corner(int i, float grow = 0)
    {
        var (x, y) = (i % 6) switch { 0 => (-.5f, -1f), 1 => (.5f, -1f), 2 => (1f, 0f), 3 => (.5f, 1f), 4 => (-.5f, 1f), _ => (-1f, 0f) };
        return new(MidX + x * (HalfWide + grow * 1.15f), MidY + y * (HalfHigh + grow));
    }

    private static SKPath Window(float inset) => Flat([.. Enumerable.Range(0, 6).Select(i => Corner(i, -inset))]);

    public static Easel Stage(ArtBook book)
    {
        var easel = new Easel(Width * 2, Height * 2);
        var c = easel.Canvas;
        c.Scale(2);
        var scene = book.Scenes["eveningtown"];
        var s = scene.Open(c, Width, Height, "title");

        // The night around the sheet.
        using (var night = new SKPaint { Shader = Tint.Down(0, Height, new(52, 24, 84), new(44, 20, 72), new(20, 8, 36)) }) c.DrawRect(0, 0, Width, Height, night);
        for (var y = 0; y < 22; y++)
            for (var x = -1; x < 9; x++)
            {
                var (px, py) = (x * 80f + (y % 2) * 40, y * 56f);
                Paper.Polygon(c, SKColors.White.Alpha(.028f), px, py - 17, px + 11, py, px, py + 17);
                Paper.Polygon(c, Tint.Dark.Alpha(.13f), px, py - 17, px - 11, py, px, py + 17);
            }

        Lights.Glow(c, MidX, MidY, 620, new SKColor(255, 120, 70).Alpha(.55f), SKBlendMode.Plus);
        Flaps(c, false);
        Flaps(c, true);

        // The town, with its sun behind the fighter's head.
        using var window = Window(0);
        c.Save();
        c.ClipPath(window, antialias: true);
        const float scale = 1.12f, sunX = 320, sunY = 404;
        SKPoint sun;
        using (var trial = new Easel(8, 8))
        {
            var first = scene.Open(trial.Canvas, 504, 560, "evening");
            scene.Back(first);
            sun = first.Light;
        }

        c.Save();
        c.Translate(sunX - sun.X * scale, sunY - sun.Y * scale);
        c.Scale(scale);
        scene.Back(scene.Open(c, 504, 560, "evening"));
        c.Restore();

        // Sheets with a hole, one before the other: the nearer, the darker.
        foreach (var (inset, bumps, colour) in new[] { (50f, 5, new SKColor(222, 96, 74)), (32f, 4, new SKColor(160, 56, 92)), (14f, 5, new SKColor(92, 38, 104)) })
        {
            using var hole = Scalloped(inset, bumps);
            using var ring = window.Op(hole, SKPathOp.Difference);
            Paper.Sheet(c, ring, colour, 11);
            using var thread = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = Light.Alpha(.75f) };
            c.DrawPath(hole, thread);
        }

        c.Restore();
        using (var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, StrokeJoin = SKStrokeJoin.Round, Color = Light }) c.DrawPath(window, edge);

        // Light that falls out of the window.
        for (var i = 0; i < 12; i++)
        {
            var (a, b) = ((i + .2f) * MathF.Tau / 12, (i + .62f) * MathF.Tau / 12);
            Paper.Polygon(c, new SKColor(255, 214, 140).Alpha(.05f), sunX, sunY, sunX + 1200 * MathF.Cos(a), sunY + 1200 * MathF.Sin(a), sunX + 1200 * MathF.Cos(b), sunY + 1200 * MathF.Sin(b));
        }

        Lights.Glow(c, sunX, sunY, 430, new SKColor(255, 190, 100).Alpha(.35f), SKBlendMode.Plus);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
        return easel;
    }

    /// <summary>The window, smaller, with bows along its edges.</summary>
    private static SKPath Scalloped(float inset, int bumps)
    {
        using var b = new SKPathBuilder();
        b.MoveTo(Corner(0, -inset));
        for (var i = 0; i < 6; i++)
        {
            var (from, to) = (Corner(i, -inset), Corner(i + 1, -inset));
            for (var k = 0; k < bumps; k++)
            {
                SKPoint At(float t) => new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t);
                var (middle, end) = (At((k + .5f) / bumps), At((k + 1f) / bumps));
                var way = new SKPoint(MidX - middle.X, MidY - middle.Y);
                var length = way.Length;
                b.QuadTo(new(middle.X + way.X / length * 22, middle.Y + way.Y / length * 22), end);
            }
        }

        b.Close();
        return b.Detach();
    }

    /// <summary>Three of the six: those above and behind, or those below and in front.</summary>
    private static void Flaps(SKCanvas c, bool front)
    {
        foreach (var i in front ? new[] { 2, 4, 3 } : [5, 1, 0]) Flap(c, Corner(i), Corner(i + 1), i);
    }

    private static void Flap(SKCanvas c, SKPoint a, SKPoint b, int number)
    {
        const float open = .585f;
        var hinge = new SKPoint((a.X + b.X) / 2, (a.Y + b.Y) / 2);
        // What lies in front comes nearer, so it is longer.
        var tip = new SKPoint(hinge.X + (hinge.X - MidX) * open, hinge.Y + (hinge.Y - MidY) * (number == 3 ? .86f : number is 2 or 4 ? open + .2f : open));
        using var whole = Flat(a, b, tip);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16))
        using (var shadow = new SKPaint { IsAntialias = true, Color = Tint.Dark.Alpha(.8f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 14);
            c.DrawPath(whole, shadow);
            c.Restore();
        }

        // Two facets with a crease between them; the light comes from the hinge.
        var tones = number switch { 0 => (.10f, -.06f), 1 => (.02f, -.12f), 5 => (.12f, .0f), 2 => (-.06f, -.20f), 4 => (-.14f, -.04f), _ => (-.16f, -.04f) };
        foreach (var (corner, tone) in new[] { (a, tones.Item1), (b, tones.Item2) })
        {
            using var facet = Flat(corner, hinge, tip);
            SKColor[] lit = [new SKColor(255, 184, 104).Tone(tone), new SKColor(226, 98, 78).Tone(tone), new SKColor(150, 54, 104).Tone(tone), new SKColor(92, 40, 112).Tone(tone)];
            using var shader = SKShader.CreateLinearGradient(hinge, tip, lit, [0, .26f, .62f, 1], SKShaderTileMode.Clamp);
            using var fill = new SKPaint { IsAntialias = true, Shader = shader };
            c.DrawPath(facet, fill);
        }

        // A printed border, and the crease.
        SKPoint In(SKPoint p, float t) => new(p.X + ((a.X + b.X + tip.X) / 3 - p.X) * t, p.Y + ((a.Y + b.Y + tip.Y) / 3 - p.Y) * t);
        using var border = Flat(In(a, .20f), In(b, .20f), In(tip, .20f));
        using (var print = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = Light.Alpha(.38f) }) c.DrawPath(border, print);
        using (var crease = new SKPaint { IsAntialias = true, StrokeWidth = 1.6f, Color = Light.Alpha(.45f) }) c.DrawLine(hinge, tip, crease);
        using (var older = new SKPaint { IsAntialias = true, StrokeWidth = 1.4f, Color = Light.Alpha(.22f) })
        {
            c.DrawLine(hinge, new((a.X + tip.X) / 2, (a.Y + tip.Y) / 2), older);
            c.DrawLine(hinge, new((b.X + tip.X) / 2, (b.Y + tip.Y) / 2), older);
        }

        using (var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.5f, StrokeJoin = SKStrokeJoin.Round, Color = Light.Alpha(.95f) }) c.DrawPath(whole, edge);
        if (number == 3) Footlights(c, b, a);
    }

    /// <summary>Small lamps along the stage's front edge; they shine on whoever stands behind them.</summary>
    private static void Footlights(SKCanvas c, SKPoint from, SKPoint to)
    {
        for (var i = 0; i < 7; i++)
        {
            var x = from.X + (to.X - from.X) * (i + .5f) / 7;
            Lights.Glow(c, x, from.Y, 40, new SKColor(255, 206, 120).Alpha(.8f), SKBlendMode.Plus);
            foreach (var (radius, colour) in new[] { (8f, new SKColor(140, 52, 66)), (6.6f, Gold), (5f, new SKColor(255, 252, 232)) })
            {
                using var bulb = new SKPaint { IsAntialias = true, Color = colour };
                c.DrawCircle(x, from.Y, radius, bulb);
            }
        }
    }

    // --- The name: strips of paper with a ridge along the middle, lit from above left ---

    private sealed record Strip(bool Closed, params SKPoint[] Points);

    private const float Half = 13;

    private static readonly (char Letter, float Wide, Strip[] Strips)[] Word =
    [
        ('S', 72, [new(false, new(63, 13), new(25, 13), new(13, 25), new(13, 38), new(25, 50), new(47, 50), new(59, 62), new(59, 75), new(47, 87), new(6, 87))]),
        ('I', 26, [new(false, new(13, 0), new(13, 100))]),
        ('X', 86, [new(false, new(68, 0), new(18, 100)), new(false, new(18, 0), new(68, 100))]),
        ('F', 60, [new(false, new(14, 53), new(52, 53)), new(false, new(60, 13), new(13, 13), new(13, 100))]),
        ('O', 112, [new(true, new(34.6f, 13), new(77.4f, 13), new(98.8f, 50), new(77.4f, 87), new(34.6f, 87), new(13.2f, 50))]),
        ('L', 56, [new(false, new(13, 0), new(13, 87), new(56, 87))]),
        ('D', 76, [new(true, new(13, 13), new(40, 13), new(63, 36), new(63, 64), new(40, 87), new(13, 87))]),
    ];

    private static void Name(SKCanvas c)
    {
        const float gap = 12, scale = 1.035f;
        var length = Word.Sum(w => w.Wide) + gap * (Word.Length - 1);
        void Each(Action<char, Strip[]> draw)
        {
            var x = -length / 2;
            foreach (var (letter, wide, strips) in Word)
            {
                var t = (x + wide / 2) / (length / 2);
                c.Save();
                c.Translate(320 + (x + wide / 2) * scale, 94 + 15 * t * t);
                c.RotateDegrees(t * 4.5f);
                c.Scale(scale, scale * 1.1f);
                c.Translate(-wide / 2, -50);
                draw(letter, strips);
                c.Restore();
                x += wide + gap;
            }
        }

        void Under(SKColor colour, float grow, float drop, float soft) => Each((_, strips) =>
        {
            using var blur = soft > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft) : null;
            using var paint = new SKPaint { IsAntialias = true, Color = colour, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = grow * 2, StrokeJoin = SKStrokeJoin.Round, MaskFilter = blur };
            c.Translate(0, drop);
            foreach (var strip in strips)
                foreach (var (left, right) in Sides(strip))
                {
                    using var path = Flat(left[0], left[1], right[1], right[0]);
                    c.DrawPath(path, paint);
                }
        });

        Under(Tint.Dark.Alpha(.75f), 9, 12, 10);
        Under(new(36, 14, 54), 8.5f, 8, 0);
        Under(new(58, 22, 78), 8.5f, 2, 0);
        Under(Gold, 4.6f, 3, 0);
        Under(new(150, 56, 40), 2.6f, 7, 0);
        Under(new(196, 84, 44), 2.6f, 4, 0);
        Each((letter, strips) =>
        {
            for (var i = 0; i < strips.Length; i++)
            {
                if (i > 0)
                {
                    using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
                    using var shadow = new SKPaint { IsAntialias = true, Color = new SKColor(110, 40, 40).Alpha(.7f), MaskFilter = blur };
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
            using (var light = new SKPaint { IsAntialias = true, Shader = Tint.Around(56, 50, 30, new(255, 246, 206), new(255, 206, 104), new(240, 128, 52)) }) c.DrawPath(pane, light);
            Paper.Polygon(c, new(255, 255, 255), 56, 27, 61, 45, 74, 50, 56, 50);
            Paper.Polygon(c, new(255, 244, 210), 56, 27, 51, 45, 38, 50, 56, 50);
            Paper.Polygon(c, new(255, 236, 186), 56, 73, 61, 55, 74, 50, 56, 50);
            Paper.Polygon(c, new(255, 224, 150), 56, 73, 51, 55, 38, 50, 56, 50);
        });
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
            // Ends are folded down, too.
            var (first, last) = (!strip.Closed && i == 0, !strip.Closed && i == p.Length - 2);
            var (ra, rb) = (first ? new SKPoint(a.X + d.X * Half * .8f, a.Y + d.Y * Half * .8f) : a, last ? new SKPoint(b.X - d.X * Half * .8f, b.Y - d.Y * Half * .8f) : b);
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
        using var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(0, 100, top, foot) };
        c.DrawPath(path, fill);
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = .7f, StrokeJoin = SKStrokeJoin.Round, Color = SKColors.White.Alpha(.45f) };
        c.DrawPath(path, edge);
    }

    // --- The page to agree to: a sheet that was folded into six ---

    private static void Page(SKCanvas c) => Creased(c, SKRect.Create(8, 8, 592, 676), 2, 3);

    private static void Creased(SKCanvas c, SKRect box, int columns, int rows)
    {
        using var whole = Flat(new(box.Left, box.Top), new(box.Right, box.Top + 2), new(box.Right - 2, box.Bottom), new(box.Left + 2, box.Bottom - 2));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7))
        using (var shadow = new SKPaint { IsAntialias = true, Color = Tint.Dark.Alpha(.8f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 6);
            c.DrawPath(whole, shadow);
            c.Restore();
        }

        using (var fill = new SKPaint { IsAntialias = true, Color = Cream }) c.DrawPath(whole, fill);
        c.Save();
        c.ClipPath(whole, antialias: true);
        var (wide, high) = (box.Width / columns, box.Height / rows);
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++)
            {
                var field = SKRect.Create(box.Left + x * wide, box.Top + y * high, wide, high);
                var dark = y == 0 ? .02f : (x + y) % 2 == 0 ? .0f : .10f;
                using var shader = SKShader.CreateLinearGradient(new(field.Left, field.Top), new(field.Right, field.Bottom), [new SKColor(214, 160, 110).Alpha(dark), new SKColor(214, 150, 100).Alpha(dark + .16f)], SKShaderTileMode.Clamp);
                using var shade = new SKPaint { Shader = shader };
                c.DrawRect(field, shade);
            }

        for (var x = 1; x < columns; x++) Crease(box.Left + x * wide, box.Top + high, box.Left + x * wide, box.Bottom);
        for (var y = 1; y < rows; y++) Crease(box.Left, box.Top + y * high, box.Right, box.Top + y * high);
        c.Restore();

        void Crease(float x0, float y0, float x1, float y1)
        {
            using var dark = new SKPaint { IsAntialias = true, StrokeWidth = 1.5f, Color = new SKColor(190, 130, 90).Alpha(.42f) };
            using var light = new SKPaint { IsAntialias = true, StrokeWidth = 1.5f, Color = SKColors.White.Alpha(.9f) };
            c.DrawLine(x0, y0, x1, y1, dark);
            c.DrawLine(x0 + 1.5f, y0 + 1.5f, x1 + 1.5f, y1 + 1.5f, light);
        }
    }

    /// <summary>Two hands that hold a sheet's upper edge from behind.</summary>
    private static void Hands(SKCanvas c)
    {
        foreach (var side in new[] { -1, 1 })
        {
            c.Save();
            c.Translate(200 + side * 158, 6);
            c.Scale(side, 1);
            for (var i = 0; i < 4; i++)
            {
                var (x, foot) = (-34f + i * 17, 33f - MathF.Abs(i - 1.3f) * 4);
                Finger(x - 1.5f, -2, 18, foot + 5, Tint.Dark.Alpha(.28f));
                Finger(x, -6, 15.5f, foot, new(255, 243, 220));
                Finger(x + 1.2f, -6, 13, foot - 1.4f, new(255, 214, 176));
                Paper.Polygon(c, new(240, 184, 146), x + 8.5f, 0, x + 14, 0, x + 14, foot - 9, x + 8.5f, foot - 3);
            }

            c.Restore();
        }

        void Finger(float x, float top, float wide, float foot, SKColor colour)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            c.DrawRoundRect(SKRect.Create(x, top, wide, foot - top), wide * .46f, wide * .46f, paint);
        }
    }

    // --- The letter without a name ---

    private static void Letter(SKCanvas c)
    {
        var box = SKRect.Create(8, 10, 592, 300);
        using var whole = Flat(new(box.Left, box.Top), new(box.Right, box.Top), new(box.Right, box.Bottom), new(box.Left, box.Bottom));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8))
        using (var shadow = new SKPaint { IsAntialias = true, Color = Tint.Dark.Alpha(.85f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 7);
            c.DrawPath(whole, shadow);
            c.Restore();
        }

        c.Save();
        c.ClipPath(whole, antialias: true);
        using (var fill = new SKPaint { Shader = Tint.Down(box.Top, box.Bottom, new(255, 250, 236), new(248, 230, 198)) }) c.DrawRect(box, fill);
        // Striped edge.
        for (var x = -40f; x < 660; x += 44)
        {
            foreach (var (y, high) in new[] { (box.Top, 12f), (box.Bottom - 12, 12f) })
            {
                Paper.Polygon(c, new(226, 92, 66), x, y + high, x + 8, y, x + 26, y, x + 18, y + high);
                Paper.Polygon(c, new(104, 66, 158), x + 22, y + high, x + 30, y, x + 48, y, x + 40, y + high);
            }
        }

        // The folds of the other side shine through.
        using (var fold = new SKPaint { IsAntialias = true, StrokeWidth = 1.5f, Color = new SKColor(200, 150, 104).Alpha(.17f) })
        {
            c.DrawLine(box.Left, box.Top + 12, box.MidX, box.MidY + 34, fold);
            c.DrawLine(box.Right, box.Top + 12, box.MidX, box.MidY + 34, fold);
        }

        c.Restore();

        // The stamp: six flaps and a light.
        c.Save();
        c.Translate(526, 84);
        c.RotateDegrees(4);
        using (var stamp = new SKPaint { IsAntialias = true, Color = SKColors.White })
        using (var shade = new SKPaint { IsAntialias = true, Color = new SKColor(150, 90, 70).Alpha(.35f) })
        {
            c.DrawRect(-42, -46, 86, 98, shade);
            c.DrawRect(-44, -50, 88, 98, stamp);
        }

        using (var ground = new SKPaint { Shader = Tint.Down(-44, 44, new(92, 44, 124), new(216, 88, 76)) }) c.DrawRect(-38, -44, 76, 86, ground);
        for (var i = 0; i < 6; i++)
        {
            var (a, m, b) = (i * MathF.Tau / 6, (i + .5f) * MathF.Tau / 6, (i + 1) * MathF.Tau / 6);
            SKPoint At(float angle, float radius) => new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius - 1);
            using var one = Flat(At(a, 18), At(m, 33), At(m, 15.6f));
            using var two = Flat(At(b, 18), At(m, 33), At(m, 15.6f));
            using var bright = new SKPaint { IsAntialias = true, Color = new(255, 226, 150) };
            using var dim = new SKPaint { IsAntialias = true, Color = new(244, 160, 80) };
            c.DrawPath(one, bright);
            c.DrawPath(two, dim);
        }

        Lights.Glow(c, 0, -1, 17, new(255, 250, 220));
        c.Restore();

        // A postmark, half on the stamp.
        using var mark = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.4f, Color = new SKColor(92, 44, 124).Alpha(.5f) };
        c.DrawCircle(444, 84, 33, mark);
        c.DrawCircle(444, 84, 25, mark);
        for (var i = 0; i < 4; i++)
        {
            using var wave = new SKPathBuilder();
            wave.MoveTo(352, 66 + i * 12);
            for (var k = 0; k < 3; k++) wave.QuadTo(352 + k * 20 + 5, 60 + i * 12 + (k % 2) * 12, 352 + (k + 1) * 20, 66 + i * 12);
            using var line = wave.Detach();
            c.DrawPath(line, mark);
        }
    }
}
