using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>
/// What answers say about the player under the same name everywhere. Handlers leave it out; it's written as it stands when the call ends.
/// </summary>
internal static class Facts
{
    private static readonly Dictionary<string, Func<Call, object>> All = new()
    {
        ["ItemTradeList"] = c => c.Booked,
        ["UserClanInfoList"] = c => c.ChangedClans,
        ["Stamina"] = c => c.Stamina,
        ["MaxStamina"] = c => c.MaxStamina,
        ["LastRecoveredTime"] = c => c.Player.StaminaSince,
        ["RecoverStaminaCount"] = c => c.Today<Refills>().Count,
        ["Fg"] = c => c.Player.Grade,
        ["TutorialStep"] = c => c.Player.TutorialSteps,
        ["HomeSkinId"] = c => c.Player.HomeSkin,
        ["BirthYYYYMM"] = c => c.Player.Birth,
        ["SeasonId"] = c => c.SeasonId,
        ["UserQuestList"] = c => c.Quests.Select(quest => quest.Row(c)),
        ["AchievedCountFightersQuest"] = c => c.Quests.Count(quest => quest.Type == Quest.OfGrade && quest.CanReceive(c)),
        ["AchievedCountOtherQuest"] = c => c.Quests.Count(quest => quest.Type != Quest.OfGrade && quest.CanReceive(c)),
        ["TrainingCountNotCleared"] = c => Api.Fighting.Extra(c).Count(fight => fight.ChallengeType == 1 && !fight.IsClear),
        ["ChallengeCountNotCleared"] = c => Api.Fighting.Extra(c).Count(fight => fight.ChallengeType == 2 && !fight.IsClear),
        ["Rank"] = c => c.Doc<Ranking>().Rank,
        ["RankPoint"] = c => c.Doc<Ranking>().Points,
        ["RankStreaks"] = c => c.Doc<Ranking>().Streak,
        ["RankRecentResults"] = c => c.Doc<Ranking>().Recent.Sum(),
        ["RankFightCount"] = c => c.Doc<Ranking>().Fights,
        ["RankUpFight"] = c => c.Doc<Ranking>().Promotion,
    };

    /// <summary>Fills what the handler hasn't set.</summary>
    public static void Complete(Call c, SuccessResponse answer)
    {
        if (c.Account == 0) return;
        foreach (var property in answer.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            if (!All.TryGetValue(property.Name, out var fact) || !IsUnset(property.GetValue(answer))) continue;
            var value = fact(c);
            property.SetValue(answer, value is IEnumerable<Row> rows ? Rows(rows, property.PropertyType.GetElementType()!) : value);
        }
    }

    private static bool IsUnset(object? value) => value is null or 0 or 0L || value is DateTime date && date == default;

    /// <summary>The same entries under the name that this message has for them.</summary>
    private static Array Rows(IEnumerable<Row> rows, Type type)
    {
        var entries = rows.Select(row =>
        {
            var entry = (IJsonView)Activator.CreateInstance(type)!;
            entry.Data = ((IJsonView)row).Data;
            return entry;
        }).ToArray();
        var array = Array.CreateInstance(type, entries.Length);
        entries.CopyTo(array, 0);
        return array;
    }
}
