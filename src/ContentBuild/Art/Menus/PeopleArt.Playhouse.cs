using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>The fight tab's theatre.</summary>
public static partial class PeopleArt
{
    private static void Mirrored(SKCanvas c, Action draw)
    {
        draw();
        c.Save();
        c.Translate(Width, 0);
        c.Scale(-1, 1);
        draw();
        c.Restore();
    }

    public static void Playhouse(SKCanvas c, ArtBook book)
    {
        var scene = book.Scenes["eveningtown"];
        var s = scene.Open(c, Width, Height, "playhouse");
        c.Clear(Night);
        c.Save();
        c.ClipRect(new(0, 0, 640, 640));
        Town(c, scene, "playhouse", 320, 352, 1.3f);
        Lights.Glow(c, 320, 352, 330, new SKColor(255, 190, 100).Alpha(.55f), SKBlendMode.Plus);
        c.Restore();

        // Boards that run to the light.
        using (var floor = Flat(new(-20, 660), new(-20, 600), new(60, 566), new(580, 566), new(660, 600), new(660, 660)))
            Paper.Sheet(c, floor, new(150, 66, 72), 10);
        for (var i = -7; i <= 7; i++) s.Line(Tint.Dark.Alpha(.38f), 1.6f, new(320 + i * 38, 567), new(320 + i * 58, 646));
        c.Save();
        c.Translate(0, 606);
        c.Scale(1, .16f);
        Lights.Glow(c, 320, 0, 270, new SKColor(255, 214, 130).Alpha(.85f), SKBlendMode.Plus);
        c.Restore();

        Mirrored(c, () => Curtain(c));
        Swags(c);

        // The front of the stage, its lamps, and the audience.
        Box(c, -10, 640, 650, 1160, new(62, 26, 78), 10);
        using (var edge = new SKPaint { Shader = Tint.Right(0, 640, Gold.Tone(-.35f), Light, Gold.Tone(-.35f)) }) c.DrawRect(0, 638, 640, 5, edge);
        for (var i = 0; i < 6; i++)
        {
            var x = 70 + i * 100f;
            Lights.Glow(c, x, 626, 66, new SKColor(255, 208, 120).Alpha(.75f), SKBlendMode.Plus);
            Paper.Polygon(c, new(255, 236, 170), x - 15, 640, x - 11, 627, x, 622, x, 640);
            Paper.Polygon(c, new(240, 160, 70), x + 15, 640, x + 11, 627, x, 622, x, 640);
        }

        Audience(c, book);
        using (var shade = new SKPaint { Shader = Tint.Down(650, 1000, Night.Alpha(0), Night.Alpha(.9f)) }) c.DrawRect(0, 650, 640, 490, shade);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
    }

    /// <summary>The first row of the audience, from behind.</summary>
    private static void Audience(SKCanvas c, ArtBook book)
    {
        string[] row = ["hare", "cat", "bear", "owl", "fox", "mouse", "hare", "cat"];
        using var dark = SKColorFilter.CreateBlendMode(new(58, 22, 74), SKBlendMode.SrcIn);
        using var rim = SKColorFilter.CreateBlendMode(new(255, 206, 128, 235), SKBlendMode.SrcIn);
        using var black = new SKPaint { ColorFilter = dark };
        using var light = new SKPaint { ColorFilter = rim };
        for (var i = 0; i < row.Length; i++)
        {
            var figure = book.Figures[row[i]];
            using var easel = new Easel(320, 320);
            easel.Canvas.Translate(160 - figure.Head.X * 104, 150 - figure.Head.Y * 104);
            easel.Canvas.Scale(104);
            figure.Paint(easel.Canvas, figure.Home, true);
            using var picture = easel.Picture();
            var place = SKRect.Create(-22 + i * 78, 588 + (i % 3) * 6, 124, 124);
            var smooth = new SKSamplingOptions(SKCubicResampler.Mitchell);
            c.DrawImage(picture, SKRect.Create(place.Left, place.Top - 2.4f, 124, 124), smooth, light);
            c.DrawImage(picture, place, smooth, black);
        }
    }

    /// <summary>Red cloth, drawn aside and held by a gold band.</summary>
    private static void Curtain(SKCanvas c)
    {
        for (var i = 3; i >= 0; i--)
        {
            var (reach, waist) = (64 + i * 36f, 20 + i * 13f);
            using var pleat = Make(b =>
            {
                b.MoveTo(-20, 20);
                b.LineTo(reach, 20);
                b.CubicTo(reach + 4, 210, waist + 34, 330, waist, 432);
                b.CubicTo(waist + 10, 500, waist + 30, 570, waist + 26, 646);
                b.LineTo(-20, 646);
                b.Close();
            });
            Paper.Sheet(c, pleat, Wine.Tone(-.2f + i * .1f), 8);
        }

        Paper.Polygon(c, Gold.Tone(-.25f), -10, 420, 30, 430, 64, 421, 62, 436, 30, 446, -10, 436);
        Paper.Polygon(c, Gold.Tone(.1f), -10, 420, 30, 430, 64, 421, 64, 426, 30, 435, -10, 425);
        Paper.Polygon(c, Gold.Tone(.05f), 46, 437, 55, 448, 51, 486, 46, 490);
        Paper.Polygon(c, Gold.Tone(-.3f), 46, 437, 37, 448, 41, 486, 46, 490);
    }

    private static void Swags(SKCanvas c)
    {
        foreach (var (drop, shift, tone) in new[] { (142f, 64f, -.16f), (122f, 0f, .04f) })
            for (var i = -1; i < 6; i++)
            {
                var x = i * 128 + shift;
                using var swag = Make(b =>
                {
                    b.MoveTo(x, 20);
                    b.LineTo(x, drop - 26);
                    b.QuadTo(x + 64, drop + 30, x + 128, drop - 26);
                    b.LineTo(x + 128, 20);
                    b.Close();
                });
                Paper.Sheet(c, swag, Wine.Tone(tone), 7);
                using var hem = Make(b =>
                {
                    b.MoveTo(x, drop - 26);
                    b.QuadTo(x + 64, drop + 30, x + 128, drop - 26);
                });
                using var gold = new Pen(3, Gold.Tone(tone));
                c.DrawPath(hem, gold);
            }
    }
}
