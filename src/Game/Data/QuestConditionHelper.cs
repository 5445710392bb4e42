using Client.DataModel.Tables;
using Server.Common;

namespace Server.Utility;

/// <summary>
/// The description of a quest: a text with placeholders for a number and for names. Where a name is missing, the next one moves up;
/// a text without anything to fill in stays as it is.
/// </summary>
public static class QuestConditionHelper
{
    private delegate string? Name(long[] sub);

    /// <param name="Count">The first placeholder is the number of times that the condition must be met.</param>
    /// <param name="Names">The values of the placeholders after it.</param>
    private sealed record Form(bool Count, params Name[] Names);

    private static readonly Name Clan = sub => GetClanName(sub[0]);

    private static readonly Dictionary<int, Form> Forms = Spread(
        ("39 44 48-53", new(false)),
        ("2-5 8-14 19 23-32 34-38 40-43 45 46 54 55 59 60 63 96 97 101 102", new(true)),
        ("6", new(false, Clan)),
        ("7 88", new(false, s => $"{s[0]}")),
        ("98", new(false, s => $"{s[2]}")),
        ("104", new(false, s => GetDifficulyName((int)s[1]))),
        ("105", new(false, s => GetEventName(s[0]))),
        ("107", new(false, s => GetEventStoryName(s[0]))),
        ("47", new(false, s => $"{s[0]}", s => $"{s[1]}")),
        ("89-93", new(false, s => GetRankFightName(s[0]), s => $"{s[1]}")),
        ("106", new(false, s => GetEventName(s[0]), s => $"{s[1]}")),
        ("1 17", new(true, Clan)),
        ("18", new(true, s => GetShopTournamentTypeName(s[0]))),
        ("22", new(true, s => GetFightFieldName(s[0]))),
        ("33 95", new(true, s => $"{s[0]}")),
        ("61", new(true, s => GetEventName(s[0]))),
        ("64-69 73-79 81 82 84-87", new(true, s => GetRankFightName(s[0]))),
        ("94", new(true, s => GameData.GetItemName(GameData.ItemObjectIdToItemType(s[0]), s[0]))),
        ("100", new(true, s => GameData.GetItemName((gv.ItemType)s[0], s[1]))),
        ("103", new(true, s => GameData.CharacterIdToCharacterName(s[1]))),
        ("15 16 56 57", new(true, Clan, s => GetFightName(s[1]))),
        ("20 58", new(true, s => GetCharacterName(s[0]), s => GetFightersGrade(s[1]))),
        ("62 70 80 83", new(true, s => GetRankFightName(s[0]), s => $"{s[1]}")),
        ("71 72", new(true, s => GetRankFightName(s[0]), s => GetTriggerName(s[1]))));

    public static string GetQuestLocalizedText(string dispStr, int condition, long[] subCondition, int times)
    {
        var text = GameData.GetLocalizedText(dispStr);
        if (condition == (int)QuestConditionTypes.ReachRank)
            return GameData.RankNoToRankName(times) is { } rank ? GameData.GetLocalizedTextWithFormat(dispStr, rank) : text;
        if (!Forms.TryGetValue(condition, out var form)) return $"QUEST_CONDITION_{condition:D5}";
        var names = form.Names.Select(name => name(subCondition)).OfType<string>().ToList();
        if (!form.Count && names.Count == 0) return text;
        while (names.Count < form.Names.Length) names.Add("");
        return GameData.GetLocalizedTextWithFormat(dispStr, form.Count ? [times, .. names] : names.ToArray<object>());
    }

    /// <summary>Whether the condition's first part is a clan.</summary>
    public static bool IsOfClan(int condition) => Forms.TryGetValue(condition, out var form) && form.Names is [var first, ..] && first == Clan;

    public static string GetDifficulyName(int difficulyId) => Text("DIFFICULTY", difficulyId);

    private static string? GetClanName(long clanId) => clanId == 0 ? null : GameData.ClanIdToClanName(clanId);
    private static string? GetCharacterName(long characterId) => characterId == 0 ? null : GameData.CharacterIdToCharacterName(characterId);
    private static string? GetFightersGrade(long grade) => grade == 0 ? null : $"{grade}";
    private static string? GetFightName(long kind) => kind == 0 ? null : Text("FIGHT", kind);
    private static string? GetFightFieldName(long field) => field == 0 ? null : Text("FIELD", field);
    private static string GetTriggerName(long trigger) => Text("TRIGGER", trigger);
    private static string GetShopTournamentTypeName(long type) => Text("SHOP_TOURNAMENT", type);
    /// <summary>Kind 2 is any ranked fight and has no name.</summary>
    private static string? GetRankFightName(long kind) => kind == 2 ? null : Text("RANK_FIGHT", kind);
    public static string? GetEventName(long id) => EventKind(id / 100_000) is { } kind ? GameData.GetLocalizedText($"{kind}_EVENT_NAME_{id:D6}") : null;
    private static string? GetEventStoryName(long id) =>
        EventKind(id / 10_000_000) is { } kind ? GameData.GetLocalizedText($"{kind}_EVENT_STORY_NAME_{id:D8}") : null;
    private static string? EventKind(long firstDigit) => firstDigit switch { 3 => "CLAN", 4 => "SEASON", 5 => "ELEMENTAL", _ => null };
    private static string Text(string kind, long id) => GameData.GetLocalizedText($"QUEST_SUB_CONDITION_{kind}_{id:D5}");

    private static Dictionary<int, Form> Spread(params (string Conditions, Form Form)[] rows) => rows
        .SelectMany(row => row.Conditions.Split(' ').Select(range => range.Split('-').Select(int.Parse).ToArray())
            .SelectMany(ends => Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)), (row, condition) => (condition, row.Form))
        .ToDictionary();
}
