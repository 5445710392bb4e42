using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The small pictures that a moving face is made of; those that are tinted are white.</summary>
public static class PuppetDots
{
    public static readonly string[] Names = ["iris", "drop", "cheek", "soft", "line", "plain"];

    public static IEnumerable<Drawing> All(Fighter f) =>
    [
        Easel.Draw("iris", 80, 100, c => Iris(c, f.Colour('e'))),
        Easel.Draw("drop", 36, 60, c =>
        {
            c.Translate(18, 30);
            c.Scale(300);
            c.Translate(-.41f, .22f);
            Expression.Drop(c);
        }),
        Easel.Draw("cheek", 84, 51, c => Cheek(c, f)),
        Easel.Draw("soft", 48, 48, c => Spot(c)),
        Easel.Draw("line", 8, 24, c => Line(c)),
        Easel.Draw("plain", 8, 8, c => c.Clear(SKColors.White)),
    ];

    private static void Iris(SKCanvas c, SKColor iris)
    {
        c.Translate(40, 50);
        c.Scale(39, 49);
        void Oval(float x, float y, float w, float h, SKPaint paint)
        {
            using (paint) c.DrawOval(x, y, w, h, paint);
        }

        Oval(0, 0, 1, 1, new Brush(iris.Tone(-.65f)));
        Oval(0, 0, .84f, .86f, new Brush { Shader = Tint.Down(-.86f, .86f, iris.Tone(-.55f), iris, iris.Tone(.45f)) });
        Oval(0, 0, .42f, .46f, new Brush(new SKColor(58, 22, 48).Tone(-.5f)));
        Oval(-.34f, -.38f, .27f, .25f, new Brush(SKColors.White));
        Oval(.36f, .42f, .14f, .12f, new Brush(SKColors.White));
    }

    /// <summary>The right cheek; where hair lies on it, nobody sees a blush.</summary>
    private static void Cheek(SKCanvas c, Fighter f)
    {
        c.Scale(300);
        c.Translate(-.155f, -.065f);
        using (var round = Tint.Around(0, 0, 1, SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)))
        using (var spot = new SKPaint { Shader = round.WithLocalMatrix(new(.135f, 0, .295f, 0, .08f, .15f, 0, 0, 1)) }) c.DrawPaint(spot);
        using var away = new SKPaint { BlendMode = SKBlendMode.DstOut };
        c.SaveLayer(away);
        f.PaintBeard(c);
        c.Restore();
    }

    private static void Spot(SKCanvas c)
    {
        using var paint = new SKPaint { Shader = Tint.Around(24, 24, 23, SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)) };
        c.DrawPaint(paint);
    }

    /// <summary>A line that is soft above and below, so that bent strokes have smooth edges.</summary>
    private static void Line(SKCanvas c)
    {
        SKColor[] across = [SKColors.White.WithAlpha(0), SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)];
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 24), across, [.04f, .22f, .78f, .96f], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        c.DrawPaint(paint);
    }
}
