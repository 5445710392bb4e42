using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Card backs and the grounds of fights: large sheets, and small ones to choose them by.</summary>
public static class Papers
{
    public const int GroundWidth = 1024, GroundHeight = 1536;

    private static readonly Dictionary<string, Action<SKCanvas, Fold>> Patterns = new()
    {
        ["fan"] = (c, f) => Tiles(72, 36, (x, y) =>
        {
            for (var r = 4; r > 0; r--) Circle(c, x, y + 36, r * 13, (r % 2 == 0 ? f.Near : f.Far).Tone(.06f * r - .1f));
        }),
        ["rays"] = (c, f) =>
        {
            for (var i = 0; i < 24; i++)
            {
                var (a, b) = (i * MathF.Tau / 24, (i + 1) * MathF.Tau / 24);
                Paper.Ray(c, (i % 2 == 0 ? f.Near : f.Far).Tone(i % 4 == 0 ? .08f : -.06f), 252, 328, 500, a, b);
            }
        },
        ["scales"] = (c, f) => Tiles(64, 32, (x, y) =>
        {
            Circle(c, x, y, 34, f.Near.Tone(-.2f));
            Circle(c, x, y - 2, 31, f.Far.Mix(f.Near, .5f));
            Circle(c, x, y - 10, 18, f.Far.Tone(.1f));
        }),
        ["weave"] = (c, f) => Tiles(72, 36, (x, y) =>
        {
            Paper.Polygon(c, f.Near.Tone(.16f), x - 36, y, x, y - 36, x, y);
            Paper.Polygon(c, f.Far.Tone(.04f), x + 36, y, x, y - 36, x, y);
            Paper.Polygon(c, f.Near.Tone(-.12f), x - 36, y, x, y + 36, x, y);
            Paper.Polygon(c, f.Near.Tone(-.28f), x + 36, y, x, y + 36, x, y);
        }),
        ["windows"] = (c, f) => Tiles(72, 46, (x, y) =>
        {
            Paper.Polygon(c, f.Dark.Tone(.1f), x - 30, y - 20, x + 30, y - 20, x + 30, y + 20, x - 30, y + 20);
            var isLit = (int)(x * 7 + y * 3) % 5 != 0;
            foreach (var side in new[] { -15, 1 })
                foreach (var row in new[] { -15, 1 })
                {
                    var (left, top) = (x + side, y + row);
                    Paper.Polygon(c, isLit ? f.Glow.Mix(f.Body, .35f + row * .01f) : f.Near, left, top, left + 13, top, left + 13, top + 13, left, top + 13);
                }
        }),
        ["waves"] = (c, f) => Tiles(96, 26, (x, y) =>
        {
            for (var i = 0; i < 4; i++, y += 7)
                Paper.Polygon(c, (i % 2 == 0 ? f.Far : f.Near).Tone(.16f - i * .1f),
                    x - 48, y, x - 20, y - 12, x, y + 3, x + 20, y + 12, x + 48, y, x + 48, y + 26, x - 48, y + 26);
        }),
        ["rings"] = (c, f) =>
        {
            // A tree tells its age: a little out of the middle, and never quite round.
            for (var ring = 26; ring >= 0; ring--)
            {
                var (reach, top) = (ring * 19 + 16, ring * 2);
                var corners = Enumerable.Range(0, 14).Select(i => i * MathF.Tau / 14)
                    .Select(a => new SKPoint(252 + reach * MathF.Cos(a), 340 + reach * MathF.Sin(a) - top));
                using var edge = Scraps.Ragged([.. corners], 5, new Dice("ring" + ring));
                using var paint = new Brush((ring % 2 == 0 ? f.Near.Tone(.12f) : f.Far).Tone(ring % 5 == 0 ? -.22f : .04f));
                c.DrawPath(edge, paint);
            }
        },
        ["stamps"] = (c, f) => Tiles(84, 52, (x, y) =>
        {
            using (var paper = new Brush(f.Body.Tone(-.06f))) c.DrawRect(x - 34, y - 22, 68, 44, paper);
            for (var i = -3; i <= 3; i++)
                foreach (var edge in new[] { -22, 22 }) Circle(c, x + i * 11, y + edge, 3.4f, f.Near);
            Paper.Polygon(c, f.Far.Tone(-.2f), x - 26, y - 14, x + 26, y - 14, x + 26, y + 14, x - 26, y + 14);
            Paper.Polygon(c, f.Accent.Mix(f.Far, .45f), x - 20, y + 12, x, y - 11, x + 20, y + 12);
        }),
        ["folds"] = (c, f) => Tiles(84, 42, (x, y) =>
        {
            Paper.Polygon(c, f.Far.Tone(.1f), x - 42, y - 42, x + 42, y - 42, x, y);
            Paper.Polygon(c, f.Near.Tone(-.1f), x - 42, y + 42, x + 42, y + 42, x, y);
            Paper.Polygon(c, f.Far.Tone(-.08f), x - 42, y - 42, x - 42, y + 42, x, y);
            Paper.Polygon(c, f.Near.Tone(-.24f), x + 42, y - 42, x + 42, y + 42, x, y);
        }),
    };

    /// <summary>A card back: the pattern, a frame of gold paper, a medallion with the sign.</summary>
    public static Easel Sleeve(Workshop w, Block block)
    {
        var traits = new Traits(block);
        var fold = w.Book.Folds[traits.Word("fold", "lamp")].With(traits);
        var easel = new Easel(CardPainter.Width, CardPainter.Height);
        var c = easel.Canvas;
        c.Clear(fold.Near);
        traits.Pick("pattern", Patterns)[0](c, fold);
        var stage = new Stage(c, easel.Width, easel.Height, fold, new Dice(block.Name));
        Lights.Glow(c, 252, 328, 300, fold.Glow.Alpha(.34f), SKBlendMode.Plus);

        foreach (var (inset, width, colour) in new[] { (9f, 18f, fold.Dark), (22f, 7f, new SKColor(246, 186, 84)), (32f, 2f, new SKColor(255, 232, 170)) })
        {
            using var line = new Pen(width, colour);
            c.DrawRoundRect(inset, inset, easel.Width - 2 * inset, easel.Height - 2 * inset, 30 - inset * .5f, 30 - inset * .5f, line);
        }

        c.Save();
        c.Translate(252, 328);
        for (var i = 0; i < 12; i++)
        {
            c.RotateDegrees(30);
            Paper.Polygon(c, new(255, 222, 130), 0, -168, -26, -92, 0, -92);
            Paper.Polygon(c, new(196, 110, 44), 0, -168, 26, -92, 0, -92);
        }

        c.Scale(2);
        CardIcons.Gem(c, fold.Dark.Tone(.12f), new(255, 222, 140));
        CardIcons.Sign(c, w.Book.Icons[traits.Word("sign", fold.Name)], 3.2f);
        c.Restore();
        Finish.Dusk(stage);
        Frames.Round(c);
        return easel;
    }

    public static Easel Ground(Workshop w, Block block) => Backdrop.Paint(w.Book.Scenes[new Traits(block).Word("scene", "")], GroundWidth, GroundHeight);

    public static IEnumerable<Drawing> SmallSleeves(Workshop w) =>
        w.Book.Of("sleeve").Values.Select(b => Small(Sleeve(w, b), $"thumbsleeves@{long.Parse(b.Name):D9}", 300, 391));

    public static IEnumerable<Drawing> SmallGrounds(Workshop w) =>
        w.Book.Of("ground").Values.Select(b => Small(Ground(w, b), $"thumbfightbg@{long.Parse(b.Name):D9}", 336, 438));

    private static Drawing Small(Easel large, string name, int width, int height)
    {
        using (large) return Workshop.Cut(name, large, SKRect.Create(0, 0, large.Width, large.Width * (float)height / width), width, height);
    }

    private static void Tiles(float step, float rise, Action<float, float> draw)
    {
        var odd = false;
        for (var y = -rise; y < CardPainter.Height + 2 * rise; y += rise, odd = !odd)
            for (var x = odd ? step / 2 : 0; x < CardPainter.Width + step; x += step) draw(x, y);
    }

    private static void Circle(SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        using var paint = new Brush(colour);
        c.DrawCircle(x, y, radius, paint);
    }
}
