using Client.DataModel.Tables;
using Sixfold.ContentBuild.Art;
using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;
using Sixfold.Shared;
using SkiaSharp;

namespace Sixfold.ContentBuild;

[Command("content show card", "NAME [--picture FILE] [--root DIR]  prints what is wrong with a card, or else its rules text and rows; draws it")]
public static class ShowCardCommand
{
    private static readonly SKColor Blank = new(236, 226, 208);

    public static int Run(Options o)
    {
        var content = o["root"] ?? Home.Sources;
        var compiler = new Compiler(content);
        var name = string.Join(' ', o.Words);
        if (!compiler.Cards.TryGetValue(name, out var card))
        {
            o.Out.WriteLine($"there is no card '{name}'{Problem.Near(name, compiler.Cards.Keys)}");
            return 1;
        }

        var problems = compiler.Rows.Problems.Where(p => Path.GetFullPath(p.File) == Path.GetFullPath(card.File)).ToArray();
        foreach (var problem in problems) o.Out.WriteLine(problem);
        if (problems.Length > 0) return 1;
        using var workshop = new Workshop(content);
        var missing = ArtChecks.Cards(workshop.Book, [card]).ToArray();
        foreach (var problem in missing) o.Out.WriteLine(problem);
        Describe(card, compiler.Data, o.Out);
        if (o["picture"] is { } file) Draw(workshop, CardArt.Of(card), file, o.Out);
        return missing.Length == 0 ? 0 : 1;
    }

    private static void Describe(CardBlock card, MasterData data, TextWriter to)
    {
        to.WriteLine($"{card.Name}, grade {card["grade"]}, power {card["power"]}, {card["rarity"]}, {card["race"]}");
        if (data.Get<UnitTextTable>()[card.Id]!.Ability is { Length: > 0 } text) to.WriteLine(text);
        if (card.Flavor != "") to.WriteLine($"“{card.Flavor}”");
        to.WriteLine();
        foreach (var line in CardListing.Of(card.Group, data)) to.WriteLine(line);
    }

    /// <summary>A card can be viewed even before its art has been chosen: on a blank sheet.</summary>
    private static void Draw(Workshop workshop, CardArt card, string file, TextWriter to)
    {
        using var dress = new FinishedCard(workshop.Book, workshop.Letters);
        using var easel = workshop.Book.Knows(card) ? workshop.Cards.Card(card) : new Easel(CardPainter.Width, CardPainter.Height);
        if (!workshop.Book.Knows(card)) easel.Canvas.Clear(Blank);
        dress.Dress(easel, card);
        Files.Write(file, easel.Png());
        to.WriteLine($"drawn: {file}");
    }
}
