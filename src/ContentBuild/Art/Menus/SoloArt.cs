using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Solo fights: unfolded parcels, stars, badges of difficulty, the windows of a house, the sun and the rosette for a new level.</summary>
public static class SoloArt
{
    private static readonly SKColor Cream = new(255, 240, 210);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        Sheet("parcel1", 150, 120, c => Parcel(c, new(214, 176, 132))),
        Sheet("parcel2", 150, 120, c => Parcel(c, new(96, 176, 186))),
        Sheet("parcel3", 150, 120, c => Parcel(c, new(160, 122, 214))),
        Sheet("parcel4", 150, 120, c => Parcel(c, new(255, 200, 92))),
        Sheet("star", 48, 48, c => Star(c, true)),
        Sheet("starGap", 48, 48, c => Star(c, false)),
        .. Enumerable.Range(1, 4).Select(n => Sheet("grade" + n, 96, 104, c => Grade(c, w.Book.Icons["flame"], n))),
        // Things as they are, without the frame they have in lists.
        .. w.Book.Of("item").Values.SelectMany(Badges.Recoloured).Select(i => Sheet("thing" + i.Name, 72, 72, c =>
        {
            c.Translate(36, 36);
            CardIcons.Sign(c, i, 2.8f);
        })),
        Sheet("toLet", 96, 72, c => ToLet(c, w.Letters)),
        Sheet("curtains", 136, 134, Curtains),
        Sheet("window", 152, 152, c => Window(c, false)),
        Sheet("windowOn", 152, 152, c => Window(c, true)),
        Sheet("rosette", 240, 270, Rosette),
        Sheet("sun", 560, 560, Sun),
    ];

    /// <summary>How hard a fighter's grade is, and the numbers of the stories that bonds open.</summary>
    public static IEnumerable<Drawing> FighterBadges(Workshop w) =>
    [
        .. Enumerable.Range(1, 4).Select(n => Sheet($"characterfight@difficulty_{n:D2}", 96, 104, c => Grade(c, w.Book.Icons["flame"], n))),
        .. Enumerable.Range(1, 5).Select(n => Sheet($"characterfight@kizuna_story_episode_counter{n:D2}", 72, 72, c => Episode(c, w.Letters, n))),
    ];

    /// <summary>Wrapping paper that has just been unfolded: four flaps around a square, seen a little from the front.</summary>
    private static void Parcel(SKCanvas c, SKColor paper)
    {
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5))
        using (var shadow = new Brush(Tint.Dark.Alpha(.7f)) { MaskFilter = blur }) c.DrawOval(75, 74, 64, 40, shadow);
        // Each flap has a fold in its middle: left halves catch the light.
        Paper.Polygon(c, paper.Tone(.20f), 33, 40, 75, 40, 73, 3);
        Paper.Polygon(c, paper.Tone(.04f), 75, 40, 117, 40, 73, 3);
        Paper.Polygon(c, paper.Tone(-.02f), 33, 40, 28, 62, 2, 58);
        Paper.Polygon(c, paper.Tone(-.16f), 28, 62, 24, 86, 2, 58);
        Paper.Polygon(c, paper.Tone(-.20f), 117, 40, 122, 62, 148, 58);
        Paper.Polygon(c, paper.Tone(-.34f), 122, 62, 126, 86, 148, 58);
        Paper.Polygon(c, paper.Tone(.06f), 24, 86, 75, 86, 77, 117);
        Paper.Polygon(c, paper.Tone(-.14f), 75, 86, 126, 86, 77, 117);
        Paper.Polygon(c, paper.Tone(.26f), 33, 40, 117, 40, 75, 62);
        Paper.Polygon(c, paper.Tone(.18f), 33, 40, 75, 62, 24, 86);
        Paper.Polygon(c, paper.Tone(.04f), 117, 40, 126, 86, 75, 62);
        Paper.Polygon(c, paper.Tone(.12f), 24, 86, 75, 62, 126, 86);
        Lights.Glow(c, 75, 62, 54, new SKColor(255, 250, 226).Alpha(.75f));
        using var edge = new Pen(1.2f, paper.Tone(.6f).Alpha(.8f));
        using var fold = Flat(new(33, 40), new(117, 40), new(126, 86), new(24, 86));
        c.DrawPath(fold, edge);
    }

    /// <summary>A note in a window where nobody lives yet.</summary>
    private static void ToLet(SKCanvas c, Letters letters)
    {
        Paper.Polygon(c, new(206, 170, 130), 48, 3, 48, 6, 16, 22, 12, 22);
        Paper.Polygon(c, new(166, 128, 104), 48, 3, 48, 6, 80, 22, 84, 22);
        Paper.Polygon(c, new(232, 206, 168), 8, 20, 88, 20, 90, 62, 6, 62);
        Paper.Polygon(c, new(208, 176, 138), 6, 62, 90, 62, 88, 48, 70, 56);
        letters.Draw(c, "to let", 48, 49, 25, new(74, 36, 60), new(74, 36, 60), 0);
    }

    /// <summary>Drawn curtains with a little light between them.</summary>
    private static void Curtains(SKCanvas c)
    {
        using (var night = new SKPaint { Shader = Tint.Down(0, 134, new SKColor(42, 20, 62), new SKColor(74, 34, 74)) }) c.DrawRect(0, 0, 136, 134, night);
        Lights.Glow(c, 68, 96, 60, new SKColor(255, 170, 84).Alpha(.9f));
        foreach (var side in new[] { 1, -1 })
        {
            c.Save();
            if (side < 0)
            {
                c.Translate(136, 0);
                c.Scale(-1, 1);
            }

            float[] x = [-4, 14, 32, 48, 62];
            for (var i = 0; i < 4; i++)
                Paper.Polygon(c, new SKColor(86, 40, 96).Tone(i % 2 == 0 ? .04f : -.22f), x[i], 0, x[i + 1] + 4, 0, x[i + 1] - 2, 134, x[i] - 4, 134);
            c.Restore();
        }
    }

    private static void Star(SKCanvas c, bool full)
    {
        SKPoint At(int i, float r) => new(24 + r * MathF.Sin(i * MathF.PI / 5), 25 - r * MathF.Cos(i * MathF.PI / 5));
        using var shape = Flat([.. Enumerable.Range(0, 10).Select(i => At(i, i % 2 == 0 ? 21 : 10))]);
        if (!full)
        {
            using var hole = new Brush { Shader = Tint.Down(4, 44, new SKColor(18, 7, 29).Alpha(.85f), new SKColor(50, 24, 70).Alpha(.8f)) };
            using var lip = new Pen(1.6f, Light.Alpha(.42f)) { StrokeJoin = SKStrokeJoin.Round };
            c.DrawPath(shape, hole);
            c.DrawPath(shape, lip);
            return;
        }

        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f))
        using (var shadow = new Brush(new SKColor(120, 44, 16).Alpha(.9f)) { MaskFilter = blur })
        {
            c.Save();
            c.Translate(0, 2);
            c.DrawPath(shape, shadow);
            c.Restore();
        }

        for (var i = 0; i < 10; i++)
        {
            var (a, b) = (At(i, i % 2 == 0 ? 21 : 10), At(i + 1, i % 2 == 0 ? 10 : 21));
            var light = i % 2 == 0 ? -.24f + (i > 5 ? .14f : 0) : .22f - (i is > 1 and < 6 ? .1f : 0);
            Paper.Polygon(c, new SKColor(255, 196, 74).Tone(light), 24, 25, a.X, a.Y, b.X, b.Y);
        }
    }

    /// <summary>One to four flames on paper that gets hotter.</summary>
    private static void Grade(SKCanvas c, Block flame, int n)
    {
        SKColor[] grounds = [new(74, 142, 84), new(40, 134, 164), new(214, 116, 44), new(196, 44, 70)];
        c.Translate(48, 52);
        c.Save();
        c.Scale(.80f);
        CardIcons.Gem(c, grounds[n - 1], new(255, 232, 170));
        c.Restore();
        (float X, float Y)[][] places = [[(0, 0)], [(-14, 0), (14, 0)], [(0, -15), (-15, 11), (15, 11)], [(0, -22), (-19, 0), (19, 0), (0, 21)]];
        var size = n switch { 1 => 2.3f, 2 => 1.5f, 3 => 1.25f, _ => 1.1f };
        foreach (var (x, y) in places[n - 1])
        {
            c.Save();
            c.Translate(x, y);
            Lights.Glow(c, 0, 2, size * 13, new SKColor(255, 236, 170).Alpha(.6f));
            CardIcons.Sign(c, flame, size);
            c.Restore();
        }
    }

    /// <summary>A heart of paper with the bonds level that opens the story.</summary>
    private static void Episode(SKCanvas c, Letters letters, int n)
    {
        var red = new SKColor(206, 58, 86);
        Paper.Polygon(c, red.Tone(.12f), 36, 20, 24, 9, 10, 14, 6, 30, 36, 36);
        Paper.Polygon(c, red.Tone(-.02f), 36, 20, 48, 9, 62, 14, 66, 30, 36, 36);
        Paper.Polygon(c, red.Tone(-.10f), 6, 30, 36, 64, 36, 36);
        Paper.Polygon(c, red.Tone(-.26f), 66, 30, 36, 64, 36, 36);
        letters.Draw(c, $"{n}", 36, 45, 32, SKColors.White, new(255, 226, 170), 3);
    }

    /// <summary>A piece of the house front with an arched window; what lives there is drawn behind it.</summary>
    private static void Window(SKCanvas c, bool on)
    {
        SKPath Arch(float grow) => Make(b =>
        {
            var (l, t, r, f) = (13 - grow, 12 - grow, 139 + grow, 136 + grow);
            b.MoveTo(l, f);
            b.LineTo(l, t + 50);
            b.CubicTo(l, t + 16, l + 26, t, 76, t);
            b.CubicTo(r - 26, t, r, t + 16, r, t + 50);
            b.LineTo(r, f);
            b.Close();
        });
        using var whole = Make(b => b.AddRect(new(0, 0, 152, 152)));
        using var hole = Arch(0);
        using var outer = Arch(on ? 6 : 4);
        using var wall = whole.Op(outer, SKPathOp.Difference);
        using var frame = outer.Op(hole, SKPathOp.Difference);
        c.Save();
        c.ClipPath(hole, antialias: true);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6))
        using (var inner = new Pen(10, Tint.Dark.Alpha(.75f)) { MaskFilter = blur }) c.DrawPath(hole, inner);
        c.Restore();
        using (var face = new Brush(new(52, 24, 72))) c.DrawPath(wall, face);
        c.Save();
        c.ClipPath(wall, antialias: true);
        for (var y = 0; y < 8; y++)
            for (var x = -1; x < 4; x++)
            {
                var left = x * 50.67f + (y % 2) * 25.3f;
                Paper.Polygon(c, SKColors.White.Alpha(.035f), left + 2, y * 19 + 2, left + 49, y * 19 + 2, left + 49, y * 19 + 4, left + 2, y * 19 + 4);
                Paper.Polygon(c, Tint.Dark.Alpha(.30f), left, y * 19, left + 50.67f, y * 19, left + 50.67f, y * 19 + 1.6f, left, y * 19 + 1.6f);
                Paper.Polygon(c, Tint.Dark.Alpha(.30f), left, y * 19, left + 1.6f, y * 19, left + 1.6f, y * 19 + 19, left, y * 19 + 19);
            }

        if (on) Lights.Glow(c, 76, 76, 106, new SKColor(255, 190, 90).Alpha(.95f), SKBlendMode.Plus);
        c.Restore();
        using (var wood = on ? Tint.Down(6, 142, new(255, 252, 232), new(255, 214, 120), Gold) : Tint.Down(8, 140, new(176, 104, 132), new(112, 56, 104)))
        using (var rim = new Brush { Shader = wood }) c.DrawPath(frame, rim);
        Paper.Polygon(c, on ? Gold.Tone(.2f) : new SKColor(150, 82, 118), 5, 137, 147, 137, 150, 146, 2, 146);
        Paper.Polygon(c, on ? Gold.Tone(-.4f) : new SKColor(84, 38, 84), 2, 146, 150, 146, 150, 149, 2, 149);
    }

    /// <summary>A sun of cut paper, sheet upon sheet: the fighter in front of it is the one who counts.</summary>
    private static void Sun(SKCanvas c)
    {
        c.Translate(280, 280);
        Lights.Glow(c, 0, 0, 279, new SKColor(255, 150, 70).Alpha(.9f));
        foreach (var (r, dip, n, turn, paper) in new[]
        {
            (258f, 40f, 20, 0f, new SKColor(150, 48, 62)), (228, 30, 20, .5f, new(214, 84, 56)), (196, 18, 20, 0, new(244, 150, 62)),
            (168, 0, 60, 0, new(255, 204, 104)), (136, 0, 60, 0, new(255, 236, 178)),
        })
        {
            using var sheet = Flat([.. Enumerable.Range(0, n * 2).Select(i =>
            {
                var (at, far) = ((i + turn * 2) * MathF.PI / n, i % 2 == 0 ? r : r - dip);
                return new SKPoint(far * MathF.Cos(at), far * MathF.Sin(at));
            })]);
            Paper.Sheet(c, sheet, paper, 9);
        }

        Lights.Glow(c, 0, 0, 190, new SKColor(255, 246, 214).Alpha(.8f), SKBlendMode.Plus);
    }

    /// <summary>A folded rosette with two ribbons, and room for a number in its middle.</summary>
    private static void Rosette(SKCanvas c)
    {
        var red = new SKColor(206, 58, 66);
        Paper.Polygon(c, red.Tone(-.12f), 84, 170, 122, 182, 100, 262, 82, 242, 56, 250);
        Paper.Polygon(c, red.Tone(-.34f), 156, 170, 118, 182, 140, 262, 158, 242, 184, 250);
        c.Translate(120, 116);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7))
        using (var shadow = new Brush(Tint.Dark.Alpha(.7f)) { MaskFilter = blur }) c.DrawCircle(0, 6, 100, shadow);
        foreach (var (r, n, paper) in new[] { (108f, 28, red), (88, 24, Cream), (72, 22, new SKColor(250, 176, 62)) })
            for (var i = 0; i < n * 2; i++)
            {
                var (a, b) = (i * MathF.PI / n, (i + 1) * MathF.PI / n);
                var (ra, rb) = i % 2 == 0 ? (r, r - 7) : (r - 7, r);
                var lit = -.22f * MathF.Cos(a - MathF.PI * 1.25f) * -1;
                var tone = (i % 2 == 0 ? .10f : -.16f) + lit * .6f;
                Paper.Polygon(c, paper.Tone(tone), 0, 0, ra * MathF.Cos(a), ra * MathF.Sin(a), rb * MathF.Cos(b), rb * MathF.Sin(b));
            }

        using (var rim = new Brush { Shader = Tint.Down(-56, 56, new(255, 250, 226), Gold) }) c.DrawCircle(0, 0, 56, rim);
        using (var face = new Brush { Shader = Tint.Down(-52, 52, new(128, 44, 88), new(70, 24, 74)) }) c.DrawCircle(0, 0, 51, face);
    }
}
