using Client.DataModel.Tables;
using Sixfold.ContentBuild.Art;
using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild;

[Command("content show card", "NAME [--picture FILE] [--root DIR]  tells what is wrong with a card, else its rules text and rows; draws it")]
public static class ShowCardCommand
{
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
        Describe(card, compiler.Data, o.Out);
        if (o["picture"] is { } file) Draw(content, card, file, o.Out);
        return 0;
    }

    private static void Describe(CardBlock card, MasterData data, TextWriter to)
    {
        to.WriteLine($"{card.Name}, grade {card["grade"]}, power {card["power"]}, {card["rarity"]}, {card["race"]}");
        if (data.Get<UnitTextTable>()[card.Id]!.Ability is { Length: > 0 } text) to.WriteLine(text);
        if (card.Flavor != "") to.WriteLine($"“{card.Flavor}”");
        to.WriteLine();
        foreach (var line in CardListing.Of(card.Group, data)) to.WriteLine(line);
    }

    private static void Draw(string content, CardBlock card, string file, TextWriter to)
    {
        using var workshop = new Workshop(content);
        using var dress = new FinishedCard(workshop.Book, workshop.Letters);
        using var easel = workshop.Cards.Card(CardArt.Of(card));
        dress.Dress(easel, CardArt.Of(card));
        using var picture = easel.Picture();
        using var png = picture.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        Files.Write(file, png.Span);
        to.WriteLine($"drawn: {file}");
    }
}
