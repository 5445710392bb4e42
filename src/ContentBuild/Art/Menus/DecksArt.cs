using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// What the card and deck screens need: a hanging lamp and its light, the front of a small stage, a place for a card, the signs of cards and Folds.
/// </summary>
public static class DecksArt
{
    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        .. CardIcons.Single(w.Book, w.Letters).Select(d => d with { Name = d.Name.Split("card_")[1] }),
        .. new[] { "lamp", "tide", "bark", "leaves" }.Select(name => Icons.Draw(name, w.Book.Icons[name], 96)),
        Sheet("beam", 640, 700, Beam),
        Sheet("hangingLamp", 200, 150, Lamp),
        Sheet("apron", 640, 40, Apron),
        Sheet("place", 150, 196, Place),
        Sheet("shadow", 190, 236, c => Soft(c, SKRect.Create(24, 24, 142, 188), 16, 11, Tint.Dark.Alpha(.9f))),
        Sheet("scraps", 48, 48, PaperBits),
        Sheet("flash", 384, 384, c => Lights.Spark(c, 192, 192, 180)),
        Sheet("token", 36, 36, Token),
        Sheet("moon", 280, 280, Moon),
        Sheet("ledge", 640, 20, Ledge),
    ];

    private static void Soft(SKCanvas c, SKRect box, float radius, float blur, SKColor colour)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new Brush(colour) { MaskFilter = filter };
        c.DrawRoundRect(box, radius, radius, paint);
    }

    /// <summary>The light that a lamp throws down: bright below the shade, wide and faint at the foot.</summary>
    private static void Beam(SKCanvas c)
    {
        c.SaveLayer();
        foreach (var (top, foot, blur, alpha) in new[] { (52f, 400f, 9f, .42f), (42f, 318f, 9f, .40f), (30f, 236f, 8f, .38f) })
        {
            using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            using var paint = new Brush(new SKColor(255, 174, 88).Alpha(alpha)) { MaskFilter = filter };
            using var cone = Flat(new(320 - top, 10), new(320 + top, 10), new(320 + foot, 740), new(320 - foot, 740));
            c.DrawPath(cone, paint);
        }

        Lights.Fade(c, Tint.Down(0, 700, SKColors.White, SKColors.White.Alpha(.85f), SKColors.White.Alpha(.55f), SKColors.White.Alpha(0)));
        c.Restore();
    }

    /// <summary>A folded shade on a string, open below.</summary>
    private static void Lamp(SKCanvas c)
    {
        using (var cord = new Pen(3, new(120, 66, 96))) c.DrawLine(100, -4, 100, 52, cord);
        Lights.Glow(c, 100, 112, 74, new SKColor(255, 214, 130).Alpha(.75f));
        Lights.Glow(c, 100, 116, 34, new SKColor(255, 250, 225).Alpha(.95f));
        float[] top = [74, 86, 100, 114, 126], foot = [30, 62, 100, 138, 170];
        SKColor[] sides = [new(232, 96, 66), new(214, 74, 62), new(176, 50, 66), new(140, 38, 70)];
        for (var i = 0; i < 4; i++) Paper.Polygon(c, sides[i], top[i], 50, top[i + 1], 50, foot[i + 1], 106, foot[i], 106);
        // Below its middle the shade glows.
        float[] waist = [.. foot.Select((x, i) => x * .6f + top[i] * .4f)];
        for (var i = 0; i < 4; i++)
            Paper.Polygon(c, new SKColor(255, 196, 104).Alpha(.42f - i * .07f), waist[i], 84, waist[i + 1], 84, foot[i + 1], 106, foot[i], 106);
        Paper.Polygon(c, Gold, 72, 44, 128, 44, 130, 52, 70, 52);
        Paper.Polygon(c, Light, 28, 103, 172, 103, 174, 110, 26, 110);
        Paper.Polygon(c, Gold, 100, 103, 172, 103, 174, 110, 100, 110);
    }

    /// <summary>The front edge of a small stage, with footlights.</summary>
    private static void Apron(SKCanvas c)
    {
        Soft(c, new(-20, 10, 660, 34), 0, 5, Tint.Dark.Alpha(.8f));
        using (var face = new SKPaint { Shader = Tint.Down(8, 34, new(126, 58, 86), new(70, 30, 74), new(48, 20, 62)) }) c.DrawRect(0, 8, 640, 24, face);
        GoldenEdge(c, 7, 2.5f);
        for (var i = 0; i < 8; i++)
        {
            var x = 40 + i * 80f;
            Lights.Glow(c, x, 8, 20, new SKColor(255, 214, 130).Alpha(.8f));
            Paper.Polygon(c, new(255, 246, 214), x - 8, 9, x - 5, 3, x + 5, 3, x + 8, 9);
            Paper.Polygon(c, Gold.Tone(-.1f), x - 10, 9, x + 10, 9, x + 7, 15, x - 7, 15);
        }
    }

    /// <summary>A thin shelf for a row of cards.</summary>
    private static void Ledge(SKCanvas c)
    {
        Soft(c, new(14, 8, 626, 15), 0, 3, Tint.Dark.Alpha(.9f));
        using var face = new SKPaint { Shader = Tint.Down(3, 12, new(122, 60, 104), new(58, 26, 74)) };
        c.DrawRect(8, 3, 624, 9, face);
        using var edge = new SKPaint { Shader = Tint.Right(0, 640, Gold.Alpha(.1f), Gold.Alpha(.85f), Gold.Alpha(.1f)) };
        c.DrawRect(8, 3, 624, 1.5f, edge);
    }

    /// <summary>Where a card is put down.</summary>
    private static void Place(SKCanvas c)
    {
        var box = SKRect.Create(12, 14, 126, 168);
        Soft(c, box, 14, 8, new SKColor(255, 224, 150));
        using (var hole = new Brush { Shader = Tint.Down(14, 182, new(214, 104, 64), new(255, 196, 96)) }) c.DrawRoundRect(box, 12, 12, hole);
        using var dash = SKPathEffect.CreateDash([10, 7], 0);
        using var line = new Pen(3, Light) { PathEffect = dash, StrokeCap = SKStrokeCap.Round };
        box.Inflate(-5, -5);
        c.DrawRoundRect(box, 9, 9, line);
    }

    /// <summary>A round of paper for the number of copies.</summary>
    private static void Token(SKCanvas c)
    {
        Lights.Glow(c, 18, 20, 18, Tint.Dark.Alpha(.9f));
        using var face = new Brush { Shader = Tint.Down(4, 32, new(255, 250, 236), new(236, 211, 168)) };
        c.DrawCircle(18, 18, 14, face);
        using var edge = new Pen(1.5f, new(122, 62, 84));
        c.DrawCircle(18, 18, 14, edge);
    }

    /// <summary>A round of lit paper behind a head, white, so that each Fold gives it its colour.</summary>
    private static void Moon(SKCanvas c)
    {
        Lights.Glow(c, 140, 140, 138, SKColors.White.Alpha(.9f));
        using var face = new Brush { Shader = Tint.Down(50, 230, SKColors.White, new(232, 222, 232)) };
        c.DrawCircle(140, 140, 92, face);
    }

    /// <summary>What cards are made of: three torn bits of coloured paper.</summary>
    private static void PaperBits(SKCanvas c)
    {
        void Bit(float x, float y, float turn, SKColor colour)
        {
            c.Save();
            c.Translate(x, y);
            c.RotateDegrees(turn);
            Soft(c, SKRect.Create(-11, -9, 22, 22), 2, 2.5f, Tint.Dark.Alpha(.8f));
            Paper.Polygon(c, new(255, 246, 227), -13, -12, 2, -14, 13, -10, 12, 12, -3, 10, -12, 13);
            Paper.Polygon(c, colour, -11, -10, 2, -12, 11, -8.5f, -10, 10.5f);
            Paper.Polygon(c, colour.Tone(-.22f), 11, -8.5f, 10, 10, -3, 8, -10, 10.5f);
            c.Restore();
        }

        Bit(16, 17, -18, new(42, 157, 184));
        Bit(33, 19, 16, new(240, 96, 58));
        Bit(24, 32, -4, new(247, 185, 72));
    }
}
