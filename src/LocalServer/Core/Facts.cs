using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>Marks a static method that returns a fact about the player. It is named after the fact's key, and every answer with that key contains it.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class PlayerFactAttribute : Attribute;

/// <summary>
/// Facts about the player that have the same name in every answer. Handlers leave them out; they are filled in when the call ends.
/// Features keep their facts in their own files.
/// </summary>
internal static class Facts
{
    private static readonly Dictionary<string, MethodInfo> All = Marked.With<PlayerFactAttribute>().ToDictionary(method => method.Name);

    /// <summary>Fills in what the handler hasn't set, including in the player's record.</summary>
    public static void Complete(Call c, SuccessResponse answer)
    {
        if (c.Account == 0) return;
        foreach (var property in Own(answer.GetType()))
        {
            var value = property.GetValue(answer);
            if (value is IJsonView record) Complete(c, record);
            else if (IsUnset(value) && Find(c, property) is { } fact) property.SetValue(answer, fact);
        }
    }

    private static void Complete(Call c, IJsonView record)
    {
        foreach (var property in Own(record.GetType()).Where(property => !record.Data.ContainsKey(property.Name)))
            if (Find(c, property) is { } fact) record.Data[property.Name] = Json.From(fact);
    }

    private static PropertyInfo[] Own(Type type) => type.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly);

    private static object? Find(Call c, PropertyInfo property) =>
        All.GetValueOrDefault(property.Name)?.Call(c) is var fact && fact is IEnumerable<Row> rows ? Rows(rows, property.PropertyType.GetElementType()!) : fact;

    private static bool IsUnset(object? value) => value is null or 0 or 0L or false || value is DateTime date && date == default;

    /// <summary>The same entries in the class that this message has for them.</summary>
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

    [PlayerFact] private static IEnumerable<Row> ItemTradeList(Call c) => c.Trades;
    [PlayerFact] private static IEnumerable<Row> UserClanInfoList(Call c) => c.ChangedClans;
    [PlayerFact] private static long SeasonId(Call c) => c.SeasonId;

    [PlayerFact] private static int Fg(Call c) => c.Player.Grade;
    [PlayerFact] private static long TutorialStep(Call c) => c.Player.TutorialSteps;
    [PlayerFact] private static long HomeSkinId(Call c) => c.Player.HomeSkin;
    [PlayerFact] private static int BirthYYYYMM(Call c) => c.Player.Birth;

    [PlayerFact] private static int Stamina(Call c) => c.Stamina;
    [PlayerFact] private static int MaxStamina(Call c) => c.MaxStamina;
    [PlayerFact] private static DateTime LastRecoveredTime(Call c) => c.Player.StaminaSince;
    [PlayerFact] private static int RecoverStaminaCount(Call c) => c.Today<Refills>().Count;

    [PlayerFact] private static int Rank(Call c) => c.Doc<Ranking>().Rank;
    [PlayerFact] private static long RankPoint(Call c) => c.Doc<Ranking>().Points;
    [PlayerFact] private static int RankStreaks(Call c) => c.Doc<Ranking>().Streak;
    [PlayerFact] private static int RankRecentResults(Call c) => c.Doc<Ranking>().Recent.Sum();
    [PlayerFact] private static int RankFightCount(Call c) => c.Doc<Ranking>().Fights;
    [PlayerFact] private static int RankUpFight(Call c) => c.Doc<Ranking>().Promotion;
}
