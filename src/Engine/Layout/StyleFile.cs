using System.Text.RegularExpressions;

namespace Sixfold.Engine;

/// <summary>One line of a style file: <c>panel card fill=#4a5cb8>#1c2556 radius=28</c>.</summary>
public sealed record StyleLine(string Kind, string Name, IReadOnlyDictionary<string, string> Values, int Line)
{
    public string Get(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);
}

/// <summary>The look of everything: the content build draws its panels, layouts take the styles of texts and buttons from it.</summary>
public static partial class StyleFile
{
    /// <summary>A comment begins with "# ", so that colours can still be written. Names of colours are replaced by their values.</summary>
    public static IEnumerable<StyleLine> Read(string text)
    {
        var colours = new Dictionary<string, string>();
        string Named(Match m) => colours.TryGetValue(m.Groups[1].Value, out var c) ? c + m.Groups[2].Value : m.Value;
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = ColourName().Replace(raw.Split("# ", 2)[0].TrimEnd(), Named);
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2 || words[0] == "#") continue;
            var style = new StyleLine(
                words[0], words[1], words.Skip(2).Select(w => w.Split('=', 2)).ToDictionary(p => p[0], p => p.Length > 1 ? p[1] : ""), number);
            if (style.Kind == "colour") colours[style.Name] = style.Get("value");
            yield return style;
        }
    }

    /// <summary><c>$gold</c>, or <c>$gold.80</c> with an alpha.</summary>
    [GeneratedRegex(@"\$(\w+)(?:\.([0-9a-f]{2}))?")]
    private static partial Regex ColourName();
}
