using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// What a card's picture needs from its file: <c>art fox  pose guard  scene rooftops</c>, and what the frame shows.
/// Mark: 0 none, 1 to 4 a trigger, 5 a sentinel.
/// </summary>
public sealed record CardArt(long Id, string Name, string Figure, string Pose, string Scene, int Rarity = 1, int Grade = 0, int Mark = 0, int Power = 0)
{
    /// <summary>The number of the picture, ten digits: the card's own without its print.</summary>
    public long Illustration => Id * 100 + 1;

    private static readonly string[] Rarities = ["", "C", "R", "RR", "RRR"];

    /// <summary>All cards by number. The checker reports the mistakes in their files; here such lines are left out.</summary>
    public static Blocks<CardArt> ReadAll(string content)
    {
        var cards = new Blocks<CardArt>("card");
        var folder = Path.Combine(content, "cards");
        if (!Directory.Exists(folder)) return cards;
        var blocks = Directory.GetFiles(folder, "*.card").Order(StringComparer.Ordinal).SelectMany(f => CardBlock.Read(f, File.ReadAllText(f), _ => { }));
        foreach (var card in blocks.Select(Of)) cards.Unnoted.TryAdd($"{card.Id}", card);
        return cards;
    }

    public static CardArt Of(CardBlock card)
    {
        var rarity = Math.Max(1, Array.IndexOf(Rarities, card["rarity"]));
        var isSentinel = card.Abilities.Any(a => a.Head.Contains("keyword SetSentinel", StringComparison.Ordinal));
        return new(card.Group, card.Name, card["art"], card["pose"] == "" ? "stand" : card["pose"], card["scene"],
            rarity, Math.Clamp(card.Number("grade"), 0, 3), isSentinel ? 5 : 0, card.Number("power"));
    }
}
