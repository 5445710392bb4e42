using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Six flaps that meet under the seal, or lie around it as a star. Light shines through what is cut into them.</summary>
public static partial class PackArt
{
    private static void Sealed(SKCanvas c, Workshop w, Look look, float x, float y)
    {
        Folded(c, look, x, y);
        c.Save();
        c.Translate(x, y);
        Seal(c, 96, look, w);
        c.Restore();
    }

    /// <summary>The seal alone, as it lies on the band of a pack that is being opened.</summary>
    private static Drawing Wax(string name, Workshop w, Look look) => Sheet(name, 250, 250, c =>
    {
        c.Translate(125, 122);
        Seal(c, 104, look, w);
    });

    private static void Folded(SKCanvas c, Look look, float x, float y)
    {
        const float R = 222;
        c.Save();
        c.Translate(x, y);
        using var whole = Flat([.. Enumerable.Range(0, 6).Select(i => At(i, R))]);
        c.Save();
        c.Translate(0, 12);
        Soft(c, whole, Tint.Dark.Alpha(.75f), 9);
        c.Restore();

        for (var i = 0; i < 6; i++)
        {
            var colour = (i % 2 == 0 ? look.Paper : look.Other).Tone(Day[i] * .7f);
            var (a, b) = (At(i, R), At(i + 1, R));
            var middle = Mix(a, b, .5f);
            foreach (var (from, to, tone) in new[] { (a, middle, .07f), (middle, b, -.09f) })
            {
                using var half = Flat(default, from, to);
                Fill(c, half, SKShader.CreateRadialGradient(
                    default, R, [colour.Tone(tone + .30f), colour.Tone(tone + .04f), colour.Tone(tone - .16f)], [.1f, .5f, 1], SKShaderTileMode.Clamp));
            }

            // A gold edge, and a fine thread inside it.
            using (var band = Flat(At(i, R - 1), At(i + 1, R - 1), At(i + 1, R - 15), At(i, R - 15)))
                Fill(c, band, SKShader.CreateLinearGradient(
                    a, b, [Gold.Tone(Day[i] + .30f), Gold.Tone(Day[i] - .02f), Gold.Tone(Day[i] + .16f)], SKShaderTileMode.Clamp));
            using (var thread = Flat(At(i, R - 22), At(i + 1, R - 22))) Soft(c, thread, new SKColor(255, 226, 150).Alpha(.65f), 0, SKBlendMode.SrcOver, 1.6f);
        }

        for (var i = 0; i < 6; i++)
        {
            c.Save();
            c.RotateDegrees(60 * i + 30);
            Cuts(c, look);
            c.Restore();
        }

        // Each flap's tongue lies over the next one.
        for (var i = 0; i < 6; i++)
        {
            c.Save();
            c.RotateDegrees(60 * i);
            var colour = (i % 2 == 0 ? look.Other : look.Paper).Tone(Day[(i + 5) % 6] * .7f + .12f);
            using var tongue = Make(b =>
            {
                b.MoveTo(0, -R + 16);
                b.QuadTo(20, -R * .52f, 22, -R * .34f);
                b.QuadTo(18, -R * .16f, 0, 0);
                b.Close();
            });
            c.Save();
            c.Translate(3, 3);
            Soft(c, tongue, Tint.Dark.Alpha(.55f), 5);
            c.Restore();
            Fill(c, tongue, Tint.Right(0, 22, colour.Tone(.12f), colour.Tone(-.08f)));
            Soft(c, tongue, new SKColor(255, 232, 176).Alpha(.85f), 0, SKBlendMode.SrcOver, 1.5f);
            c.Restore();
        }

        c.Save();
        c.ClipPath(whole, antialias: true);
        Lights.Glow(c, 0, 0, 150, look.Light.Alpha(.55f), SKBlendMode.Plus);
        c.Restore();
        using (var rim = Flat([.. Enumerable.Range(0, 6).Select(i => At(i, R))]))
            Soft(c, rim, new SKColor(255, 240, 200).Alpha(.9f), 0, SKBlendMode.SrcOver, 1.8f);
        c.Restore();
    }

    private static void Cuts(SKCanvas c, Look look)
    {
        using var cuts = SKPath.ParseSvgPathData(look.Cut);
        Soft(c, cuts, look.Light.Alpha(.75f), 9, SKBlendMode.Plus);
        Soft(c, cuts, Tint.Dark.Alpha(.5f), 0, SKBlendMode.SrcOver, 2.5f);
        Fill(c, cuts, Tint.Down(-170, -96, look.Light, new SKColor(255, 252, 236), look.Light));
    }

    /// <summary>Wax, and in it figures of the Fold, or a star of six folded points.</summary>
    private static void Seal(SKCanvas c, float r, Look look, Workshop w)
    {
        var wax = Gold;
        var dice = new Dice("wax");
        const int lobes = 13;
        var reach = Enumerable.Range(0, lobes * 2).Select(i => r * (i % 2 == 0 ? dice.Between(1.01f, 1.09f) : dice.Between(.93f, .97f))).ToArray();
        SKPoint On(int i) => At(i * 6f / (lobes * 2), reach[i % (lobes * 2)]);
        using var blob = Make(b =>
        {
            b.MoveTo(Mix(On(0), On(1), .5f));
            for (var i = 1; i <= lobes * 2; i++) b.QuadTo(On(i), Mix(On(i), On(i + 1), .5f));
            b.Close();
        });
        c.Save();
        c.Translate(0, r * .12f);
        Soft(c, blob, Tint.Dark.Alpha(.8f), r * .12f);
        c.Restore();
        Fill(c, blob, SKShader.CreateLinearGradient(
            new(-r * .6f, -r), new(r * .6f, r), [wax.Tone(.55f), wax, wax.Tone(-.36f)], [0, .45f, 1], SKShaderTileMode.Clamp));
        Soft(c, blob, wax.Tone(.75f).Alpha(.9f), 0, SKBlendMode.SrcOver, r * .03f);

        using var dish = Make(b => b.AddCircle(0, 0, r * .76f));
        Fill(c, dish, SKShader.CreateLinearGradient(
            new(-r * .5f, -r * .7f), new(r * .5f, r * .7f), [wax.Tone(-.40f), wax.Tone(-.12f), wax.Tone(.18f)], SKShaderTileMode.Clamp));
        var box = new SKRect(-r * .5f, -r * .7f, r * .5f, r * .7f);
        using (var edge = new Pen(r * .045f) { Shader = Tint.Across(box, wax.Tone(-.65f), wax.Tone(.8f)) }) c.DrawPath(dish, edge);
        if (look.Faces.Length > 0) Faces(c, r * .74f, [.. look.Faces.Select(name => w.Book.Figures[name])]);
        else Star(c, r, wax);
        using var shine = Make(b => b.AddArc(SKRect.Create(-r * .87f, -r * .87f, r * 1.74f, r * 1.74f), 196, 74));
        Soft(c, shine, SKColors.White.Alpha(.85f), r * .025f, SKBlendMode.SrcOver, r * .07f);
    }

    private static void Star(SKCanvas c, float r, SKColor wax)
    {
        for (var i = 0; i < 6; i++)
        {
            var (tip, left, right) = (At(i, r * .64f), At(i - .5f, r * .30f), At(i + .5f, r * .30f));
            var light = Day[i] * .9f;
            Paper.Polygon(c, Cream.Mix(wax, .25f).Tone(light + .1f), 0, 0, left.X, left.Y, tip.X, tip.Y);
            Paper.Polygon(c, wax.Tone(light - .34f), 0, 0, tip.X, tip.Y, right.X, right.Y);
        }
    }

    /// <summary>Heads against the sky of the one in front; the others look over its shoulders.</summary>
    private static void Faces(SKCanvas c, float r, Figure[] figures)
    {
        const float Widest = 1.8f;
        using var dish = Make(b => b.AddCircle(0, 0, r));
        c.Save();
        c.ClipPath(dish, antialias: true);
        Fill(c, dish, Tint.Down(-r, r, figures[0].Home.Sky));
        Lights.Glow(c, 0, -r * .2f, r * 1.1f, figures[0].Home.Glow.Alpha(.8f), SKBlendMode.Plus);
        for (var i = figures.Length - 1; i >= 0; i--)
        {
            var (figure, size) = (figures[i], r * (figures.Length == 1 ? MathF.Min(1.02f, Widest / figures[i].Box.Width) : i == 0 ? .78f : .62f));
            c.Save();
            if (i > 0) c.Translate(r * (i == 1 ? -.5f : .5f), -r * .3f);
            else if (figures.Length > 1) c.Translate(0, r * .26f);
            c.Translate(-figure.Head.X * size, -(figure.Head.Y + .06f) * size);
            c.Scale(size);
            figure.Paint(c, figure.Home, true);
            c.Restore();
        }

        c.Restore();
    }

    private static void Open(SKCanvas c, Look look, float x, float y)
    {
        const float R = 152;
        c.Save();
        c.Translate(x, y);
        for (var i = 0; i < 6; i++)
        {
            var (a, b) = (At(i, R), At(i + 1, R));
            var tip = new SKPoint((a.X + b.X) * .98f, (a.Y + b.Y) * .98f);
            using var flap = Flat(a, tip, b);
            c.Save();
            c.Translate(0, 10);
            Soft(c, flap, Tint.Dark.Alpha(.7f), 8);
            c.Restore();
            var (middle, colour, day) = (Mix(a, b, .5f), (i % 2 == 0 ? look.Paper : look.Other).Tone(.05f), Day[i]);
            foreach (var (from, tone) in new[] { (a, .08f), (b, -.10f) })
            {
                using var half = Flat(from, tip, middle);
                SKColor[] shine =
                    [new(255, 240, 190), new SKColor(250, 170, 92).Tone(tone), colour.Tone(tone + day * .4f + .10f), colour.Tone(tone + day * .5f - .06f)];
                Fill(c, half, SKShader.CreateRadialGradient(default, R * 1.74f, shine, [.48f, .56f, .72f, 1], SKShaderTileMode.Clamp));
            }

            Soft(c, flap, Gold.Tone(.2f), 0, SKBlendMode.SrcOver, 4);
            using var thread = Flat(Mix(a, middle, .22f), Mix(tip, middle, .16f), Mix(b, middle, .22f));
            Soft(c, thread, new SKColor(255, 232, 170).Alpha(.7f), 0, SKBlendMode.SrcOver, 1.6f);
        }

        using var mouth = Flat([.. Enumerable.Range(0, 6).Select(i => At(i, R))]);
        Fill(c, mouth, SKShader.CreateRadialGradient(
            default, R, [new(255, 252, 236), new(255, 236, 172), new(255, 186, 84), new(196, 84, 58)], [0, .36f, .72f, 1], SKShaderTileMode.Clamp));
        Soft(c, mouth, new(255, 244, 206), 0, SKBlendMode.SrcOver, 3);
        Soft(c, mouth, new SKColor(255, 214, 120).Alpha(.8f), 12, SKBlendMode.Plus, 8);
        Lights.Glow(c, 0, 0, 250, new SKColor(255, 190, 100).Alpha(.42f), SKBlendMode.Plus);
        c.Restore();
    }
}
