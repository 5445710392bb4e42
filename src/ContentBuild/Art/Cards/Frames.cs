using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Card frames: a strip of paper folded round the picture, in foil by rarity; its corners fold over more the rarer the card.
/// The card's material lays them over the picture.
/// </summary>
public static class Frames
{
    public const int Width = CardPainter.Width, Height = CardPainter.Height;
    /// <summary>How far the glow reaches beyond the card.</summary>
    public const int Glow = 48;
    private const float Radius = 30;

    private sealed record Foil(SKColor Light, SKColor Deep, float Strip, float Corner, int Crests);

    /// <summary>Foils by rarity: paper, copper, silver, gold. 0 is a card without one.</summary>
    private static readonly Foil[] Foils =
    [
        new(new(255, 250, 238), new(214, 190, 158), 13, 34, 0),
        new(new(255, 250, 238), new(214, 190, 158), 13, 34, 0),
        new(new(255, 190, 130), new(158, 72, 40), 15, 56, 0),
        new(new(246, 252, 255), new(116, 136, 176), 17, 76, 1),
        new(new(255, 240, 150), new(206, 128, 22), 19, 96, 2),
    ];

    public static int Count => Foils.Length;

    public static Drawing Draw(int rarity, bool full) => Easel.Draw($"frame000{rarity}{(full ? "a" : "b")}", Width, Height, c =>
    {
        var foil = Foils[rarity];
        var strip = full ? foil.Strip : foil.Strip * .72f;
        Strip(c, foil, strip);
        Corners(c, foil, strip, full ? foil.Corner : foil.Corner * .6f);
        if (full) Ribbon(c, foil);
        for (var i = 0; i < foil.Crests; i++) Crest(c, foil, i, strip);
        Round(c);
    });

    /// <summary>White where a card is, so that its corners are round.</summary>
    public static Drawing Mask() => Easel.Draw("mask", Width, Height, c =>
    {
        using var white = new Brush(SKColors.White);
        c.DrawRoundRect(0, 0, Width, Height, Radius, Radius, white);
    });

    /// <summary>White light round a card; the game tints it.</summary>
    public static Drawing Halo() => Easel.Draw("halo", Width + 2 * Glow, Height + 2 * Glow, c =>
    {
        foreach (var (width, blur, alpha) in new[] { (30f, 17f, .8f), (14f, 6f, .9f), (7f, 1f, 1f) })
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            using var paint = new Pen(width, SKColors.White.Alpha(alpha)) { MaskFilter = soft };
            c.DrawRoundRect(Glow, Glow, Width, Height, Radius, Radius, paint);
        }
    }) with
    { Border = new(Glow + Radius), Margin = new(Glow), Density = 1 };

    /// <summary>Cuts everything drawn so far to the shape of a card.</summary>
    public static void Round(SKCanvas c)
    {
        using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
        c.SaveLayer(keep);
        using var white = new Brush(SKColors.White);
        c.DrawRoundRect(0, 0, Width, Height, Radius, Radius, white);
        c.Restore();
    }

    /// <summary>The strip is folded back and forth: light and deep pieces in turn, a shadow on the picture below.</summary>
    private static void Strip(SKCanvas c, Foil foil, float strip)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        builder.AddRect(new(-20, -20, Width + 20, Height + 20));
        builder.AddRoundRect(new(new(strip, strip, Width - strip, Height - strip), Radius - strip * .7f));
        using var ring = builder.Detach();
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8))
        using (var shadow = new Brush(Tint.Dark.Alpha(.75f)) { MaskFilter = blur })
            c.DrawPath(ring, shadow);

        c.Save();
        c.ClipPath(ring, SKClipOperation.Intersect, true);
        SKColor[] turns = [foil.Light, foil.Deep, foil.Light, foil.Deep, foil.Light];
        using (var shine = SKShader.CreateLinearGradient(new(0, 0), new(Width, Height), turns, [0, .27f, .5f, .76f, 1], SKShaderTileMode.Clamp))
        using (var fill = new SKPaint { Shader = shine }) c.DrawRect(0, 0, Width, Height, fill);
        const int Folds = 9;
        for (var i = 0; i < Folds; i++)
        {
            var (x, y) = (Width * (i + .5f) / Folds, Height * (i + .5f) / Folds);
            var tone = i % 2 == 0 ? foil.Light.Alpha(.38f) : foil.Deep.Tone(-.2f).Alpha(.34f);
            Paper.Polygon(c, tone, x - 28, 0, x + 28, 0, x + 40, strip + 4, x - 16, strip + 4);
            Paper.Polygon(c, tone, x - 40, Height - strip - 4, x + 16, Height - strip - 4, x + 28, Height, x - 28, Height);
            Paper.Polygon(c, tone, 0, y - 36, strip + 4, y - 24, strip + 4, y + 49, 0, y + 37);
            Paper.Polygon(c, tone, Width - strip - 4, y - 49, Width, y - 37, Width, y + 36, Width - strip - 4, y + 24);
        }

        c.Restore();
        using var line = new Pen(2.2f, foil.Deep.Tone(-.45f));
        c.DrawRoundRect(strip, strip, Width - 2 * strip, Height - 2 * strip, Radius - strip * .7f, Radius - strip * .7f, line);
        using var edge = new Pen(3, foil.Light.Tone(.4f));
        c.DrawRoundRect(1.5f, 1.5f, Width - 3, Height - 3, Radius - 1.5f, Radius - 1.5f, edge);
    }

    /// <summary>The lower corners are folded over the picture.</summary>
    private static void Corners(SKCanvas c, Foil foil, float strip, float size)
    {
        foreach (var side in new[] { 1, -1 })
        {
            c.Save();
            c.Translate(side > 0 ? 0 : Width, Height);
            c.Scale(side, -1);
            var s = strip * .5f;
            using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6))
            using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.7f), MaskFilter = blur })
            using (var builder = new SKPathBuilder())
            {
                builder.AddPoly([new(s, s), new(s + size + 6, s), new(s, s + size + 6)]);
                using var path = builder.Detach();
                c.DrawPath(path, shadow);
            }

            Paper.Polygon(c, foil.Deep.Tone(side > 0 ? .05f : -.15f), s, s, s + size, s, s, s + size);
            Paper.Polygon(c, foil.Light.Tone(side > 0 ? .3f : .1f), s + size, s, s, s + size, s + size * .60f, s + size * .60f);
            Paper.Polygon(c, foil.Deep.Mix(foil.Light, side > 0 ? .55f : .3f), s + size, s, s + size * .30f, s + size * .30f, s + size * .60f, s + size * .60f);
            c.Restore();
        }
    }

    /// <summary>Little fans of folded foil: two at the sides, for the rarest one above as well.</summary>
    private static void Crest(SKCanvas c, Foil foil, int which, float strip)
    {
        foreach (var side in which == 0 ? new[] { 0f, 180f } : [90f])
        {
            c.Save();
            c.Translate(side == 0 ? 0 : side == 180 ? Width : Width / 2f, side == 90 ? 0 : Height * .5f);
            c.RotateDegrees(side);
            var (high, wide) = (strip + 15, 54f);
            Paper.Polygon(c, Tint.Dark.Alpha(.4f), 0, -wide - 5, high + 5, 2, 0, wide + 7);
            Paper.Polygon(c, foil.Light.Tone(.2f), 0, -wide, high, 0, 0, 0);
            Paper.Polygon(c, foil.Deep, 0, wide, high, 0, 0, 0);
            Paper.Polygon(c, foil.Deep.Mix(foil.Light, .4f), 0, -wide * .45f, high * .7f, 0, 0, 0);
            Paper.Polygon(c, foil.Light, 0, wide * .45f, high * .7f, 0, 0, 0);
            c.Restore();
        }
    }

    /// <summary>
    /// A dark band for the power, from the left edge, where cards of a full hand still show.
    /// It lies over the folded corner, so that no digit is on anything bright.
    /// </summary>
    private static void Ribbon(SKCanvas c, Foil foil)
    {
        const float Top = Height - 108, Bottom = Height - 28, Left = 8, Fades = 320, Right = 460, Rim = 5;
        c.SaveLayer();
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.8f), MaskFilter = blur })
            c.DrawRect(Left, Top + 4, Right - Left, Bottom - Top, shadow);
        using (var band = new SKPaint { Shader = Tint.Down(Top, Bottom, new(70, 30, 92), new(32, 12, 50)) })
            c.DrawRect(Left, Top, Right - Left, Bottom - Top, band);
        foreach (var y in new[] { Top, Bottom - Rim })
        {
            using var rim = new SKPaint { Shader = Tint.Right(Left, Fades, foil.Light, foil.Deep) };
            c.DrawRect(Left, y, Right - Left, Rim, rim);
        }

        Lights.Fade(c, Tint.Right(Fades, Right, SKColors.White, SKColors.White.Alpha(0)));
        c.Restore();
    }
}
