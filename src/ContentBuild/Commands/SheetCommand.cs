using Sixfold.ContentBuild.Art;
using Sixfold.ContentBuild.Rooms;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild;

[Command("content sheet", "cards|fighters|icons|sleeves|scenes|board|small|tips|posters|furniture|things FILE [--width N]  "
    + "draws all of a kind on one sheet to look at; N: the width of each, for instance as the game shows it")]
public static class SheetCommand
{
    private sealed record Sheet(int Columns, int Width, int Height, Func<string, IEnumerable<Drawing>> Pictures);

    private static readonly Dictionary<string, Sheet> All = new()
    {
        ["cards"] = new(16, 168, 219, Cards),
        ["fighters"] = new(16, 256, 360, Fighters),
        ["sleeves"] = new(6, 252, 328, Sleeves),
        ["small"] = new(12, 200, 200, content => Atlases.Known.SelectMany(a => { using var w = new Workshop(content); return a.Value(w).ToArray(); })),
        ["scenes"] = new(5, 320, 568, Scenes),
        ["icons"] = new(8, 300, 160, Icons),
        ["tips"] = new(5, 560, 760, Tips),
        ["posters"] = new(3, 608, 188, Posters),
        ["furniture"] = new(6, FurnitureSheet.Width, FurnitureSheet.Height, FurnitureSheet.All),
        ["things"] = new(8, 208, 208, Things),
        ["board"] = new(5, 640, 470, content => BoardPictures.Pictures(new(content))),
    };

    /// <summary>Panels as widgets show them, then everything else that is small.</summary>
    private static IEnumerable<Drawing> Icons(string content) =>
        UiAtlas.Sprites(content).Select(d => d.Border == default ? d : ContactSheet.Stretch(d, 300, 160));

    private static IEnumerable<Drawing> Fighters(string content)
    {
        var book = new ArtBook(content);
        var painter = new FighterPainter(book);
        foreach (var f in book.Fighters.Values)
        {
            using var up = painter.Whole(f, "normal");
            yield return up.Finish(f.Name);
            using var win = painter.Whole(f, "pleased", true, 4);
            yield return win.Finish(f.Name);
            using var lose = painter.Whole(f, "damage", false, -9);
            yield return lose.Finish(f.Name);
            foreach (var e in book.Expressions.Values)
            {
                using var face = painter.Contour(f);
                using var features = painter.Features(f, e);
                using var picture = features.Picture();
                face.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
                yield return face.Finish(e.Name);
            }
        }
    }

    private static IEnumerable<Drawing> Sleeves(string content)
    {
        using var workshop = new Workshop(content);
        foreach (var block in workshop.Book.Of("sleeve").Values)
        {
            using var sleeve = Papers.Sleeve(workshop, block);
            yield return sleeve.Finish(block.Name);
        }
    }

    private static IEnumerable<Drawing> Things(string content)
    {
        var book = new ArtBook(content);
        foreach (var name in book.NamesOf("thing"))
        {
            using var thing = StoryThings.Paint(book, name);
            yield return thing.Finish(name);
        }
    }

    private static IEnumerable<Drawing> Tips(string content)
    {
        using var workshop = new Workshop(content);
        foreach (var block in workshop.Book.Of("tip").Values)
        {
            using var tip = TipPictures.Paint(workshop, block);
            yield return tip.Finish(block.Name);
        }
    }

    /// <summary>All posters, but only the first few of those that are drawn for every row of a table.</summary>
    private static IEnumerable<Drawing> Posters(string content)
    {
        using var workshop = new Workshop(content);
        var painter = new PosterPainter(workshop);
        foreach (var poster in PosterPictures.ReadAll(content).GroupBy(p => p.Block).SelectMany(line => line.Take(4)))
        {
            using var easel = painter.Paint(poster);
            yield return easel.Finish(poster.Texture);
        }
    }

    private static IEnumerable<Drawing> Scenes(string content)
    {
        foreach (var scene in new ArtBook(content).Scenes.Values)
        {
            using var easel = Backdrop.Paint(scene, 640, 1136);
            yield return easel.Finish(scene.Name);
        }
    }

    /// <summary>All cards; while there are none, each figure in each place of its Fold.</summary>
    private static IEnumerable<Drawing> Cards(string content)
    {
        var book = new ArtBook(content);
        var painter = new CardPainter(book);
        using var letters = new Letters(content);
        using var dress = new FinishedCard(book, letters);
        var cards = book.Cards.Values.ToArray();
        if (cards.Length == 0) cards = [.. Samples(book)];
        return [.. cards.AsParallel().AsOrdered().Select(card =>
        {
            using var easel = painter.Card(card);
            dress.Dress(easel, card);
            return easel.Finish(card.Name);
        })];
    }

    private static IEnumerable<CardArt> Samples(ArtBook book) =>
        book.Figures.Values.SelectMany(f => book.Scenes.Values.Where(s => s.Home == f.Home).Select(s => (f, s)))
            .Select((p, i) => new CardArt(
                i, p.f.Name + p.s.Name, p.f.Name, book.Poses.Keys.ElementAt(i % book.Poses.Count), p.s.Name, i % 4 + 1, i % 4, i % 6, 5000 + i % 9 * 1000));

    public static int Run(Options o)
    {
        if (!All.TryGetValue(o.Word(0), out var sheet) || o.Words.Count < 2)
        {
            o.Out.WriteLine($"say what and where: {string.Join(" or ", All.Keys)}, then a file");
            return 1;
        }

        var pictures = sheet.Pictures(Home.Sources).ToArray();
        var width = Math.Max(1, o.Int("width", sheet.Width));
        ContactSheet.Write(o.Word(1), pictures, sheet.Columns, width, Math.Max(1, sheet.Height * width / sheet.Width), new SKColor(84, 40, 92));
        o.Out.WriteLine($"{pictures.Length} pictures in {o.Word(1)}");
        return 0;
    }
}
