namespace Client.Scenes.Fight;

/// <summary>What one effect counts for the effects after it, or for a later ability of the same unit.</summary>
public sealed partial class AbilityManager
{
    private delegate void SetReferenceDelegate(AbilityManager manager, AbilityContext ability, int[] values, int[] targetIds);

    private static readonly Dictionary<ExecutionType, SetReferenceDelegate> SetReferenceDelegates = new()
    {
        [ExecutionType.RefTargetCount] = (manager, ability, values, ids) => manager.Store(ids.Length, ability, values),
        [ExecutionType.RefTargetBPower] = (manager, ability, _, ids) => ability.SetReferenceValue(manager.GetUnitsFrom(ids).Sum(unit => unit.Power)),
        [ExecutionType.RefUniqueIds] = (_, ability, _, ids) => ability.SetReferenceValue(ids),
        [ExecutionType.RefDrawCount] = Counting<InductionWhenDraw>((induction, _, _, _) => induction.Count),
        [ExecutionType.RefRetireRgCount] = Counting<InductionWhenRetire>((induction, owner, side, context) => induction.GetRgCount(owner, side, context)),
        [ExecutionType.RefToSoulCount] = Counting<InductionWhenSendToSoul>((induction, owner, side, context) => induction.GetSendCount(owner, side, context)),
        [ExecutionType.RefRestRgCount] = Counting<InductionWhenRest>((induction, owner, side, context) => induction.GetRgCount(owner, side, context)),
    };

    private readonly List<(int Value, int SourceId)> _refValues = [];

    public void SetRef(ExecutionContext execution, AbilityContext ability)
    {
        if (SetReferenceDelegates.TryGetValue(execution.Type, out var set)) set(this, ability, execution.Values, execution.UniqueIds);
    }

    public void AddRefValue(int value, int uniqueId) => _refValues.Add((value, uniqueId));
    /// <summary>The first value that was stored; 0 = none.</summary>
    public int GetRefValue(int uniqueId) => _refValues.Find(entry => entry.SourceId == uniqueId).Value;
    public void RemoveRefValue(int uniqueId) => _refValues.RemoveAll(entry => entry.SourceId == uniqueId);

    /// <summary>Adds up all events of a kind that triggered the ability. The third value names a side.</summary>
    private static SetReferenceDelegate Counting<T>(Func<T, UnitContext, int, IFightContext, int> count) => (manager, ability, values, _) =>
        manager.Store(ability.Inductions.OfType<T>().Sum(induction => count(induction, ability.Owner!, values.ElementAtOrDefault(2), manager.Context!)), ability, values);

    /// <summary>If the first value is 1, the number is kept beyond this invocation.</summary>
    private void Store(int number, AbilityContext ability, int[] values)
    {
        if (AbilityUtil.IntValueToFlag(values.ElementAtOrDefault(0))) AddRefValue(number, ability.OwnerId);
        else ability.SetReferenceValue(number);
    }
}
