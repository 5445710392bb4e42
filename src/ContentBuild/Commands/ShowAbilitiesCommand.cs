using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content show abilities", "[WORD] [--write]  every word that a card's ability can use, or everything about one of them; "
    + "--write brings docs/abilities.md up to date")]
public static class ShowAbilitiesCommand
{
    /// <summary>The page above this line is written by hand.</summary>
    private const string Begin = "<!-- ./dev content show abilities --write -->\n";

    public static int Run(Options o)
    {
        var reference = new AbilityReference(Home.Sources);
        string[] lines = [.. o.Words.Count == 0 ? reference.List() : reference.Explain(o.Word(0))];
        foreach (var line in lines) o.Out.WriteLine(line);
        if (o.Has("write")) File.WriteAllText(Page, Written(File.ReadAllText(Page), reference.List()));
        if (lines.Length == 0) o.Out.WriteLine($"no ability can say '{o.Word(0)}'{Problem.Near(o.Word(0), reference.Names)}");
        return lines.Length == 0 ? 1 : 0;
    }

    public static string Page => Path.Combine(Home.Root, "docs", "abilities.md");

    public static string Written(string page, IEnumerable<string> lines) =>
        page[..(page.IndexOf(Begin, StringComparison.Ordinal) + Begin.Length)] + "\n" + string.Join('\n', lines) + "\n";
}
