using Client.DataModel.Tables;
using Client.Scenes.Fight;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Not mistakes, but worth knowing: tables that are still thin, and words that no card uses.</summary>
public static class Remarks
{
    private static readonly Dictionary<Type, int> Wanted = new()
    {
        [typeof(DeckTable)] = 7,
        [typeof(CharacterTable)] = 5,
        [typeof(MainStoryDataTable)] = 7,
        [typeof(MissionTable)] = 12,
        [typeof(QuestTable)] = 20,
        [typeof(ItemTable)] = 10,
        [typeof(EmoteListTable)] = 25,
        [typeof(CharacterFightDeckTable)] = 10,
        [typeof(SleeveTable)] = 4,
        [typeof(ClanLvTable)] = 20,
    };

    public static IEnumerable<string> Of(Compiler compiler)
    {
        var thin = compiler.Data.Tables.Where(t => t.Rows.Count < Wanted.GetValueOrDefault(t.GetType()))
            .Select(t => $"{t.GetType().Name[..^"Table".Length]} {t.Rows.Count} of {Wanted[t.GetType()]}").ToArray();
        if (thin.Length > 0) yield return $"still few rows: {string.Join(", ", thin)}";
        foreach (var remark in EmptyTables.Remarks(compiler.Data)) yield return remark;
        var used = Used(compiler.Data);
        foreach (var family in compiler.Language.Kinds.Where(k => !k.Is("nothing") && !used.Contains((k.Family, k.Number))).GroupBy(k => k.Family))
            yield return $"no card uses the {family.Key} {string.Join(", ", family.Select(k => k.Name))}";
    }

    private static HashSet<(string, int)> Used(MasterData data)
    {
        var used = new HashSet<(string, int)>();
        void Filters(params IEnumerable<CardFilterType> types) => used.UnionWith(types.Select(t => ("filter", (int)t)));
        foreach (var t in data.Get<TriggerConditionTable>().Records)
        {
            used.Add(("trigger", t.Type));
            Filters(t.Card1FilterTypes.Concat(t.Card2FilterTypes));
        }

        foreach (var c in data.Get<InvokeConditionTable>().Records)
        {
            used.Add(("condition", c.Type));
            Filters(c.CardFilterTypes);
        }

        foreach (var c in data.Get<InvokeCostTable>().Records)
        {
            used.UnionWith([("cost", c.Keyword), ("target", c.TargetType), ("execution", c.ExecutionType)]);
            Filters(c.CardFilterTypes);
        }

        foreach (var e in data.Get<AbilityEffectTable>().Records)
        {
            used.UnionWith([("cost", e.Keyword), ("target", e.TargetType), ("execution", e.ExecutionType), ("condition", e.ConditionType)]);
            Filters(e.TargetCardFilterTypes.Concat(e.ConditionCardFilterTypes));
        }

        return used;
    }
}
