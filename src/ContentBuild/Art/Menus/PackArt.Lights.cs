using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What an opening shows: a beam from above, a trail behind the finger, the light of a card that wakes.</summary>
public static partial class PackArt
{
    /// <summary>A lit edge, so that a back stands out from the dark.</summary>
    private static void Rim(SKCanvas c)
    {
        using var card = Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(2.5f, 2.5f, 373, 488), 21)));
        Soft(c, card, new SKColor(255, 206, 130).Alpha(.9f), 0, SKBlendMode.SrcOver, 4);
    }

    public static IEnumerable<Drawing> Lamps(Workshop w) =>
    [
        Wax("seal", w, Looks[0]),
        Sheet("band", 500, 84, Band),
        Sheet("mouth", 440, 500, c =>
        {
            using var mouth = Flat([.. Enumerable.Range(0, 6).Select(i => new SKPoint(220 + At(i, 218).X, 244 + At(i, 218).Y))]);
            Fill(c, mouth, SKShader.CreateRadialGradient(
                new(220, 244), 222, [new(255, 252, 236), new(255, 236, 172), new(255, 186, 84), new(196, 84, 58)], [0, .4f, .76f, 1], SKShaderTileMode.Clamp));
            Soft(c, mouth, new(255, 244, 206), 0, SKBlendMode.SrcOver, 4);
        }),
        Sheet("night", 160, 284, c =>
        {
            c.Scale(1, 284 / 160f);
            SKColor[] darker = [Tint.Dark.Alpha(0), Tint.Dark.Alpha(.10f), Tint.Dark.Alpha(.62f), Tint.Dark.Alpha(.94f)];
            using var dark = SKShader.CreateRadialGradient(new(80, 76), 112, darker, [.40f, .52f, .78f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = dark };
            c.DrawRect(0, 0, 160, 160, paint);
        }),
        Sheet("trail", 440, 90, c =>
        {
            using var path = Make(b =>
            {
                b.MoveTo(10, 56);
                b.QuadTo(230, 4, 424, 40);
                b.QuadTo(436, 46, 424, 54);
                b.QuadTo(230, 26, 10, 56);
                b.Close();
            });
            c.SaveLayer();
            Soft(c, path, new SKColor(255, 180, 80).Alpha(.9f), 9);
            Soft(c, path, new SKColor(255, 244, 206), 2);
            Lights.Fade(c, Tint.Right(0, 440, SKColors.White.Alpha(0), SKColors.White.Alpha(.6f), SKColors.White));
            c.Restore();
        }),
        Sheet("confetti", 640, 760, Confetti),
        Halo("awakeGold", new(255, 188, 62), new(255, 240, 184)),
        Halo("awakeBlue", new(74, 160, 255), new(206, 240, 255)),
        Sheet("beam", 320, 400, c =>
        {
            c.SaveLayer();
            using (var path = Flat(new(118, 0), new(202, 0), new(312, 400), new(8, 400))) Soft(c, path, new SKColor(255, 226, 150).Alpha(.8f), 14);
            Lights.Fade(c, Tint.Down(0, 400, SKColors.White.Alpha(.95f), SKColors.White.Alpha(.45f), SKColors.White.Alpha(0)));
            c.Restore();
        }),
    ];

    /// <summary>The strip that holds a pack together: arrows show which way to pull, holes where it tears.</summary>
    private static void Band(SKCanvas c)
    {
        using var strip = Make(b => b.AddRect(new(10, 10, 490, 68)));
        c.Save();
        c.Translate(0, 6);
        Soft(c, strip, Tint.Dark.Alpha(.65f), 5);
        c.Restore();
        Fill(c, strip, SKShader.CreateLinearGradient(
            new(10, 0), new(490, 0), [new(214, 172, 128), Cream, new(255, 240, 208), Cream, new(206, 160, 120)],
            [0, .12f, .5f, .88f, 1], SKShaderTileMode.Clamp));
        foreach (var y in new[] { 10f, 63 })
        {
            using var hem = Make(b => b.AddRect(new(10, y, 490, y + 5)));
            Fill(c, hem, Tint.Right(10, 490, Gold.Tone(-.3f), Gold.Tone(.35f), Gold, Gold.Tone(.35f), Gold.Tone(-.3f)));
        }

        using var hole = new Brush(new(140, 60, 70));
        for (var x = 20f; x < 484; x += 13) c.DrawRoundRect(x, 37.5f, 7, 3, 1.5f, 1.5f, hole);
        foreach (var x in new[] { 62f, 96, 130, 354, 388, 422 })
        {
            Paper.Polygon(c, new(206, 52, 74), x, 24, x + 9, 24, x + 21, 39, x + 9, 39, x + 9, 39);
            Paper.Polygon(c, new(150, 32, 74), x + 9, 39, x + 21, 39, x + 9, 54, x, 54, x + 12, 39);
            Paper.Polygon(c, new(206, 52, 74), x, 24, x + 9, 24, x + 21, 39, x + 12, 39);
        }
    }

    /// <summary>Folded scraps in the air, large and soft in front, small behind; the middle stays free.</summary>
    private static void Confetti(SKCanvas c)
    {
        var dice = new Dice("confetti");
        SKColor[] colours = [Gold, new(240, 96, 58), new(206, 52, 74), Cream, new(255, 214, 120), new(168, 60, 130)];
        for (var i = 0; i < 74; i++)
        {
            var side = dice.Next();
            var (x, y, size) = (i % 2 == 0 ? side * 112 : 640 - side * 112, dice.Next() * 740 + 10, 4 + MathF.Pow(dice.Next(), 3) * 13);
            var colour = colours[dice.Count(0, colours.Length - 1)];
            c.Save();
            c.Translate(x, y);
            c.RotateDegrees(dice.Next() * 360);
            var (wide, high) = (size, size * dice.Between(.35f, .8f));
            Paper.Polygon(c, colour.Tone(.18f), -wide, 0, -wide * .4f, -high, wide, -high * .5f, wide * .2f, 0);
            Paper.Polygon(c, colour.Tone(-.26f), -wide, 0, wide * .2f, 0, wide * .8f, high * .7f, -wide * .5f, high);
            c.Restore();
        }
    }

    /// <summary>Light behind a card of 188 by 245 that runs out on all sides.</summary>
    private static Drawing Halo(string name, SKColor colour, SKColor heart) => Sheet(name, 320, 377, c =>
    {
        using var card = Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(66, 66, 188, 245), 13)));
        Soft(c, card, colour.Alpha(.55f), 25, SKBlendMode.SrcOver, 30);
        Soft(c, card, colour.Alpha(.95f), 11, SKBlendMode.SrcOver, 16);
        Soft(c, card, heart, 4, SKBlendMode.SrcOver, 11);
        Soft(c, card, SKColors.White, 1, SKBlendMode.SrcOver, 6);
    });
}
