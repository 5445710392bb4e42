using System.Text.RegularExpressions;
using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>The texts of abilities, and the explanations of their keywords.</summary>
public sealed partial class GameData
{
    private const string KeywordSeparator = "\n--------------------\n";

    // Keywords whose explanation has placeholders.
    private const int KeywordWithinKeyword = 4;
    private const int KeywordOfNameGroup = 13;
    private const int KeywordOfCard = 14;

    /// <param name="id">The ability.</param>
    /// <param name="hideDelayed">Leaves out effects that happen only later.</param>
    public static string GetAbilityText(long id, bool hideDelayed)
    {
        var text = AbilityTextTable?[id];
        return text == null ? Digits(id) : hideDelayed && text.IsTimedTrigger ? "" : text.Text;
    }

    /// <summary>One ability per line; the first 0 after the first place ends the list.</summary>
    public static string GetAbilitiesText(long[] ids, bool ignoreColorTag)
    {
        var text = string.Join('\n', ids.TakeWhile((id, i) => i == 0 || id != 0).Select(id => GetAbilityText(id, true)));
        return ignoreColorTag ? ColouredWord().Replace(text, "${word}") : text;
    }

    /// <summary>Explains each keyword of a card once. Lists of abilities may be padded with zeros.</summary>
    public static string GenerateKeywordText(long[] abilityIds) => string.Join(KeywordSeparator, ExplainKeywords(abilityIds));

    /// <summary>The keywords' explanations in paragraphs, for reading.</summary>
    public static string KeywordParagraphs(long[] abilityIds) => GenerateKeywordText(abilityIds).Replace(KeywordSeparator, "\n\n");

    /// <summary>A note for each keyword, in small print, for the lines below the text that uses it.</summary>
    public static IEnumerable<string> GetKeywordNotes(IEnumerable<long> abilityIds) => ExplainKeywords(abilityIds).Select(Note);

    public static string Note(string text) => $"<size=80%><color=#cbb7e6>{text}</color></size>";

    public static IEnumerable<string> ExplainKeywords(IEnumerable<long> abilityIds) => abilityIds
        .Select(id => AbilityTextTable?[id]).OfType<AbilityTextRecord>().Where(text => text.ShouldShowInfo)
        .SelectMany(text => text.Keywords).Where(keyword => keyword.Id != 0).Distinct()
        .Select(Explain);

    private static string Explain(AbilityTextRecord.Keyword keyword)
    {
        var text = KeywordIdToText(keyword.Id);
        switch (keyword.Id)
        {
            case KeywordWithinKeyword:
                return text + "\n" + KeywordIdToText(keyword.Args[0]);
            case KeywordOfNameGroup:
                return string.Format(text, NameGroupIdToText(keyword.Args[0]), UnitIdToUnitName(keyword.Args[1], true));
            case KeywordOfCard:
                var card = UnitTable?[keyword.Args[1]];
                return card == null
                    ? ""
                    : string.Format(text, UnitIdToUnitName(card.Id, true), card.Grade, card.Power, GetAbilitiesText(card.AbilityIds, true));
            default:
                return text;
        }
    }

    private static string KeywordIdToText(long id) => KeywordDefinitionTable?[id]?.Text ?? "";
    private static string NameGroupIdToText(long id) => NameGroupTable?[id]?.Ja ?? "";

    [GeneratedRegex("((<color=).+?>)(?<word>.+?)(</color>)")]
    private static partial Regex ColouredWord();
}
