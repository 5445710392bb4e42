using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What missions, letters and the stall are made of: seals, a card for stamps, envelopes, postage stamps, an awning and its shelf.</summary>
public static class PostArt
{
    private static readonly SKColor Cream = new(255, 244, 222), Sand = new(226, 196, 150), Ink = new(168, 44, 82);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        .. Wax.Select(f => Sheet("seal_" + f.Key, 260, 260, c => Seal(c, w, f.Key, f.Value, Light, 1))),
        Sheet("seal_light", 260, 260, c => Seal(c, w, "", new(255, 246, 206), SKColors.White, 1)),
        Sheet("seal_dark", 260, 260, c => Seal(c, w, "", new(74, 44, 104), new(126, 92, 150), .4f)),
        Sheet("sheet", 600, 380, StampSheet),
        Sheet("slot", 96, 96, Slot),
        .. Stamps.Select(i => Sheet("ink_" + i, 112, 112, c => InkStamp(c, w.Book.Icons[i], i))),
        .. ArtFile.Read(w.Content, "art/post.art").Select(i => Icons.Draw(i.Name, i, 192)),
        Sheet("envelope", 592, 112, c => Envelope(c, 592, 112)),
        Sheet("letter", 592, 236, c => Letter(c, 592, 236)),
        .. w.Book.Fighters.Keys.Select(name => Sheet("from_" + name, 88, 100, c => Postage(c, w.Book.Scenes[w.Book.Fighters[name].Home].Fold, () =>
        {
            using var whole = w.Fighters.Whole(w.Book.Fighters[name], "smile");
            using var picture = whole.Picture();
            c.DrawImage(picture, SKRect.Create(150, 138, 340, 386), new SKRect(0, 0, 88, 100), new SKSamplingOptions(SKCubicResampler.Mitchell));
        }))),
        .. Animals.Where(w.Book.Figures.ContainsKey).Select(name => Sheet("from_" + name, 88, 100, c =>
        {
            var figure = w.Book.Figures[name];
            Postage(c, figure.Home, () =>
            {
                c.Translate(44 - figure.Head.X * 44, 54 - figure.Head.Y * 44);
                c.Scale(44);
                figure.Paint(c, figure.Home, true);
            });
        })),
        .. new[] { "ilo", "bram" }.Select(name => Silhouette(w, name)),
        Sheet("awning", 640, 130, Awning),
        Sheet("shelf", 640, 44, Shelf),
        Sheet("tag", 132, 52, Tag),
    ];

    /// <summary>Animals who write letters or keep a stall, beside the fighters.</summary>
    private static readonly string[] Animals = ["postman", "cat", "bear", "otter", "owl", "rooster", "crab"];

    /// <summary>What each fighter stamps with: Pell, Wren, Bram, Ilo, Sable.</summary>
    private static readonly string[] Stamps = ["flame", "mail", "bark", "bell", "star"];

    private static readonly Dictionary<string, SKColor> Wax = new()
    {
        ["lamp"] = new(226, 78, 52),
        ["tide"] = new(30, 134, 190),
        ["bark"] = new(62, 124, 44),
        ["leaves"] = new(142, 112, 204),
    };

    /// <summary>Wax with a soft rim, and six folded flaps pressed into it.</summary>
    private static void Seal(SKCanvas c, Workshop w, string sign, SKColor wax, SKColor rim, float light)
    {
        c.Translate(130, 130);
        SKPath Blob(float r) => Make(b =>
        {
            const int steps = 144;
            for (var i = 0; i < steps; i++)
            {
                var a = i * MathF.Tau / steps;
                var at = r * (1 + .035f * MathF.Sin(a * 6 + .6f) + .018f * MathF.Sin(a * 11 + 2) + .012f * MathF.Sin(a * 17));
                var (x, y) = (at * MathF.Cos(a), at * MathF.Sin(a));
                if (i == 0) b.MoveTo(x, y);
                else b.LineTo(x, y);
            }

            b.Close();
        });
        using var outer = Blob(112);
        Shadow(c, outer, 7, 7, .75f);
        using (var body = new SKPaint { IsAntialias = true, Shader = Tint.Across(new(-112, -112, 112, 112), wax.Tone(.34f), wax, wax.Tone(-.45f)) }) c.DrawPath(outer, body);
        using (var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Shader = Tint.Across(new(-112, -112, 112, 112), wax.Tone(.7f), wax.Tone(.1f).Alpha(.4f), wax.Tone(-.3f)) }) c.DrawPath(outer, edge);

        // The hollow, lit from below left where its wall faces the lamp.
        using (var hollow = new SKPaint { IsAntialias = true, Shader = Tint.Across(new(-90, -90, 90, 90), wax.Tone(-.55f), wax.Tone(-.3f), wax.Tone(.15f)) }) c.DrawCircle(0, 0, 89, hollow);
        using (var ring = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3.5f, Shader = Tint.Down(-86, 86, rim, rim.Tone(-.35f)) }) c.DrawCircle(0, 0, 84, ring);
        float[] tones = [.10f, -.10f, -.26f, -.18f, .06f, .26f];
        for (var i = 0; i < 6; i++)
        {
            var (a, b) = ((i * 60 - 90) * MathF.PI / 180, (i * 60 - 30) * MathF.PI / 180);
            var (ax, ay, bx, by) = (76 * MathF.Cos(a), 76 * MathF.Sin(a), 76 * MathF.Cos(b), 76 * MathF.Sin(b));
            Paper.Polygon(c, wax.Tone(tones[i]), 0, 0, ax, ay, bx, by);
            using var crease = new SKPaint { IsAntialias = true, StrokeWidth = 1.4f, Color = rim.Alpha(.35f) };
            c.DrawLine(0, 0, ax, ay, crease);
            Paper.Polygon(c, wax.Tone(tones[i] * .6f + .12f * light), ax, ay, bx, by, (ax + bx) * .36f, (ay + by) * .36f);
        }

        if (light >= 1) Lights.Glow(c, 0, 0, 84, Light.Alpha(.3f), SKBlendMode.Plus);
        if (sign != "") CardIcons.Sign(c, w.Book.Icons[sign], 4.1f);
        using var shine = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round, Color = SKColors.White.Alpha(.34f * light + .06f) };
        c.DrawArc(new(-100, -100, 100, 100), 196, 52, false, shine);
        c.DrawArc(new(-100, -100, 100, 100), 256, 6, false, shine);
    }

    /// <summary>Thick paper with a perforated edge and a printed line, folded once in the middle.</summary>
    private static void StampSheet(SKCanvas c)
    {
        using var body = Perforated(new(12, 10, 588, 362), 9, 24);
        Shadow(c, body, 9, 9, .7f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(10, 362, new(255, 250, 236), Cream, new(244, 222, 184)) }) c.DrawPath(body, fill);
        c.Save();
        c.ClipPath(body, antialias: true);
        using (var crease = new SKPaint { Shader = Tint.Down(180, 206, Sand.Alpha(0), Sand.Alpha(.5f), SKColors.White.Alpha(.55f), SKColors.White.Alpha(0)) }) c.DrawRect(0, 180, 600, 26, crease);
        c.Restore();
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = new SKColor(206, 140, 96).Alpha(.8f) };
        c.DrawRoundRect(28, 26, 544, 320, 14, 14, line);
    }

    private static SKPath Perforated(SKRect box, float hole, float step)
    {
        using var whole = Make(b => b.AddRect(box));
        using var holes = Make(b =>
        {
            int across = (int)MathF.Round(box.Width / step), down = (int)MathF.Round(box.Height / step);
            for (var i = 0; i <= across; i++)
                foreach (var y in new[] { box.Top, box.Bottom }) b.AddCircle(box.Left + i * box.Width / across, y, hole * .62f);
            for (var i = 0; i <= down; i++)
                foreach (var x in new[] { box.Left, box.Right }) b.AddCircle(x, box.Top + i * box.Height / down, hole * .62f);
        });
        return whole.Op(holes, SKPathOp.Difference);
    }

    /// <summary>Where a stamp belongs.</summary>
    private static void Slot(SKCanvas c)
    {
        using (var well = new SKPaint { IsAntialias = true, Shader = Tint.Down(4, 92, new(232, 202, 158), new(246, 226, 190)) }) c.DrawCircle(48, 48, 43, well);
        using var dashes = SKPathEffect.CreateDash([7, 5.2f], 0);
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.4f, PathEffect = dashes, Color = new(190, 128, 92) };
        c.DrawCircle(48, 48, 43, line);
    }

    /// <summary>A rubber stamp's print: two rings and a sign, thinner where the hand was light.</summary>
    private static void InkStamp(SKCanvas c, Block icon, string name)
    {
        var dice = new Dice("ink " + name);
        c.SaveLayer();
        foreach (var (r, width) in new[] { (50f, 5f), (42, 2) })
        {
            using var ring = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = Ink };
            c.DrawCircle(56, 56, r, ring);
        }

        using (var tint = SKColorFilter.CreateBlendMode(Ink, SKBlendMode.SrcIn))
        using (var paint = new SKPaint { ColorFilter = tint })
        {
            c.SaveLayer(paint);
            c.Translate(56 - 30, 56 - 30);
            c.Scale(2.5f);
            foreach (var f in Facet.ReadAll(icon))
            {
                using var print = new SKPaint { IsAntialias = true, Color = SKColors.White, Style = f.Stroke > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill, StrokeWidth = f.Stroke };
                using var gap = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Clear, Style = SKPaintStyle.Stroke, StrokeWidth = f.Stroke + 1.3f, StrokeJoin = SKStrokeJoin.Round };
                c.DrawPath(f.Path, gap);
                c.DrawPath(f.Path, print);
            }

            c.Restore();
        }

        using (var wear = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut, Color = SKColors.White.Alpha(.75f) })
            for (var i = 0; i < 60; i++) c.DrawCircle(dice.Between(4, 108), dice.Between(4, 108), dice.Between(.4f, 1.7f), wear);
        c.Restore();
    }

    /// <summary>The back of a letter: four flaps meet, the upper one lies on top.</summary>
    private static void Envelope(SKCanvas c, float width, float height)
    {
        var box = new SKRect(6, 4, width - 6, height - 12);
        using var body = Make(b => b.AddRoundRect(box, 10, 10));
        Shadow(c, body, 6, 5, .65f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(box.Top, box.Bottom, new(255, 249, 234), new(244, 224, 190)) }) c.DrawPath(body, fill);
        c.Save();
        c.ClipPath(body, antialias: true);
        Paper.Polygon(c, new SKColor(236, 210, 170).Alpha(.35f), box.Left, box.Bottom, box.MidX, box.Top + 46, box.Right, box.Bottom);
        Paper.Polygon(c, SKColors.White.Alpha(.5f), box.Left, box.Top, box.MidX, box.Top + 58, box.Right, box.Top);
        using (var crease = new SKPaint { IsAntialias = true, StrokeWidth = 1.6f, Color = new SKColor(206, 166, 122).Alpha(.38f) })
        {
            c.DrawLine(box.Left, box.Top, box.MidX, box.Top + 58, crease);
            c.DrawLine(box.Right, box.Top, box.MidX, box.Top + 58, crease);
        }

        Stripes(c, box.Left, box.Bottom - 7, box.Width, 7);
        c.Restore();
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, Shader = Tint.Down(box.Top, box.Bottom, SKColors.White, Sand) };
        c.DrawPath(body, edge);
    }

    private static void Stripes(SKCanvas c, float x, float y, float width, float height)
    {
        for (var i = 0; i * 30 < width + 30; i++)
            Paper.Polygon(c, i % 2 == 0 ? new SKColor(222, 84, 74) : new SKColor(92, 74, 160), x + i * 30, y + height, x + i * 30 + 8, y, x + i * 30 + 24, y, x + i * 30 + 16, y + height);
    }

    /// <summary>An opened one: the flap stands up, the sheet has come out of it.</summary>
    private static void Letter(SKCanvas c, float width, float height)
    {
        Lights.Glow(c, width / 2, height / 2, width / 2, new SKColor(255, 205, 120).Alpha(.5f));
        var pocket = new SKRect(6, height - 96, width - 6, height - 14);
        using (var back = Make(b => b.AddRoundRect(new SKRect(pocket.Left, pocket.Top - 22, pocket.Right, pocket.Bottom), 10, 10)))
        {
            Shadow(c, back, 7, 7, .7f);
            using var inside = new SKPaint { IsAntialias = true, Shader = Tint.Down(pocket.Top - 20, pocket.Bottom, new(150, 70, 96), new(96, 42, 84)) };
            c.DrawPath(back, inside);
        }

        using (var sheet = Make(b => b.AddRoundRect(new SKRect(22, 8, width - 22, height - 30), 8, 8)))
        {
            Shadow(c, sheet, 3, 5, .45f);
            using var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(8, height - 30, new(255, 253, 244), new(255, 243, 218)) };
            c.DrawPath(sheet, fill);
        }

        using (var crease = new SKPaint { Shader = Tint.Down(84, 100, Sand.Alpha(0), Sand.Alpha(.4f), SKColors.White.Alpha(.5f), SKColors.White.Alpha(0)) }) c.DrawRect(22, 84, width - 44, 16, crease);
        using var front = Make(b =>
        {
            b.MoveTo(pocket.Left, pocket.Top - 14);
            b.LineTo(width / 2, pocket.Top + 34);
            b.LineTo(pocket.Right, pocket.Top - 14);
            b.LineTo(pocket.Right, pocket.Bottom - 10);
            b.QuadTo(pocket.Right, pocket.Bottom, pocket.Right - 10, pocket.Bottom);
            b.LineTo(pocket.Left + 10, pocket.Bottom);
            b.QuadTo(pocket.Left, pocket.Bottom, pocket.Left, pocket.Bottom - 10);
            b.Close();
        });
        Shadow(c, front, -2, 4, .35f);
        using (var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(pocket.Top, pocket.Bottom, new(255, 246, 226), new(240, 216, 178)) }) c.DrawPath(front, fill);
        c.Save();
        c.ClipPath(front, antialias: true);
        Stripes(c, pocket.Left, pocket.Bottom - 8, pocket.Width, 8);
        c.Restore();
        using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, Color = SKColors.White.Alpha(.8f) };
        c.DrawPath(front, edge);
    }

    /// <summary>A postage stamp with who sends the letter.</summary>
    private static void Postage(SKCanvas c, Fold fold, Action draw)
    {
        using var paper = Perforated(new(4, 3, 84, 95), 5.4f, 10);
        Shadow(c, paper, 2, 2.4f, .5f);
        using (var fill = new SKPaint { IsAntialias = true, Color = new(255, 252, 242) }) c.DrawPath(paper, fill);
        c.Save();
        c.ClipRect(new(11, 10, 77, 88), antialias: true);
        using (var sky = new SKPaint { Shader = Tint.Down(10, 88, fold.Sky) }) c.DrawRect(0, 0, 88, 100, sky);
        Lights.Glow(c, 44, 46, 46, fold.Glow.Alpha(.85f), SKBlendMode.Plus);
        draw();
        c.Restore();
    }

    /// <summary>Who isn't there yet: cut from dark paper, the light behind catches the edge.</summary>
    private static Drawing Silhouette(Workshop w, string name)
    {
        using var whole = w.Fighters.Whole(w.Book.Fighters[name], "normal");
        using var cut = whole.Picture();
        return Easel.Draw("shadow_" + name, FighterPainter.Width, FighterPainter.Height, c =>
        {
            var smooth = new SKSamplingOptions(SKFilterMode.Linear);
            using (var bright = SKColorFilter.CreateBlendMode(new(255, 226, 150), SKBlendMode.SrcIn))
            using (var edge = new SKPaint { ColorFilter = bright })
                foreach (var (x, y) in new[] { (-2.6f, -1f), (2.6f, -1), (0, -3), (-1.8f, -2.4f), (1.8f, -2.4f) }) c.DrawImage(cut, x, y, smooth, edge);
            c.SaveLayer();
            c.DrawImage(cut, 0, 0, smooth);
            using (var dark = new SKPaint { BlendMode = SKBlendMode.SrcIn, Shader = Tint.Down(60, 900, new(80, 32, 62), new(52, 20, 58), new(32, 13, 48)) }) c.DrawPaint(dark);
            c.Restore();
            // The folds of the paper are still there.
            using var faint = new SKPaint { Color = SKColors.White.Alpha(.07f) };
            c.DrawImage(cut, 0, 0, smooth, faint);
        }) with
        { Density = 1 };
    }

    /// <summary>Striped cloth over a stall, lamplight below it.</summary>
    private static void Awning(SKCanvas c)
    {
        const int strips = 8;
        const float wide = 640f / strips;
        using (var whole = Make(b => b.AddRect(new(-10, -10, 650, 96)))) Shadow(c, whole, 14, 10, .7f);
        for (var i = 0; i < strips; i++)
        {
            var colour = i % 2 == 0 ? new SKColor(214, 72, 72) : new SKColor(255, 240, 212);
            using var strip = Make(b =>
            {
                b.MoveTo(i * wide, -10);
                b.LineTo(i * wide, 88);
                b.CubicTo(i * wide + 6, 120, (i + 1) * wide - 6, 120, (i + 1) * wide, 88);
                b.LineTo((i + 1) * wide, -10);
                b.Close();
            });
            using var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(0, 112, colour.Tone(-.32f), colour.Tone(-.04f), colour.Tone(.06f), colour.Tone(-.2f)) };
            c.DrawPath(strip, fill);
            using var fold = new SKPaint { Shader = SKShader.CreateLinearGradient(new(i * wide, 0), new((i + 1) * wide, 0), [Tint.Dark.Alpha(.26f), SKColors.White.Alpha(.10f), Tint.Dark.Alpha(.10f)], SKShaderTileMode.Clamp) };
            c.Save();
            c.ClipPath(strip, antialias: true);
            c.DrawRect(i * wide, -10, wide, 140, fold);
            using (var thread = new SKPaint { Color = Gold.Alpha(.8f) }) c.DrawRect(i * wide, 78, wide, 2, thread);
            c.Restore();
            using var edge = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = Gold.Alpha(.75f) };
            using var hem = Make(b =>
            {
                b.MoveTo(i * wide, 88);
                b.CubicTo(i * wide + 6, 120, (i + 1) * wide - 6, 120, (i + 1) * wide, 88);
            });
            c.DrawPath(hem, edge);
        }
    }

    private static void Shelf(SKCanvas c)
    {
        using (var plank = Make(b => b.AddRect(new(-10, 4, 650, 26)))) Shadow(c, plank, 10, 8, .8f);
        using (var top = new SKPaint { Shader = Tint.Down(2, 12, new(244, 170, 104), new(206, 116, 84)) }) c.DrawRect(0, 2, 640, 10, top);
        using (var front = new SKPaint { Shader = Tint.Down(12, 28, new(150, 70, 76), new(104, 44, 72)) }) c.DrawRect(0, 12, 640, 16, front);
        using var edge = new SKPaint { Color = Light.Alpha(.8f) };
        c.DrawRect(0, 2, 640, 1.6f, edge);
    }

    /// <summary>A price on a piece of paper with a hole for its string.</summary>
    private static void Tag(SKCanvas c)
    {
        using var outline = Make(b => b.AddPoly([new(18, 4), new(126, 4), new(126, 44), new(18, 44), new(5, 32), new(5, 16)]));
        using var hole = Make(b => b.AddCircle(17, 24, 4));
        using var tag = outline.Op(hole, SKPathOp.Difference);
        Shadow(c, tag, 3, 3, .6f);
        using var fill = new SKPaint { IsAntialias = true, Shader = Tint.Down(4, 44, new(255, 250, 236), new(240, 214, 172)) };
        c.DrawPath(tag, fill);
    }
}
