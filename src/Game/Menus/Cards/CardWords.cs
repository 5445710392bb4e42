using System.Text.RegularExpressions;

namespace Client.Scenes.Menus;

/// <summary>What is written about a card, wherever it is shown with its text.</summary>
public static partial class CardWords
{
    /// <summary>A card's clan, its kinds and what its grade can do.</summary>
    public static string KindOf(ModelCard card)
    {
        var races = card.RaceIds.Where(id => id > 0).Select(id => GameData.RaceIdToRaceName(id));
        return string.Join(" · ", [GameData.ClanIdToClanName(card.ClanId), .. races, GameData.GradeTable?[card.Grade]?.skill ?? ""]);
    }

    public static string AbilitiesOf(ModelCard card) => Place().Replace(GameData.GetAbilitiesText(card.AbilityIds, false), "<color=#ffd873><b>$0</b></color>");

    /// <summary>Explains a card in paragraphs: the words that its abilities use, what its grade can do, and which signs it may bear.</summary>
    public static string Explain(ModelCard card)
    {
        var (words, grade) = (GameData.KeywordParagraphs(card.AbilityIds), GameData.GetLocalizedText($"MENUS_CARDDETAIL_GRADE_{card.Grade}"));
        // "Boosts" among the words covers "Boost", too.
        var isTold = words.Contains(grade.Split(':')[0], StringComparison.Ordinal);
        var shield = card.IsSentinel ? GameData.GetLocalizedText("FIGHT-SENTINEL_NOTE") : "";
        return string.Join("\n\n", new[] { shield, words, isTold ? "" : grade }.Where(text => text != ""));
    }

    /// <summary>The place where an ability works: the words before a colon, at the start of a line.</summary>
    [GeneratedRegex("^[^:<\\n]{1,24}:", RegexOptions.Multiline)]
    private static partial Regex Place();
}
