using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Envelopes, and their senders.</summary>
public static partial class PostArt
{
    /// <summary>The back of a letter: four flaps meet, the upper one lies on top.</summary>
    private static void Envelope(SKCanvas c, float width, float height)
    {
        var box = new SKRect(6, 4, width - 6, height - 12);
        using var body = Make(b => b.AddRoundRect(box, 10, 10));
        Shadow(c, body, 6, 5, .65f);
        using (var fill = new Brush { Shader = Tint.Down(box.Top, box.Bottom, new(255, 249, 234), new(244, 224, 190)) }) c.DrawPath(body, fill);
        c.Save();
        c.ClipPath(body, antialias: true);
        Paper.Polygon(c, new SKColor(236, 210, 170).Alpha(.35f), box.Left, box.Bottom, box.MidX, box.Top + 46, box.Right, box.Bottom);
        Paper.Polygon(c, SKColors.White.Alpha(.5f), box.Left, box.Top, box.MidX, box.Top + 58, box.Right, box.Top);
        using (var crease = new Pen(1.6f, new SKColor(206, 166, 122).Alpha(.38f)))
        {
            c.DrawLine(box.Left, box.Top, box.MidX, box.Top + 58, crease);
            c.DrawLine(box.Right, box.Top, box.MidX, box.Top + 58, crease);
        }

        Stripes(c, box.Left, box.Bottom - 7, box.Width, 7);
        c.Restore();
        using var edge = new Pen(1.6f) { Shader = Tint.Down(box.Top, box.Bottom, SKColors.White, Sand) };
        c.DrawPath(body, edge);
    }

    private static void Stripes(SKCanvas c, float x, float y, float width, float height)
    {
        for (var i = 0; i * 30 < width + 30; i++)
        {
            var left = x + i * 30;
            Paper.Polygon(c, i % 2 == 0 ? new(222, 84, 74) : new(92, 74, 160), left, y + height, left + 8, y, left + 24, y, left + 16, y + height);
        }
    }

    /// <summary>A postage stamp that shows the letter's sender.</summary>
    private static void Postage(SKCanvas c, Fold fold, Action draw)
    {
        using var paper = Perforated(new(4, 3, 84, 95), 5.4f, 10);
        Shadow(c, paper, 2, 2.4f, .5f);
        using (var fill = new Brush(new(255, 252, 242))) c.DrawPath(paper, fill);
        c.Save();
        c.ClipRect(new(11, 10, 77, 88), antialias: true);
        using (var sky = new SKPaint { Shader = Tint.Down(10, 88, fold.Sky) }) c.DrawRect(0, 0, 88, 100, sky);
        Lights.Glow(c, 44, 46, 46, fold.Glow.Alpha(.85f), SKBlendMode.Plus);
        draw();
        c.Restore();
    }

    /// <summary>A fighter who isn't there yet, cut from dark paper: the light behind catches the edge.</summary>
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
            using (var dark = new SKPaint { BlendMode = SKBlendMode.SrcIn, Shader = Tint.Down(60, 900, new(80, 32, 62), new(52, 20, 58), new(32, 13, 48)) })
                c.DrawPaint(dark);
            c.Restore();
            // The folds of the paper are still there.
            using var faint = new SKPaint { Color = SKColors.White.Alpha(.07f) };
            c.DrawImage(cut, 0, 0, smooth, faint);
        }) with
        { Density = 1 };
    }
}
