using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What stands for a Fold in lists and on screens.</summary>
public static class Clans
{
    public static IEnumerable<Drawing> Icons(Workshop w) =>
        w.Book.Folds.Values.Select(f => CardIcons.Alone($"clanicon@{f.Clan:D2}", c => Emblem(c, w, f, 3.2f)));

    /// <summary>A nation has one Fold so far, and looks like it.</summary>
    public static IEnumerable<Drawing> Nations(Workshop w) => w.Book.Folds.Values.SelectMany(f => new[]
    {
        CardIcons.Alone($"common@nation_icon_{f.Clan / 10}", c => Emblem(c, w, f, 3.2f)),
        Strip(w, f, $"common@nation_base_{f.Clan / 10}", 640, 96),
    });

    public static IEnumerable<Drawing> Bars(Workshop w) => w.Book.Folds.Values.Select(f => Strip(w, f, $"deckbar@{f.Clan:D2}", 1160, 240));

    /// <summary>Tiles to choose a Fold by: its place, a figure, the emblem, the name.</summary>
    public static IEnumerable<Drawing> Tiles(Workshop w) => w.Book.Folds.Values.Select(f =>
    {
        using var card = w.Cards.Card(new(0, f.Title, FirstFigure(w, f), "stand", FirstScene(w, f)));
        return Workshop.Cut($"clanselecticon@{f.Clan:D2}", card, new SKRect(0, 0, 504, 630), 320, 400, c =>
        {
            using (var dusk = new SKPaint { Shader = Tint.Down(250, 400, f.Dark.Alpha(0), f.Dark) }) c.DrawRect(0, 250, 320, 150, dusk);
            w.Letters.Fit(c, f.Title, 160, 372, 46, 290);
            Round(c, 320, 400, 28);
        });
    });

    /// <summary>The Fold's name beside its emblem.</summary>
    public static Drawing Name(Workshop w, Fold f)
    {
        using var words = ContactSheet.Image(w.Letters.Plate("", f.Title, 84, SKColors.White, f.Accent.Mix(f.Glow, .7f)));
        return Easel.Draw($"clanname{f.Clan:D2}", words.Width + CardIcons.Cell, CardIcons.Cell, c =>
        {
            c.DrawImage(words, CardIcons.Cell, (CardIcons.Cell - words.Height) / 2f, SKSamplingOptions.Default);
            c.Translate(CardIcons.Cell / 2f, CardIcons.Cell / 2f);
            Emblem(c, w, f, 3.2f);
        });
    }

    public static Drawing Motto(Workshop w, Fold f) => w.Letters.Plate($"clanflavor{f.Clan:D2}", f.Motto, 44, SKColors.White, new(255, 232, 190));

    /// <summary>Three of the Fold's figures side by side, cut out.</summary>
    public static Drawing Company(Workshop w, Fold f, string name) => Easel.Draw(name, 1008, 720, c =>
    {
        var stage = new Stage(c, 1008, 720, w.Book.Scenes[FirstScene(w, f)].Fold, new Dice(name));
        var figures = w.Book.Figures.Values.Where(x => x.Home == f).ToArray();
        var places = new[] { new Stand(.25f, .42f, .46f, -5, .5f), new Stand(.75f, .42f, .46f, 5, -.5f), new Stand(.5f, .47f, .60f, 0, 0) };
        for (var i = 0; i < 3; i++) Cast.Draw(stage, figures[(i + 1) % 3], [places[i]], glow: false);
    });

    private static string FirstScene(Workshop w, Fold f) => w.Book.Scenes.Values.First(s => s.Home == f).Name;
    private static string FirstFigure(Workshop w, Fold f) => w.Book.Figures.Values.First(x => x.Home == f).Name;

    private static void Emblem(SKCanvas c, Workshop w, Fold f, float scale)
    {
        CardIcons.Gem(c, f.Near, new(255, 236, 190));
        CardIcons.Sign(c, w.Book.Icons[f.Name], scale);
    }

    /// <summary>A wide cut through the Fold's first place, darker on the left, where the words are.</summary>
    private static Drawing Strip(Workshop w, Fold f, string name, int width, int height)
    {
        using var place = Backdrop.Paint(w.Book.Scenes[FirstScene(w, f)], width, width);
        return Workshop.Cut(name, place, SKRect.Create(0, width * .40f, width, height), width, height, c =>
        {
            using (var dusk = new SKPaint { Shader = Tint.Right(0, width, f.Dark.Alpha(.85f), f.Dark.Alpha(0)) }) c.DrawRect(0, 0, width, height, dusk);
            Round(c, width, height, 24);
        });
    }

    private static void Round(SKCanvas c, int width, int height, float radius)
    {
        using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
        c.SaveLayer(keep);
        using var white = new Brush(SKColors.White);
        c.DrawRoundRect(0, 0, width, height, radius, radius, white);
        c.Restore();
    }
}
