namespace Sixfold.Shared;

/// <summary>The rows of one ability. Its parts have its id plus a digit.</summary>
public static class AbilityRows
{
    public static IEnumerable<object> Write(Ability a, long id)
    {
        yield return new AbilityRecord
        {
            Id = id,
            Keyword = (int)a.Keyword,
            TypeId = (int)a.Type,
            InvocatingArea = a.Area,
            CountLimitBreak = a.LimitBreak,
            IsMust = a.IsMust,
            IsInvocation = a.Type != AbilityType.Continuos,
            ShouldShowInfo = a.IsAutomatic && !a.IsTimed && a.Keyword != AbilityKeyword.Forerunner,
            TriggerConditionId = a.Trigger == null ? 0 : id,
            InvokeConditionIds = Ids(id, a.Conditions.Count, 2),
            InvokeCostIds = Ids(id, a.Costs.Count, 4),
            AbilityEffectIds = Ids(id, a.Effects.Count, 6),
        };
        if (a.Trigger != null) yield return Trigger(a, id);
        for (var i = 0; i < a.Conditions.Count; i++) yield return Condition(a.Conditions[i].Phrase, Id(id, i));
        for (var i = 0; i < a.Costs.Count; i++) yield return Cost(a.Costs[i], Id(id, i));
        for (var i = 0; i < a.Effects.Count; i++) yield return Effect(a.Effects[i], Id(id, i));
    }

    /// <summary>The engine takes row 0 for whatever an ability doesn't have.</summary>
    public static IEnumerable<object> Empty { get; } =
        [new TriggerConditionRecord(), new InvokeConditionRecord(), new InvokeCostRecord(), new AbilityEffectRecord()];

    private static long Id(long ability, int index) => ability * 10 + index + 1;
    private static long[] Ids(long ability, int count, int length) => [.. Enumerable.Range(0, length).Select(i => i < count ? Id(ability, i) : 0)];

    private static TriggerConditionRecord Trigger(Ability a, long id)
    {
        var row = new TriggerConditionRecord { Id = id, UniqueType = (byte)a.Once, Type = a.Trigger!.Kind.Number, Values = a.Trigger.Values };
        (row.Card1Filter1, row.Card1Filter1Values) = Filter(a.Trigger, 0, 0);
        (row.Card1Filter2, row.Card1Filter2Values) = Filter(a.Trigger, 0, 1);
        (row.Card2Filter1, row.Card2Filter1Values) = Filter(a.Trigger, 1, 0);
        (row.Card2Filter2, row.Card2Filter2Values) = Filter(a.Trigger, 1, 1);
        return row;
    }

    private static InvokeConditionRecord Condition(Phrase p, long id)
    {
        var row = new InvokeConditionRecord { Id = id, Type = p.Kind.Number, Values = p.Values };
        (row.CardFilter1, row.CardFilter1Values) = Filter(p, 0, 0);
        (row.CardFilter2, row.CardFilter2Values) = Filter(p, 0, 1);
        return row;
    }

    private static InvokeCostRecord Cost(Step s, long id)
    {
        var row = new InvokeCostRecord
        {
            Id = id,
            Keyword = s.Keyword?.Kind.Number ?? 0,
            TargetType = s.Target?.Kind.Number ?? 0,
            TargetValues = Values(s),
            ExecutionType = s.Execution?.Kind.Number ?? 0,
            ExecutionValues = s.Execution?.Values ?? new int[3],
            MayResolveImproper = s.Anyway,
            ShouldPriorCostPay = s.Early,
        };
        (row.TargetCardFilter1, row.TargetCardFilter1Values) = Filter(s.Target, 0, 0);
        (row.TargetCardFilter2, row.TargetCardFilter2Values) = Filter(s.Target, 0, 1);
        return row;
    }

    private static AbilityEffectRecord Effect(Step s, long id)
    {
        var row = new AbilityEffectRecord
        {
            Id = id,
            ConditionType = s.Condition?.Kind.Number ?? 0,
            ConditionValues = s.Condition?.Values ?? new int[4],
            Keyword = s.Keyword?.Kind.Number ?? 0,
            TargetType = s.Target?.Kind.Number ?? 0,
            TargetValues = Values(s),
            ExecutionType = s.Execution?.Kind.Number ?? 0,
            ExecutionValues = s.Execution?.Values ?? new int[3],
        };
        (row.ConditionCardFilter1, row.ConditionCardFilter1Values) = Filter(s.Condition, 0, 0);
        (row.ConditionCardFilter2, row.ConditionCardFilter2Values) = Filter(s.Condition, 0, 1);
        (row.TargetCardFilter1, row.TargetCardFilter1Values) = Filter(s.Target, 0, 0);
        (row.TargetCardFilter2, row.TargetCardFilter2Values) = Filter(s.Target, 0, 1);
        return row;
    }

    private static int[] Values(Step s) => (s.Target ?? s.Keyword)?.Values ?? new int[4];

    private static (int, int[]) Filter(Phrase? phrase, int card, int filter) =>
        phrase?.FiltersOf(card).ElementAtOrDefault(filter) is { } f ? (f.Kind.Number, f.Values) : (0, new int[3]);
}
