using Client.DataModel.Tables;
using Client.Scenes.Fight;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>A card's rows, one per line, for authors who want to know what became of their words.</summary>
public static class CardListing
{
    public static IEnumerable<string> Of(long group, MasterData data)
    {
        foreach (var unit in data.Get<UnitTable>().Records.Where(u => u.AbilityGroupId == group))
        {
            var abilities = string.Join(' ', unit.AbilityIds.Where(a => a != 0));
            yield return $"unit {unit.Id} clan {unit.ClanId} grade {unit.Grade} power {unit.Power} abilities {abilities}".TrimEnd();
        }

        foreach (var line in data.Get<AbilityTable>().Records.Where(a => a.Id / 100 == group).SelectMany(a => Of(a, data))) yield return line;
    }

    public static IEnumerable<string> Of(AbilityRecord a, MasterData data)
    {
        yield return $"ability {a.Id} type {a.TypeId} area {a.InvocatingArea}{Word("keyword", a.Keyword)}{Word("lb", a.CountLimitBreak)}";
        if (data.Get<TriggerConditionTable>()[a.TriggerConditionId] is { Id: > 0 } t)
            yield return $"trigger {t.Type} {List(t.Values)}{Word("unique", t.UniqueType)}"
                + Filters("card1", t.Card1FilterTypes, t.Card1FiltersValues) + Filters("card2", t.Card2FilterTypes, t.Card2FiltersValues);
        foreach (var c in a.InvokeConditionIds.Where(id => id != 0).Select(id => data.Get<InvokeConditionTable>()[id]!))
            yield return $"condition {c.Type} {List(c.Values)}{Filters("card", c.CardFilterTypes, c.CardFiltersValues)}";
        foreach (var c in a.InvokeCostIds.Where(id => id != 0).Select(id => data.Get<InvokeCostTable>()[id]!))
            yield return "cost " + Step(
                c.Keyword, c.TargetType, c.TargetValues, Filters("card", c.CardFilterTypes, c.CardFiltersValues), c.ExecutionType, c.ExecutionValues);
        foreach (var e in a.AbilityEffectIds.Where(id => id != 0).Select(id => data.Get<AbilityEffectTable>()[id]!))
        {
            var targets = Filters("card", e.TargetCardFilterTypes, e.TargetCardFiltersValues);
            var condition = $" if {e.ConditionType} {List(e.ConditionValues)}{Filters("card", e.ConditionCardFilterTypes, e.ConditionCardFiltersValues)}";
            yield return "effect " + Step(e.Keyword, e.TargetType, e.TargetValues, targets, e.ExecutionType, e.ExecutionValues)
                + (e.ConditionType == 0 ? "" : condition);
        }
    }

    private static string Step(int keyword, int target, int[] values, string filters, int execution, int[] how) =>
        keyword != 0 ? $"keyword {keyword} target {List(values)}" : $"{target}{Given(values)}{filters} -> {execution}{Given(how)}";

    private static string Word(string name, int value) => value == 0 ? "" : $" {name} {value}";
    private static string List(int[] values) => $"[{string.Join(',', values)}]";
    private static string Given(int[] values) => values.All(v => v == 0) ? "" : " " + List(values);

    private static string Filters(string name, CardFilterType[] types, int[][] values) =>
        types[0] == CardFilterType.None
            ? ""
            : $" {name} " + string.Join(' ', types.Select((type, i) => type == CardFilterType.None ? "" : $"{(int)type}{Given(values[i])}")).TrimEnd();
}
