using System.Globalization;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// What a card's picture needs of its file: <c>art fox  pose guard  scene rooftops</c>, and what the frame shows.
/// Mark: 0 none, 1 to 4 a trigger, 5 a sentinel.
/// </summary>
public sealed record CardArt(long Id, string Name, string Figure, string Pose, string Scene, int Rarity = 1, int Grade = 0, int Mark = 0, int Power = 0)
{
    /// <summary>The number of the picture, ten digits: the card's own without its print.</summary>
    public long Illustration => Id * 100 + 1;

    private static readonly string[] Rarities = ["", "C", "R", "RR", "RRR"];

    public static IEnumerable<CardArt> ReadAll(string content)
    {
        var folder = Path.Combine(content, "cards");
        if (!Directory.Exists(folder)) return [];
        return Directory.GetFiles(folder, "*.card").Order(StringComparer.Ordinal).SelectMany(f => ArtFile.Read(content, Path.GetRelativePath(content, f))).Where(b => b.Kind == "card").Select(Read);
    }

    public static CardArt Read(Block block)
    {
        var values = new Dictionary<string, string>();
        foreach (var words in block.Lines.Select(l => l.Text).TakeWhile(t => !t.StartsWith("ability", StringComparison.Ordinal)).Where(t => !t.StartsWith("flavor", StringComparison.Ordinal) && !t.StartsWith("text", StringComparison.Ordinal)).Select(t => t.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            for (var i = 0; i + 1 < words.Length; i += 2) values[words[i]] = words[i + 1];
        int Number(string key) => int.TryParse(values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var v) ? v : 0;
        var sentinel = block.Lines.Any(l => l.Text.Contains("keyword SetSentinel", StringComparison.Ordinal));
        return new(long.TryParse(block.Name, CultureInfo.InvariantCulture, out var id) ? id : 0, block.Rest, values.GetValueOrDefault("art") ?? "", values.GetValueOrDefault("pose") ?? "stand", values.GetValueOrDefault("scene") ?? "",
            Math.Max(1, Array.IndexOf(Rarities, values.GetValueOrDefault("rarity"))), Number("grade"), sentinel ? 5 : 0, Number("power"));
    }
}
