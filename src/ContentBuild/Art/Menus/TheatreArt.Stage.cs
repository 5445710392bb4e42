using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Sheets that stand up behind each other between two folded wings.</summary>
public static partial class TheatreArt
{
    public static Easel TopStreet(ArtBook book)
    {
        const float moonX = 206, moonY = 372, moon = 206, floor = 742, front = 868;
        var easel = new Easel(1280, 2272);
        var c = easel.Canvas;
        c.Scale(2);
        var fold = book.Scenes["rooftops"].Fold with
        {
            Sky = [new(24, 12, 62), new(66, 34, 118), new(148, 62, 132), new(244, 150, 104)],
            Far = new(104, 62, 140),
            Near = new(52, 26, 86),
            Dark = new(26, 11, 44),
            Glow = new(255, 216, 138),
        };
        var s = new Stage(c, 640, 1136, fold, new Dice("topstreet")) { Light = new(moonX, moonY), LightSize = moon };

        using (var sky = new SKPaint { Shader = Tint.Down(60, 720, fold.Sky) }) c.DrawRect(0, 0, 640, 900, sky);
        for (var i = 0; i < 24; i++)
        {
            var (a, b) = (i * MathF.Tau / 24, (i + .5f) * MathF.Tau / 24);
            Paper.Ray(s.Canvas, fold.Glow.Alpha(.05f), moonX, moonY, 1200, a, b);
        }

        Lights.Glow(c, moonX, moonY, moon * 2.7f, fold.Glow.Alpha(.6f), SKBlendMode.Plus);
        using (var disc = Make(b => b.AddCircle(moonX, moonY, moon))) Paper.Sheet(c, disc, new(255, 230, 170), 12);
        Lights.Glow(c, moonX, moonY, moon, SKColors.White.Alpha(.3f));
        Props.All["stars"](s);

        // Three streets, each a sheet; warm air lies between them.
        foreach (var (y, near, land) in new[] { (470f, 0f, "towers"), (560f, .45f, "roofs"), (650f, 1f, "roofs") })
        {
            Lands.All[land](s, new(y, near, fold.Far.Mix(fold.Near, near)));
            var air = new SKColor(236, 120, 110);
            using var haze = new SKPaint { Shader = Tint.Down(y, y + 170, air.Alpha(0), air.Alpha(.36f - .2f * near)) };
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

        StageThings.Wings(c, s, 66, 46, 34, 12, -8);
        DarkLamps(c, s);

        // The light that the talker stands in.
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 26))
        using (var light = Tint.Down(40, 850, new SKColor(255, 180, 90).Alpha(.24f), new SKColor(255, 190, 110).Alpha(.05f)))
        using (var beam = new SKPaint { BlendMode = SKBlendMode.Plus, MaskFilter = blur, Shader = light })
        using (var cone = Flat(new(170, -30), new(210, -30), new(440, 860), new(-20, 860))) c.DrawPath(cone, beam);

        Footlights(c, front);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
        return easel;
    }

    /// <summary>Lamps that somebody has put out. One hangs crooked, as always.</summary>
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
        GoldenEdge(c, front, 3);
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
}
