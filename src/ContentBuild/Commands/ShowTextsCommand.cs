using Client.DataModel.Tables;
using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content show texts", "[WORD]  all texts of the game, or those that contain a word: id, text, and where it is written")]
public static class ShowTextsCommand
{
    public static int Run(Options o)
    {
        var rows = new Compiler(Home.Sources).Rows;
        var word = string.Join(' ', o.Words);
        var found = rows.Of<TextRecord>().Where(t => $"{t.Id}\n{t.ja}".Contains(word, StringComparison.OrdinalIgnoreCase))
            .OrderBy(t => t.Id, StringComparer.Ordinal).ToArray();
        foreach (var text in found) o.Out.WriteLine($"{text.Id} = {text.ja}".Replace("\n", "\\n") + $"    {rows.PlaceOf(text)}");
        if (found.Length == 0) o.Out.WriteLine($"nobody says '{word}'");
        return found.Length == 0 ? 1 : 0;
    }
}
