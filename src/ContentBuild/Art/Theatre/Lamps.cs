using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Where a scene's light stands and what shape it has: sun, moon or lamp, always a disc of paper lit from behind.</summary>
public static class Lamps
{
    private sealed record Shape(float X, float Y, float Size, Action<Stage> Draw);

    private static readonly Dictionary<string, Shape> Shapes = new()
    {
        ["low"] = new(.36f, .44f, 118, Disc),
        ["high"] = new(.66f, .25f, 84, Disc),
        ["big"] = new(.5f, .36f, 176, Disc),
        ["ring"] = new(.5f, .34f, 140, Rings),
        ["crescent"] = new(.34f, .26f, 100, Crescent),
        ["twin"] = new(.36f, .27f, 92, s => { Disc(s); Sun(s, s.Width * .72f, s.Height * .40f, s.LightSize * .55f); }),
        ["lantern"] = new(.5f, .33f, 150, Lantern),
        ["window"] = new(.5f, .36f, 170, Window),
        ["star"] = new(.6f, .28f, 110, Star),
        ["none"] = new(.3f, .02f, 90, _ => { }),
    };

    public static IEnumerable<string> Names => Shapes.Keys;

    /// <summary>Sky, rays and the lamp itself.</summary>
    public static void Draw(Stage s, string name)
    {
        var shape = Shapes[name];
        (s.Light, s.LightSize) = (new(s.Width * (shape.X + s.Dice.Swing(.05f)), s.Height * (shape.Y + s.Dice.Swing(.02f))), shape.Size);
        using (var sky = new SKPaint { Shader = Tint.Down(0, s.Height * .82f, s.Fold.Sky) }) s.Canvas.DrawRect(0, 0, s.Width, s.Height, sky);
        Rays(s);
        Lights.Glow(s.Canvas, s.Light.X, s.Light.Y, s.LightSize * 3.4f, s.Fold.Glow.Alpha(.62f), SKBlendMode.Plus);
        shape.Draw(s);
    }

    /// <summary>Folds in the sky, all running to the light.</summary>
    private static void Rays(Stage s)
    {
        var (reach, turn) = (s.Width + s.Height, s.Dice.Next());
        for (var i = 0; i < 22; i++)
        {
            var (a, b) = ((i + turn) * MathF.Tau / 22, (i + turn + .5f) * MathF.Tau / 22);
            Art.Paper.Ray(s.Canvas, s.Fold.Glow.Alpha(.055f), s.Light.X, s.Light.Y, reach, a, b);
        }
    }

    private static SKColor Paper(Stage s) => s.Fold.Glow.Mix(SKColors.White, .3f);

    private static void Disc(Stage s) => Sun(s, s.Light.X, s.Light.Y, s.LightSize);

    private static void Sun(Stage s, float x, float y, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, radius);
        Cut(s, builder);
        Lights.Glow(s.Canvas, x, y, radius, SKColors.White.Alpha(.28f));
    }

    private static void Rings(Stage s)
    {
        for (var i = 3; i > 0; i--) s.Disc(Paper(s).Alpha(.16f), s.Light.X, s.Light.Y, s.LightSize * (.4f + i * .24f));
        Sun(s, s.Light.X, s.Light.Y, s.LightSize * .46f);
    }

    private static void Crescent(Stage s)
    {
        using var whole = new SKPathBuilder();
        whole.AddCircle(s.Light.X, s.Light.Y, s.LightSize);
        using var bite = new SKPathBuilder();
        bite.AddCircle(s.Light.X + s.LightSize * .46f, s.Light.Y - s.LightSize * .18f, s.LightSize * .82f);
        using var a = whole.Detach();
        using var b = bite.Detach();
        using var moon = a.Op(b, SKPathOp.Difference);
        Art.Paper.Sheet(s.Canvas, moon, Paper(s), 9);
    }

    /// <summary>A round paper lantern with ribs, as large as a house.</summary>
    private static void Lantern(Stage s)
    {
        var (x, y, r) = (s.Light.X, s.Light.Y, s.LightSize);
        s.Line(s.Fold.Dark, 5, new(x, -10), new(x, y - r * .9f));
        using var builder = new SKPathBuilder();
        builder.AddOval(new SKRect(x - r, y - r * .84f, x + r, y + r * .84f));
        Cut(s, builder);
        Lights.Glow(s.Canvas, x, y + r * .1f, r, SKColors.White.Alpha(.4f));
        for (var i = -3; i <= 3; i++)
        {
            using var rib = new SKPathBuilder();
            var (ry, half) = (y + i * r * .22f, r * MathF.Sqrt(1 - i * i * .0686f));
            rib.MoveTo(x - half, ry);
            rib.QuadTo(x, ry + 12, x + half, ry);
            using var path = rib.Detach();
            s.Line(s.Fold.Accent.Tone(-.35f).Alpha(.3f), 2.5f, path);
        }

        foreach (var (cy, h) in new[] { (y - r * .92f, r * .16f), (y + r * .78f, r * .14f) })
            s.Polygon(s.Fold.Near.Tone(-.1f), x - r * .34f, cy, x + r * .34f, cy, x + r * .28f, cy + h, x - r * .28f, cy + h);
    }

    /// <summary>A tall window with a round arch.</summary>
    private static void Window(Stage s)
    {
        var (x, y, r) = (s.Light.X, s.Light.Y, s.LightSize);
        using var builder = new SKPathBuilder();
        builder.MoveTo(x - r * .8f, y + r * 1.5f);
        builder.LineTo(x - r * .8f, y - r * .3f);
        builder.ArcTo(new SKRect(x - r * .8f, y - r * 1.1f, x + r * .8f, y + r * .5f), 180, 180, false);
        builder.LineTo(x + r * .8f, y + r * 1.5f);
        builder.Close();
        Cut(s, builder);
        Lights.Glow(s.Canvas, x, y, r * .9f, SKColors.White.Alpha(.35f));
        var bar = s.Fold.Near.Tone(-.05f);
        s.Line(bar, 9, new(x, y - r * 1.1f), new(x, y + r * 1.5f));
        for (var i = 0; i < 3; i++) s.Line(bar, 7, new(x - r * .8f, y - r * .3f + i * r * .6f), new(x + r * .8f, y - r * .3f + i * r * .6f));
    }

    private static void Star(Stage s)
    {
        for (var i = 0; i < 8; i++)
        {
            var (a, r) = (i * MathF.Tau / 8 - .2f, s.LightSize * (i % 2 == 0 ? 1.15f : .7f));
            SKPoint At(float angle, float radius) => new(s.Light.X + radius * MathF.Cos(angle), s.Light.Y + radius * MathF.Sin(angle));
            var (tip, left, right) = (At(a, r), At(a - .39f, s.LightSize * .34f), At(a + .39f, s.LightSize * .34f));
            s.Polygon(Paper(s).Tone(.2f), s.Light.X, s.Light.Y, left.X, left.Y, tip.X, tip.Y);
            s.Polygon(Paper(s).Tone(-.14f), s.Light.X, s.Light.Y, right.X, right.Y, tip.X, tip.Y);
        }
    }

    private static void Cut(Stage s, SKPathBuilder builder)
    {
        using var path = builder.Detach();
        Art.Paper.Sheet(s.Canvas, path, Paper(s), 10);
    }
}
