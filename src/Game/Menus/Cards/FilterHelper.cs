using System.Text.RegularExpressions;

namespace Client.Scenes.Menus;

/// <summary>Which cards a player's filter lets through.</summary>
public static partial class FilterHelper
{
    private const char FirstKatakana = '\u30A1', LastKatakana = '\u30F6', FirstWideDigit = '\uFF10', LastWideDigit = '\uFF19';
    private const int KatakanaToHiragana = '\u30A1' - '\u3041';

    /// <param name="card">The card.</param>
    /// <param name="isShowAll">Also cards that the player doesn't own.</param>
    /// <param name="clanId">Below 1: any.</param>
    /// <param name="gradeFilter">Below 0: any.</param>
    /// <param name="rarityFilter">A bit for each rarity, bit 0 for lead units whatever their rarity; 0: any.</param>
    /// <param name="standardOrSpFilter">1: standard prints, 2: special ones, otherwise both.</param>
    /// <param name="filteredPower">Whether the next two count.</param>
    /// <param name="powerFilterOperator">0: at least, 1: exactly, 2: at most.</param>
    /// <param name="powerFilterValue">The power to compare with.</param>
    /// <param name="wordFilter">As returned by <see cref="Normalize"/>.</param>
    /// <param name="isShowPR">Also special prints that the player doesn't own.</param>
    public static bool FilteredCard(
        ModelCard card, bool isShowAll, long clanId, int gradeFilter, int rarityFilter, int standardOrSpFilter,
        bool filteredPower, int powerFilterOperator, int powerFilterValue, string? wordFilter, bool isShowPR) =>
        (card.Possess || (isShowAll && (isShowPR || !card.IsSp)))
        && (clanId < 1 || card.ClanId == clanId)
        && (gradeFilter < 0 || card.Grade == gradeFilter)
        && (rarityFilter < 1 || (rarityFilter >> (card.IsFs ? 0 : card.Rarity) & 1) == 1)
        && standardOrSpFilter != (card.IsSp ? 1 : 2)
        && (!filteredPower || Compares(card.Power, powerFilterOperator, powerFilterValue))
        && (string.IsNullOrEmpty(wordFilter) || FilteredWordCard(card, wordFilter));

    /// <summary>Searches the card's name, abilities and races for the word. A table lists synonyms for the words in abilities.</summary>
    public static bool FilteredWordCard(ModelCard card, string wordFilter)
    {
        if (Has(GameData.UnitIdToUnitName(card.Id, false), wordFilter) || (wordFilter == "sp" && card.IsSp)) return true;
        var rows = GameData.WordSearchConvertTable?.Records.Where(row => row.SearchWords.Any(word => Normalize(word) == wordFilter));
        var meant = rows?.Select(row => ToHiragana(row.OriginWord)).ToArray() ?? [];
        foreach (var id in card.AbilityIds.TakeWhile((id, i) => i == 0 || id > 0))
        {
            var text = ToHiragana(GameData.GetAbilityText(id, true));
            if (meant.Any(word => text.Contains(word, StringComparison.Ordinal)) || Has(RemoveTag(text), wordFilter)) return true;
        }

        return card.Races.Any(race => Has(race, wordFilter));
    }

    /// <summary>Brings what a player typed into the form that the filter compares. No commas: they separate the fields of a dialog's answer.</summary>
    public static string Normalize(string? word) => string.IsNullOrWhiteSpace(word) ? "" : ToHalfWidth(ToHiragana(word)).Replace(",", "");

    public static string ToHiragana(string s) => Each(s.ToLower(), c => c is >= FirstKatakana and <= LastKatakana ? (char)(c - KatakanaToHiragana) : c);
    public static string ToHalfWidth(string s) => Each(s, c => c is >= FirstWideDigit and <= LastWideDigit ? (char)(c - FirstWideDigit + '0') : c);
    public static string RemoveTag(string s) => Tag().Replace(s, "");

    private static bool Compares(int power, int comparison, int value) => comparison switch
    {
        0 => power >= value,
        1 => power == value,
        2 => power <= value,
        _ => true,
    };

    private static bool Has(string text, string word) => Normalize(text).Contains(word, StringComparison.Ordinal);
    private static string Each(string s, Func<char, char> change) =>
        string.Create(s.Length, (s, change), static (to, from) => { for (var i = 0; i < to.Length; i++) to[i] = from.change(from.s[i]); });

    [GeneratedRegex("<[^>]*?>")]
    private static partial Regex Tag();
}
