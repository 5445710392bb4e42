namespace Sixfold.Game.FightLab;

[Command("ability", "[FILE.case … | 'CASE']: tries abilities on a board, one case per line; without a file, all cases of the cards")]
public static class AbilityCommand
{
    public static int Run(Options o)
    {
        var (count, differ) = (0, 0);
        foreach (var (place, line) in Cases(o))
        {
            count++;
            if (!Try(o.Out, place, line)) differ++;
        }

        o.Out.WriteLine($"{count} cases, {differ} differ");
        return differ == 0 && count > 0 ? 0 : 1;
    }

    /// <summary>All lines of the case files beside the cards, with file and line number.</summary>
    public static IEnumerable<(string Place, string Line)> OfCards() =>
        Directory.GetFiles(Path.Combine(Home.Sources, "cards"), "*.case").Order(StringComparer.Ordinal).SelectMany(Read);

    private static IEnumerable<(string Place, string Line)> Cases(Options o) =>
        o.Words.Count == 0 ? OfCards() : o.Words.SelectMany(word => word.Contains(" :: ") ? [("case", word)] : Read(word));

    private static IEnumerable<(string Place, string Line)> Read(string path) =>
        File.ReadLines(path).Select((line, i) => (Place: $"{Path.GetRelativePath(Home.Root, path)}:{i + 1}", Line: line.Trim()))
            .Where(at => at.Line != "" && at.Line[0] != '#');

    private static bool Try(TextWriter told, string place, string line)
    {
        try
        {
            var tried = AbilityCase.Play(line);
            if (tried.IsAsExpected) return true;
            told.WriteLine($"{place}: {line}\n  expected {string.Join("; ", tried.Expected)}\n  got      {string.Join("; ", tried.Got)}");
            foreach (var step in tried.Trace) told.WriteLine($"    {step}");
        }
        catch (Exception e) when (e is FormatException or InvalidOperationException)
        {
            told.WriteLine($"{place}: {line}\n  {e.Message}");
        }
        return false;
    }
}
