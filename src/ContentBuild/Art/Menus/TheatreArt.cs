using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What stories are told with: the folded stage, actors who look at each other, the small theatre of a chapter, and the letters that episodes come as.</summary>
public static class TheatreArt
{
    private static readonly SKColor Ember = new(232, 86, 54);

    public static IEnumerable<Drawing> Cast(Workshop w) =>
    [
        Actor(w.Book, "pellStartled", "pell", w.Book.Expressions["surprise"] with { LookX = .95f }, false, 3),
        Actor(w.Book, "sableSmug", "sable", w.Book.Expressions["smile"] with { LookX = -1, LookY = .1f }, true, -4),
    ];

    // --- Actors: whom they talk to, there they look ---

    private static Drawing Actor(ArtBook book, string sprite, string fighter, Expression face, bool raised, float tilt)
    {
        using var plain = new Easel(FighterPainter.Width, FighterPainter.Height);
        plain.Canvas.Translate(FighterPainter.Width / 2f, 344);
        plain.Canvas.Scale(213);
        book.Fighters[fighter].Paint(plain.Canvas, face, raised, tilt);
        using var cut = plain.Picture();
        using var filter = SKColorFilter.CreateBlendMode(new(255, 243, 220), SKBlendMode.SrcIn);
        using var edge = new SKPaint { ColorFilter = filter };
        return Easel.Draw(sprite, plain.Width, plain.Height, c =>
        {
            for (var i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                c.DrawImage(cut, cos * 2.2f, sin * 2.2f, new SKSamplingOptions(SKFilterMode.Linear), edge);
            }

            c.DrawImage(cut, 0, 0, SKSamplingOptions.Default);
        }) with
        { Density = 1 };
    }

    // --- The stage: sheets that stand up behind each other between two folded wings ---

    public static Easel TopStreet(ArtBook book)
    {
        const float moonX = 206, moonY = 372, moon = 206, floor = 742, front = 868;
        var easel = new Easel(1280, 2272);
        var c = easel.Canvas;
        c.Scale(2);
        var fold = book.Scenes["rooftops"].Fold with { Sky = [new(24, 12, 62), new(66, 34, 118), new(148, 62, 132), new(244, 150, 104)], Far = new(104, 62, 140), Near = new(52, 26, 86), Dark = new(26, 11, 44), Glow = new(255, 216, 138) };
        var s = new Stage(c, 640, 1136, fold, new Dice("topstreet")) { Light = new(moonX, moonY), LightSize = moon };

        using (var sky = new SKPaint { Shader = Tint.Down(60, 720, fold.Sky) }) c.DrawRect(0, 0, 640, 900, sky);
        for (var i = 0; i < 24; i++)
        {
            var (a, b) = (i * MathF.Tau / 24, (i + .5f) * MathF.Tau / 24);
            s.Polygon(fold.Glow.Alpha(.05f), moonX, moonY, moonX + 1200 * MathF.Cos(a), moonY + 1200 * MathF.Sin(a), moonX + 1200 * MathF.Cos(b), moonY + 1200 * MathF.Sin(b));
        }

        Lights.Glow(c, moonX, moonY, moon * 2.7f, fold.Glow.Alpha(.6f), SKBlendMode.Plus);
        using (var disc = Make(b => b.AddCircle(moonX, moonY, moon))) Paper.Sheet(c, disc, new(255, 230, 170), 12);
        Lights.Glow(c, moonX, moonY, moon, SKColors.White.Alpha(.3f));
        Props.All["stars"](s);

        // Three streets, each a sheet; warm air lies between them.
        foreach (var (y, near, land) in new[] { (470f, 0f, "towers"), (560f, .45f, "roofs"), (650f, 1f, "roofs") })
        {
            Lands.All[land](s, new(y, near, fold.Far.Mix(fold.Near, near)));
            using var haze = new SKPaint { Shader = Tint.Down(y, y + 170, new SKColor(236, 120, 110).Alpha(0), new SKColor(236, 120, 110).Alpha(.36f - .2f * near)) };
            c.DrawRect(0, y, 640, 400, haze);
        }

        // The floor is the sheet that all others are folded up from.
        using (var boards = Make(b => b.AddRect(new(-10, floor, 650, 1140)))) Paper.Sheet(c, boards, new(112, 54, 104), 12);
        for (var i = -7; i <= 7; i++) s.Line(Tint.Dark.Alpha(.32f), 1.6f, new(320 + i * 60, floor + 1), new(320 + i * 104, front));
        s.Line(Light.Alpha(.4f), 1.4f, new(0, floor + 44), new(640, floor + 44));
        s.Line(Tint.Dark.Alpha(.35f), 2, new(0, floor + 46), new(640, floor + 46));
        c.Save();
        c.Scale(1, .3f);
        Lights.Glow(c, 206, (floor + 74) / .3f, 300, new SKColor(255, 190, 96).Alpha(.95f), SKBlendMode.Plus);
        c.Restore();

        Wing(c, s);
        c.Save();
        c.Translate(640, 0);
        c.Scale(-1, 1);
        Wing(c, s);
        c.Restore();
        DarkLamps(c, s);

        // The light that the talker stands in.
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 26))
        using (var beam = new SKPaint { BlendMode = SKBlendMode.Plus, MaskFilter = blur, Shader = Tint.Down(40, 850, new SKColor(255, 180, 90).Alpha(.24f), new SKColor(255, 190, 110).Alpha(.05f)) })
        using (var cone = Make(b => b.AddPoly([new(170, -30), new(210, -30), new(440, 860), new(-20, 860)]))) c.DrawPath(cone, beam);

        Footlights(c, front);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
        return easel;
    }

    /// <summary>The wall of a pop-up book: four pleats that fold flat when the page turns.</summary>
    private static void Wing(SKCanvas c, Stage s)
    {
        (float X, float Top, float Foot)[] folds = [(66, 128, 756), (46, 92, 790), (34, 106, 804), (12, 66, 842), (-8, 78, 860)];
        for (var i = 0; i < folds.Length - 1; i++)
        {
            var (a, b) = (folds[i], folds[i + 1]);
            using var pleat = Make(p => p.AddPoly([new(a.X, a.Top), new(b.X, b.Top), new(b.X, b.Foot), new(a.X, a.Foot)]));
            Paper.Sheet(c, pleat, i % 2 == 0 ? new(104, 48, 118) : new(56, 25, 82), i == 0 ? 14 : 5);
            for (var y = 190f; y < 720; y += 66)
            {
                var (mx, half) = ((a.X + b.X) / 2, MathF.Abs(a.X - b.X) * .26f);
                s.Polygon(Gold.Alpha(i % 2 == 0 ? .3f : .16f), mx, y - 9, mx + half, y, mx, y + 9, mx - half, y);
            }
        }

        s.Line(Light.Alpha(.75f), 2.2f, new(66, 128), new(66, 756));
    }

    /// <summary>Somebody has put them out. One hangs crooked, as always.</summary>
    private static void DarkLamps(SKCanvas c, Stage s)
    {
        using var rope = Make(b => { b.MoveTo(-10, 96); b.QuadTo(330, 236, 650, 104); });
        s.Line(Night, 2.6f, rope);
        for (var i = 0; i < 6; i++)
        {
            var t = (i + .6f) / 6.2f;
            c.Save();
            c.Translate(-10 + 660 * t, (1 - t) * (1 - t) * 96 + 2 * t * (1 - t) * 236 + t * t * 104);
            c.RotateDegrees(i == 4 ? 27 : 2 - i);
            var body = i % 2 == 0 ? new SKColor(112, 72, 148) : new SKColor(86, 52, 122);
            s.Polygon(Night, -8, 4, 8, 4, 6, 12, -6, 12);
            s.Polygon(body.Tone(.1f), -17, 30, -10, 11, 0, 11, 0, 50, -10, 50);
            s.Polygon(body.Tone(-.25f), 17, 30, 10, 11, 0, 11, 0, 50, 10, 50);
            s.Line(new SKColor(210, 180, 236).Alpha(.65f), 1.4f, new(-17, 30), new(-10, 11), new(10, 11));
            s.Polygon(Night, -6, 50, 6, 50, 4, 56, -4, 56);
            c.Restore();
        }
    }

    private static void Footlights(SKCanvas c, float front)
    {
        using (var rim = Make(b => b.AddRect(new(-10, front, 650, 1140)))) Paper.Sheet(c, rim, new(52, 24, 74), 10);
        using (var edge = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(640, 0), [Gold.Tone(-.3f), Light, Gold.Tone(-.3f)], SKShaderTileMode.Clamp) }) c.DrawRect(0, front, 640, 3, edge);
        for (var i = 0; i < 7; i++) Lights.Glow(c, 320 + (i - 3) * 92f, front - 20, 96, new SKColor(255, 196, 100).Alpha(.6f), SKBlendMode.Plus);
    }

    /// <summary>Shells with a flame behind each, at the front of the boards.</summary>
    private static void Shells(SKCanvas c)
    {
        for (var i = 0; i < 7; i++)
        {
            var x = 320 + (i - 3) * 92f;
            Lights.Glow(c, x, 74, 72, new SKColor(255, 196, 100).Alpha(.62f));
            using var shell = Make(b =>
            {
                b.MoveTo(x - 23, 96);
                b.ArcTo(new SKRect(x - 23, 73, x + 23, 119), 180, 180, false);
                b.Close();
            });
            Paper.Sheet(c, shell, Gold.Tone(-.1f), 4);
            for (var r = -1; r <= 1; r++) Paper.Polygon(c, new SKColor(122, 44, 40).Alpha(.5f), x + r * 5 - .8f, 96, x + r * 5 + .8f, 96, x + r * 12, 78);
        }
    }

    // --- Small things ---

    public static IEnumerable<Drawing> Things(Workshop w) =>
    [
        Sheet("shells", 640, 100, Shells),
        Sheet("arch", 616, 400, Arch),
        Sheet("letterNew", 608, 248, c => Letter(c, 608, 248, new(255, 242, 214), true)),
        Sheet("letterGlow", 660, 300, c =>
        {
            foreach (var (blur, alpha) in new[] { (15f, .8f), (6f, .7f) })
            {
                using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
                using var glow = new SKPaint { Color = new SKColor(255, 200, 100).Alpha(alpha), MaskFilter = soft };
                using var sheet = Make(b => b.AddPoly([new(34, 34), new(592, 34), new(626, 68), new(626, 262), new(34, 262)]));
                c.DrawPath(sheet, glow);
            }
        }),
        Sheet("letterRead", 608, 116, c => Letter(c, 608, 116, new(112, 74, 132), false)),
        Sheet("letterShut", 608, 92, c => Letter(c, 608, 92, new(66, 36, 88), false)),
        Sheet("stampLarge", 164, 148, c => Stamp(c, 164, 148)),
        Sheet("stampSmall", 104, 92, c => Stamp(c, 104, 92)),
        Sheet("postmark", 132, 72, Postmark),
        Sheet("turn", 48, 48, Turn),
    ];

    /// <summary>A theatre that stands on a table: curtains, a hanging edge, boards with lamps. The middle is open.</summary>
    private static void Arch(SKCanvas c)
    {
        using var outer = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(8, 8, 608, 388), 20)));
        using var hole = Make(b =>
        {
            b.MoveTo(40, 348);
            b.LineTo(40, 96);
            b.CubicTo(40, 52, 150, 40, 308, 40);
            b.CubicTo(466, 40, 576, 52, 576, 96);
            b.LineTo(576, 348);
            b.Close();
        });
        using var frame = outer.Op(hole, SKPathOp.Difference);
        c.Save();
        c.ClipPath(outer, antialias: true);
        foreach (var side in new[] { 1, -1 })
        {
            c.Save();
            if (side < 0)
            {
                c.Translate(616, 0);
                c.Scale(-1, 1);
            }

            for (var i = 2; i >= 0; i--)
            {
                var (reach, waist) = (76 + i * 24f, 52 + i * 9f);
                using var pleat = Make(b =>
                {
                    b.MoveTo(20, 30);
                    b.LineTo(reach, 30);
                    b.CubicTo(reach + 2, 130, waist + 14, 190, waist, 236);
                    b.CubicTo(waist + 5, 280, waist + 12, 320, waist + 10, 352);
                    b.LineTo(20, 352);
                    b.Close();
                });
                Paper.Sheet(c, pleat, new[] { new SKColor(150, 42, 74), new(180, 54, 78), new(206, 74, 80) }[i], 6);
            }

            Paper.Polygon(c, Gold.Tone(-.1f), 34, 230, 56, 238, 74, 232, 73, 240, 56, 247, 34, 240);
            c.Restore();
        }

        c.Restore();
        Paper.Sheet(c, frame, new(84, 38, 104), 7);
        using (var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f, Shader = Tint.Down(8, 388, Light, Gold, Gold.Tone(-.2f)) })
        {
            c.DrawPath(outer, rim);
            c.DrawPath(hole, rim);
        }

        // The hanging edge.
        using var cloth = Make(b =>
        {
            b.MoveTo(40, 30);
            b.LineTo(40, 80);
            for (var i = 0; i < 8; i++) b.QuadTo(40 + (i + .5f) * 67, 104 - 22 * MathF.Sin((i + .5f) / 8 * MathF.PI), 40 + (i + 1) * 67, 80 - 22 * MathF.Sin((i + 1) / 8f * MathF.PI));
            b.LineTo(576, 30);
            b.Close();
        });
        Paper.Sheet(c, cloth, new(168, 50, 78), 7);
        using (var thread = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = Gold }) c.DrawPath(cloth, thread);
        for (var i = 0; i < 9; i++)
        {
            var x = 308 + (i - 4) * 62f;
            Paper.Polygon(c, Gold.Alpha(.75f), x, 16, x + 6, 24, x, 32, x - 6, 24);
        }

        // Boards and lamps.
        using (var board = Make(b => b.AddRoundRect(new SKRoundRect(new SKRect(4, 344, 612, 394), 12)))) Paper.Sheet(c, board, new(96, 44, 100), 7);
        Paper.Polygon(c, Gold, 12, 345, 604, 345, 604, 347.4f, 12, 347.4f);
        for (var i = 0; i < 7; i++)
        {
            var x = 308 + (i - 3) * 76f;
            Lights.Glow(c, x, 340, 46, new SKColor(255, 200, 110).Alpha(.75f));
            using var shell = Make(b => { b.MoveTo(x - 11, 348); b.ArcTo(new SKRect(x - 11, 336, x + 11, 360), 180, 180, false); b.Close(); });
            Paper.Sheet(c, shell, Gold, 2);
        }
    }

    /// <summary>A sheet folded in three, its corners still remember the envelope.</summary>
    private static void Letter(SKCanvas c, float width, float height, SKColor paper, bool fresh)
    {
        var (l, t, r, b) = (8f, 8f, width - 8, height - 12);
        var cut = fresh ? 34f : 24f;
        using var sheet = Make(p => p.AddPoly([new(l + 5, t), new(r - cut, t), new(r, t + cut), new(r, b - 5), new(r - 5, b), new(l + 5, b), new(l, b - 5), new(l, t + 5)]));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.65f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 5);
            c.DrawPath(sheet, shadow);
            c.Restore();
        }

        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(t, b, paper.Tone(.06f), paper, paper.Tone(-.1f)) }) c.DrawPath(sheet, fill);
        c.Save();
        c.ClipPath(sheet, antialias: true);
        // Two creases; the middle third leans towards the light.
        var (one, two) = (t + (b - t) / 3, t + (b - t) * 2 / 3);
        using (var lit = new SKPaint { Shader = Tint.Down(one, two, SKColors.White.Alpha(fresh ? .4f : .13f), SKColors.White.Alpha(0)) }) c.DrawRect(l, one, r - l, two - one, lit);
        using (var shade = new SKPaint { Shader = Tint.Down(two, b, Tint.Dark.Alpha(fresh ? .10f : .2f), Tint.Dark.Alpha(0)) }) c.DrawRect(l, two, r - l, b - two, shade);
        // Postal stripes below.
        if (fresh)
            for (var x = l - 10; x < r; x += 36)
            {
                Paper.Polygon(c, Ember, x, b, x + 7, b - 8, x + 21, b - 8, x + 14, b);
                Paper.Polygon(c, new(122, 78, 178), x + 18, b, x + 25, b - 8, x + 39, b - 8, x + 32, b);
            }

        c.Restore();
        Paper.Polygon(c, paper.Tone(fresh ? -.16f : -.3f), r - cut, t, r, t + cut, r - cut, t + cut);
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = fresh ? 2.4f : 1.4f, Color = fresh ? Light : paper.Tone(.4f).Alpha(.8f) };
        c.DrawPath(sheet, edge);
    }

    /// <summary>The rim of a stamp; the episode's picture lies below it.</summary>
    private static void Stamp(SKCanvas c, float width, float height)
    {
        const float tooth = 8;
        using var body = Make(b => b.AddRect(new(6, 6, width - 6, height - 6)));
        using var holes = Make(b =>
        {
            for (var x = 6 + tooth / 2; x < width - 4; x += tooth)
                foreach (var y in new[] { 6, height - 6 }) b.AddCircle(x, y, tooth * .31f);
            for (var y = 6 + tooth / 2; y < height - 4; y += tooth)
                foreach (var x in new[] { 6, width - 6 }) b.AddCircle(x, y, tooth * .31f);
            b.AddRect(new(14, 14, width - 14, height - 14));
        });
        using var rim = body.Op(holes, SKPathOp.Difference);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.4f))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.5f), MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 2);
            c.DrawPath(rim, shadow);
            c.Restore();
        }

        using var fill = new SKPaint { IsAntialias = true, Color = new(255, 250, 238) };
        c.DrawPath(rim, fill);
    }

    private static void Postmark(SKCanvas c)
    {
        using var ink = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f, Color = Light.Alpha(.92f) };
        c.DrawCircle(36, 36, 30, ink);
        ink.StrokeWidth = 1.6f;
        c.DrawCircle(36, 36, 24, ink);
        ink.StrokeWidth = 4;
        ink.StrokeCap = SKStrokeCap.Round;
        using (var check = Make(b => { b.MoveTo(25, 37); b.LineTo(33, 45); b.LineTo(48, 27); })) c.DrawPath(check, ink);
        ink.StrokeWidth = 2.4f;
        for (var i = 0; i < 4; i++)
        {
            using var wave = Make(b =>
            {
                b.MoveTo(70, 18 + i * 12);
                for (var k = 0; k < 3; k++) b.CubicTo(76 + k * 18, 10 + i * 12, 82 + k * 18, 26 + i * 12, 88 + k * 18, 18 + i * 12);
            });
            c.DrawPath(wave, ink);
        }
    }

    /// <summary>The page can be turned: a dart that bobs.</summary>
    private static void Turn(SKCanvas c)
    {
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
        using (var glow = new SKPaint { Color = Gold.Alpha(.55f), MaskFilter = blur })
        using (var dart = Make(b => b.AddPoly([new(8, 14), new(24, 20), new(40, 14), new(24, 38)]))) c.DrawPath(dart, glow);
        Paper.Polygon(c, Light, 8, 14, 24, 20, 24, 38);
        Paper.Polygon(c, Gold.Tone(-.12f), 40, 14, 24, 20, 24, 38);
    }
}
