using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What missions, letters and the stall are made of: seals, a card for stamps, envelopes, postage stamps, an awning and its shelf.</summary>
public static partial class PostArt
{
    private static readonly SKColor Cream = new(255, 244, 222), Sand = new(226, 196, 150), Ink = new(168, 44, 82);

    public static IEnumerable<Drawing> All(Workshop w) =>
    [
        .. Wax.Select(f => Sheet("seal_" + f.Key, 260, 260, c => Seal(c, w, f.Key, f.Value, Light, 1))),
        Sheet("seal_light", 260, 260, c => Seal(c, w, "", new(255, 246, 206), SKColors.White, 1)),
        Sheet("seal_dark", 260, 260, c => Seal(c, w, "", new(74, 44, 104), new(126, 92, 150), .4f)),
        Sheet("sheet", 600, 380, StampSheet),
        Sheet("slot", 96, 96, Slot),
        .. Stamps.Select(who => Sheet("ink_" + who.Key, 112, 112, c => InkStamp(c, w.Book.Icons[who.Value], who.Value))),
        .. ArtFile.Read(w.Content, "art/post.art").Select(i => Icons.Draw(i.Name, i, 192)),
        Sheet("envelope", 592, 112, c => Envelope(c, 592, 112)),
        Sheet("letter", 592, 160, c => Envelope(c, 592, 160)),
        .. w.Book.People.Select(f => Sheet("from_" + f.Name, 88, 100, c => Postage(c, w.Book.Scenes[f.Home].Fold, () =>
        {
            using var whole = w.Fighters.Whole(f, "smile");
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

    /// <summary>The sign on each fighter's rubber stamp.</summary>
    private static readonly Dictionary<string, string> Stamps =
        new() { ["pell"] = "flame", ["wren"] = "mail", ["bram"] = "bark", ["ilo"] = "bell", ["sable"] = "star" };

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
        using (var body = new Brush { Shader = Tint.Across(new(-112, -112, 112, 112), wax.Tone(.34f), wax, wax.Tone(-.45f)) }) c.DrawPath(outer, body);
        using (var edge = new Pen(3) { Shader = Tint.Across(new(-112, -112, 112, 112), wax.Tone(.7f), wax.Tone(.1f).Alpha(.4f), wax.Tone(-.3f)) })
            c.DrawPath(outer, edge);

        // The hollow, lit from below left where its wall faces the lamp.
        using (var hollow = new Brush { Shader = Tint.Across(new(-90, -90, 90, 90), wax.Tone(-.55f), wax.Tone(-.3f), wax.Tone(.15f)) })
            c.DrawCircle(0, 0, 89, hollow);
        using (var ring = new Pen(3.5f) { Shader = Tint.Down(-86, 86, rim, rim.Tone(-.35f)) }) c.DrawCircle(0, 0, 84, ring);
        float[] tones = [.10f, -.10f, -.26f, -.18f, .06f, .26f];
        for (var i = 0; i < 6; i++)
        {
            var (a, b) = ((i * 60 - 90) * MathF.PI / 180, (i * 60 - 30) * MathF.PI / 180);
            var (ax, ay, bx, by) = (76 * MathF.Cos(a), 76 * MathF.Sin(a), 76 * MathF.Cos(b), 76 * MathF.Sin(b));
            Paper.Polygon(c, wax.Tone(tones[i]), 0, 0, ax, ay, bx, by);
            using var crease = new Pen(1.4f, rim.Alpha(.35f));
            c.DrawLine(0, 0, ax, ay, crease);
            Paper.Polygon(c, wax.Tone(tones[i] * .6f + .12f * light), ax, ay, bx, by, (ax + bx) * .36f, (ay + by) * .36f);
        }

        if (light >= 1) Lights.Glow(c, 0, 0, 84, Light.Alpha(.3f), SKBlendMode.Plus);
        if (sign != "") CardIcons.Sign(c, w.Book.Icons[sign], 4.1f);
        using var shine = new Pen(5, SKColors.White.Alpha(.34f * light + .06f)) { StrokeCap = SKStrokeCap.Round };
        c.DrawArc(new(-100, -100, 100, 100), 196, 52, false, shine);
        c.DrawArc(new(-100, -100, 100, 100), 256, 6, false, shine);
    }

    /// <summary>Thick paper with a perforated edge and a printed line, folded once in the middle.</summary>
    private static void StampSheet(SKCanvas c)
    {
        using var body = Perforated(new(12, 10, 588, 362), 9, 24);
        Shadow(c, body, 9, 9, .7f);
        using (var fill = new Brush { Shader = Tint.Down(10, 362, new(255, 250, 236), Cream, new(244, 222, 184)) }) c.DrawPath(body, fill);
        c.Save();
        c.ClipPath(body, antialias: true);
        using (var crease = new SKPaint { Shader = Tint.Down(180, 206, Sand.Alpha(0), Sand.Alpha(.5f), SKColors.White.Alpha(.55f), SKColors.White.Alpha(0)) })
            c.DrawRect(0, 180, 600, 26, crease);
        c.Restore();
        using var line = new Pen(2, new SKColor(206, 140, 96).Alpha(.8f));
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
        using (var well = new Brush { Shader = Tint.Down(4, 92, new(232, 202, 158), new(246, 226, 190)) }) c.DrawCircle(48, 48, 43, well);
        using var dashes = SKPathEffect.CreateDash([7, 5.2f], 0);
        using var line = new Pen(2.4f, new(190, 128, 92)) { PathEffect = dashes };
        c.DrawCircle(48, 48, 43, line);
    }

    /// <summary>A rubber stamp's print: two rings and a sign, thinner where the hand was light.</summary>
    private static void InkStamp(SKCanvas c, Block icon, string name)
    {
        var dice = new Dice("ink " + name);
        c.SaveLayer();
        foreach (var (r, width) in new[] { (50f, 5f), (42, 2) })
        {
            using var ring = new Pen(width, Ink);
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
                using SKPaint print = f.Stroke > 0 ? new Pen(f.Stroke, SKColors.White) : new Brush(SKColors.White);
                using var gap = new Pen(f.Stroke + 1.3f) { BlendMode = SKBlendMode.Clear, StrokeJoin = SKStrokeJoin.Round };
                c.DrawPath(f.Path, gap);
                c.DrawPath(f.Path, print);
            }

            c.Restore();
        }

        using (var wear = new Brush(SKColors.White.Alpha(.75f)) { BlendMode = SKBlendMode.DstOut })
            for (var i = 0; i < 60; i++) c.DrawCircle(dice.Between(4, 108), dice.Between(4, 108), dice.Between(.4f, 1.7f), wear);
        c.Restore();
    }
}
