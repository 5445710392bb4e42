namespace Sixfold.Engine;

/// <summary>One line of a style file: <c>panel card fill=#4a5cb8>#1c2556 radius=28</c>.</summary>
public sealed record StyleLine(string Kind, string Name, IReadOnlyDictionary<string, string> Values, int Line)
{
    public string Get(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);
}

/// <summary>The look of everything: the content build draws its panels, layouts take texts and buttons from it.</summary>
public static class StyleFile
{
    /// <summary>A comment begins with "# ", so that colours stay possible.</summary>
    public static IEnumerable<StyleLine> Read(string text)
    {
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Split("# ", 2)[0].TrimEnd();
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2 || words[0] == "#") continue;
            yield return new(words[0], words[1], words.Skip(2).Select(w => w.Split('=', 2)).ToDictionary(p => p[0], p => p.Length > 1 ? p[1] : ""), number);
        }
    }
}
