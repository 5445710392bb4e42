using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The first pictures of the game: a stage within a sheet of six flaps, the name as folded paper, the page to agree to and the letter without a name.
/// </summary>
public static partial class TitleArt
{
    private const int Width = 640, Height = 1136;
    private static readonly SKColor Cream = new(255, 246, 227);

    /// <summary>Pictures that are there even before the first download.</summary>
    public static IEnumerable<Drawing> All(Workshop w)
    {
        yield return Sheet("title_page", 608, 700, Page);
        yield return Sheet("title_hands", 400, 60, Hands);
        yield return Sheet("title_letter", 608, 330, Letter);
        yield return Icons.Draw("title_star", w.Book.Icons["star"], 150) with { Density = 1 };

        var pell = w.Book.Fighters["pell"];
        using (var calm = w.Fighters.Whole(pell, "smile", false, 2)) yield return calm.Finish("title_host") with { Density = 1 };
        yield return InTheWindow(w, pell);
        using var wick = w.Cards.Body(w.Book.Cards["11101011"]);
        yield return Workshop.Cut("title_wick", wick, new(0, 0, CardPainter.Width, CardPainter.Height), 378, 493) with { Density = 1 };
    }

    /// <summary>Pell in the window: the front flaps hide her coat, and none of it shows beside them. The layout puts her at 85, 178, 470 wide.</summary>
    private static Drawing InTheWindow(Workshop w, Fighter pell)
    {
        using var raised = w.Fighters.Whole(pell, "pleased", true, 4);
        using var picture = raised.Picture();
        return Easel.Draw("title_pell", FighterPainter.Width, FighterPainter.Height, c =>
        {
            const float scale = 470f / FighterPainter.Width;
            SKPoint[] window = [new(-200, -200), new(840, -200), new(840, MidY), Corner(2), Corner(3), Corner(4), Corner(5), new(-200, MidY)];
            using var seen = Flat([.. window.Select(p => new SKPoint((p.X - 85) / scale, (p.Y - 178) / scale))]);
            c.ClipPath(seen, antialias: true);
            c.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
        }) with
        { Density = 1 };
    }

    /// <summary>
    /// The six flaps, clockwise from the top: "open" as they lie around the window, "shut" as they cover it. Each hangs on its hinge, which is
    /// the picture's lower edge for an open one and its upper edge for a shut one: so the layout can fold it.
    /// </summary>
    public static IEnumerable<Drawing> Flaps(Workshop w)
    {
        for (var i = 0; i < 6; i++)
        {
            var (from, to, number) = (Corner(i), Corner(i + 1), i);
            yield return Hinged($"open{i}", from, to, TipOf(i), c => Flap(c, from, to, number));
            yield return Hinged($"shut{i}", from, to, new(MidX, MidY), c => Shut(c, from, to, number));
        }

        for (var i = 0; i < Word.Length; i++) yield return NameLetter(i);
    }

    /// <summary>A flap, turned so that its hinge lies level.</summary>
    private static Drawing Hinged(string name, SKPoint from, SKPoint to, SKPoint tip, Action<SKCanvas> paint)
    {
        const int margin = 44;
        var (along, hinge) = (to - from, new SKPoint((from.X + to.X) / 2, (from.Y + to.Y) / 2));
        var outwards = new SKPoint(along.Y / along.Length, -along.X / along.Length);
        var reach = (tip.X - hinge.X) * outwards.X + (tip.Y - hinge.Y) * outwards.Y;
        var (width, height) = ((int)MathF.Ceiling(along.Length), (int)MathF.Ceiling(MathF.Abs(reach)));
        return Sheet(name, width + 2 * margin, height + 2 * margin, c =>
        {
            c.Translate(margin + width / 2f, margin + (reach > 0 ? height : 0));
            c.RotateDegrees(-MathF.Atan2(along.Y, along.X) * 180 / MathF.PI);
            c.Translate(-hinge.X, -hinge.Y);
            paint(c);
        }) with
        { Margin = new(margin) };
    }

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
        using (var night = new SKPaint { Shader = Tint.Down(0, Height, new(52, 24, 84), new(44, 20, 72), new(20, 8, 36)) })
            c.DrawRect(0, 0, Width, Height, night);
        for (var y = 0; y < 22; y++)
            for (var x = -1; x < 9; x++)
            {
                var (px, py) = (x * 80f + (y % 2) * 40, y * 56f);
                Paper.Polygon(c, SKColors.White.Alpha(.028f), px, py - 17, px + 11, py, px, py + 17);
                Paper.Polygon(c, Tint.Dark.Alpha(.13f), px, py - 17, px - 11, py, px, py + 17);
            }

        Lights.Glow(c, MidX, MidY, 620, new SKColor(255, 120, 70).Alpha(.55f), SKBlendMode.Plus);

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
        foreach (var (inset, bumps, colour) in new[] { (50f, 5, new SKColor(222, 96, 74)), (32, 4, new(160, 56, 92)), (14, 5, new(92, 38, 104)) })
        {
            using var hole = Scalloped(inset, bumps);
            using var ring = window.Op(hole, SKPathOp.Difference);
            Paper.Sheet(c, ring, colour, 11);
            using var thread = new Pen(2, Light.Alpha(.75f));
            c.DrawPath(hole, thread);
        }

        c.Restore();
        using (var edge = new Pen(3, Light) { StrokeJoin = SKStrokeJoin.Round }) c.DrawPath(window, edge);

        // Light that falls out of the window.
        for (var i = 0; i < 12; i++)
        {
            var (a, b) = ((i + .2f) * MathF.Tau / 12, (i + .62f) * MathF.Tau / 12);
            Paper.Ray(c, new SKColor(255, 214, 140).Alpha(.05f), sunX, sunY, 1200, a, b);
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

    /// <summary>A flap in front comes nearer, so it is longer.</summary>
    private static SKPoint TipOf(int number)
    {
        const float open = .585f;
        var (a, b) = (Corner(number), Corner(number + 1));
        var hinge = new SKPoint((a.X + b.X) / 2, (a.Y + b.Y) / 2);
        return new(hinge.X + (hinge.X - MidX) * open, hinge.Y + (hinge.Y - MidY) * (number == 3 ? .86f : number is 2 or 4 ? open + .2f : open));
    }

    /// <summary>The sheet's outer side: night paper with a printed border; all six tips meet in the middle.</summary>
    private static void Shut(SKCanvas c, SKPoint a, SKPoint b, int number)
    {
        var (hinge, tip) = (new SKPoint((a.X + b.X) / 2, (a.Y + b.Y) / 2), new SKPoint(MidX, MidY));
        var tone = number switch { 0 => .16f, 1 => .06f, 2 => -.06f, 3 => -.12f, 4 => -.04f, _ => .1f };
        foreach (var (corner, more) in new[] { (a, .03f), (b, -.03f) })
        {
            using var facet = Flat(corner, hinge, tip);
            using var shader = SKShader.CreateLinearGradient(
                hinge, tip, [new SKColor(74, 34, 104).Tone(tone + more), new SKColor(122, 52, 116).Tone(tone + more)], [0, 1], SKShaderTileMode.Clamp);
            using var fill = new Brush { Shader = shader };
            c.DrawPath(facet, fill);
        }

        SKPoint In(SKPoint p, float t) => new(p.X + ((a.X + b.X + tip.X) / 3 - p.X) * t, p.Y + ((a.Y + b.Y + tip.Y) / 3 - p.Y) * t);
        using var border = Flat(In(a, .16f), In(b, .16f), In(tip, .16f));
        using (var print = new Pen(2, Gold.Alpha(.5f))) c.DrawPath(border, print);
        using var whole = Flat(a, b, tip);
        using var edge = new Pen(2, Light.Alpha(.6f)) { StrokeJoin = SKStrokeJoin.Round };
        c.DrawPath(whole, edge);
    }

    private static void Flap(SKCanvas c, SKPoint a, SKPoint b, int number)
    {
        var (hinge, tip) = (new SKPoint((a.X + b.X) / 2, (a.Y + b.Y) / 2), TipOf(number));
        using var whole = Flat(a, b, tip);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16))
        using (var shadow = new Brush(Tint.Dark.Alpha(.8f)) { MaskFilter = blur })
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
            SKColor[] dusk = [new(255, 184, 104), new(226, 98, 78), new(150, 54, 104), new(92, 40, 112)];
            SKColor[] lit = [.. dusk.Select(colour => colour.Tone(tone))];
            using var shader = SKShader.CreateLinearGradient(hinge, tip, lit, [0, .26f, .62f, 1], SKShaderTileMode.Clamp);
            using var fill = new Brush { Shader = shader };
            c.DrawPath(facet, fill);
        }

        // A printed border, and the crease.
        SKPoint In(SKPoint p, float t) => new(p.X + ((a.X + b.X + tip.X) / 3 - p.X) * t, p.Y + ((a.Y + b.Y + tip.Y) / 3 - p.Y) * t);
        using var border = Flat(In(a, .20f), In(b, .20f), In(tip, .20f));
        using (var print = new Pen(2, Light.Alpha(.38f))) c.DrawPath(border, print);
        using (var crease = new Pen(1.6f, Light.Alpha(.45f))) c.DrawLine(hinge, tip, crease);
        using (var older = new Pen(1.4f, Light.Alpha(.22f)))
        {
            c.DrawLine(hinge, new((a.X + tip.X) / 2, (a.Y + tip.Y) / 2), older);
            c.DrawLine(hinge, new((b.X + tip.X) / 2, (b.Y + tip.Y) / 2), older);
        }

        using (var edge = new Pen(2.5f, Light.Alpha(.95f)) { StrokeJoin = SKStrokeJoin.Round }) c.DrawPath(whole, edge);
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
                using var bulb = new Brush(colour);
                c.DrawCircle(x, from.Y, radius, bulb);
            }
        }
    }
}
