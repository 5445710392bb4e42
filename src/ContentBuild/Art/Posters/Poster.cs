using System.Globalization;
using System.Text.RegularExpressions;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// A picture with a message: a place, somebody in it, and words. One line of content/posters:
/// <c>poster banners/kites kites: 608x110, scene kiteday, cast pell@smile foxcrown, words The kites are out / Come and see</c>.
/// </summary>
public sealed partial record Poster(
    Block Block, string Bundle, string Texture, int Width, int Height, string Scene, string[] Cast, string Title, string Note, float Density)
{
    /// <summary>Hundreds of pictures that few people see are drawn at half the resolution.</summary>
    private const float Fine = 2, Coarse = 1;

    /// <summary>The name of the unit that draws the poster.</summary>
    public string Name => $"{Bundle} {Texture}";

    /// <summary><c>each Season</c> gives one for every row of that table; places and casts (between bars) take turns.</summary>
    /// <param name="block">The line.</param>
    /// <param name="rows">All rows of a table; null if there is none. Each returns the value of a column, and for the id of a text the text itself.</param>
    public static IEnumerable<Poster> Read(Block block, Func<string, IReadOnlyList<Func<string, object?>>?> rows)
    {
        var (head, words) = Split(block.Rest, ", words ");
        var (texture, rest) = Split(head, ":");
        if (rest == "") throw block.Wrong("a poster's line is: poster BUNDLE TEXTURE: 608x110, scene PLACE, cast SOMEBODY, words WHAT IT SAYS");
        var traits = new Traits(block with { Rest = rest });
        var size = SizeOf().Match(rest);
        if (!size.Success) throw block.Wrong("a poster begins with its size, such as 608x110");
        var (width, height) = (int.Parse(size.Groups[1].Value, CultureInfo.InvariantCulture), int.Parse(size.Groups[2].Value, CultureInfo.InvariantCulture));
        string[] places = traits.Has("scene") ? traits.Words("scene") : [""];
        if (places.Length == 0) throw block.Wrong("'scene' needs the name of a place");
        string[][] casts = [.. string.Join(' ', traits.Words("cast")).Split('|').Select(c => c.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        var (title, note) = Split(words, " / ");

        var table = traits.Word("each", "");
        if (table == "") return [new(block, block.Name, texture, width, height, places[0], casts[0], title, note, Fine)];
        var all = rows(table) ?? throw block.Wrong($"there is no table '{table}'");
        return all.Select((row, i) => new Poster(
            block, Filled(block.Name, row), Filled(texture, row), width, height,
            places[i % places.Length], casts[i % casts.Length], Filled(title, row), Filled(note, row), Coarse));

        string Filled(string text, Func<string, object?> row) => Column().Replace(text, m =>
            string.Format(CultureInfo.InvariantCulture, $"{{0:{m.Groups[2].Value}}}", row(m.Groups[1].Value)
                ?? throw block.Wrong($"the table {table} has no column '{m.Groups[1].Value}'")));
    }

    public static IEnumerable<string> Columns(string text) => Column().Matches(text).Select(named => named.Groups[1].Value);

    private static (string Before, string Behind) Split(string text, string at) =>
        text.IndexOf(at, StringComparison.Ordinal) is >= 0 and var i ? (text[..i].Trim(), text[(i + at.Length)..].Trim()) : (text.Trim(), "");

    [GeneratedRegex(@"^\s*(\d{1,4})x(\d{1,4})\b")]
    private static partial Regex SizeOf();

    [GeneratedRegex(@"\{(\w+)(?::(\w+))?\}")]
    private static partial Regex Column();
}
