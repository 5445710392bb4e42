namespace Client.Scenes.Fight.AI;

/// <summary>Writes what an ability's cost or effect takes.</summary>
public abstract class TargetResult : ActingState
{
    public Function Function;

    /// <summary>Adding keeps what was chosen before. The circles change only if one is given.</summary>
    protected void Write(IEnumerable<UnitContext> units, CircleId? circle = null)
    {
        var (before, chosen) = (Function == Function.Add ? Result.CommandTargetContext : new(), new IssuerOfCommandData([.. units]));
        Result.CommandTargetContext = new()
        {
            UniqueIds = [.. before.UniqueIds, .. chosen.UniqueIds],
            UnitIds = [.. before.UnitIds, .. chosen.UnitIds],
            TriggerIds = [.. before.TriggerIds, .. chosen.TriggerIds],
            CircleIds = circle is { } at ? [.. before.CircleIds, .. chosen.UniqueIds.Select(_ => at)] : Result.CommandTargetContext.CircleIds,
            Option = Result.CommandTargetContext.Option,
        };
    }
}

/// <summary>The best candidates; chance decides among equal ones.</summary>
public sealed class ResultAbilityTargetUnits : TargetResult
{
    public int SelectCount;
    public UnitSorting[] Sortings = [];

    protected override void Act()
    {
        var targets = Context.TargetContext?.TargetUnits ?? [];
        var candidates = UnitContext.IsValid(targets.FirstOrDefault())
            ? targets.Select(unit => (Key: Chance.Decide.Float(), Unit: unit)).OrderBy(item => item.Key).Select(item => item.Unit)
            : [];
        Write(Sorted(candidates, Sortings).Take(SelectCount));
    }
}

/// <summary>The first of the saved target list.</summary>
public sealed class ResultDataTargetUnits : TargetResult
{
    public int SelectCount;

    protected override void Act() => Write(TemporaryData.SaveTargetAbilityUnitContext.Take(SelectCount));
}

public sealed class ResultCallAbility : TargetResult
{
    public CircleId CircleId;
    public UnitSorting[] Sortings = [];

    protected override void Act()
    {
        if (Context.TargetContext?.TargetUnits is { Count: > 0 } targets) Write(Sorted(targets, Sortings, CircleId).Take(1), CircleId);
    }
}

public sealed class ResultCallDataTargetAbility : TargetResult
{
    public CircleId CircleId;

    protected override void Act()
    {
        if (TemporaryData.SaveTargetAbilityUnitContext.Count > 0) Write(TemporaryData.SaveTargetAbilityUnitContext.Take(1), CircleId);
    }
}

/// <summary>A given card, or one with its name; otherwise the best candidates.</summary>
public sealed class ResultAbilityFlexibleUnitId : TargetResult
{
    /// <summary>A card's id divided by this is the id of its name.</summary>
    private const int BehindName = 10_000;

    public int SelectCount;
    public ValueForInt CircleId = null!;
    public ValueForLong FlexibleUnitId = null!;
    public bool IsNameId;
    public UnitSorting[] Sortings = [];

    protected override void Act()
    {
        if (Context.TargetContext?.TargetUnits is not { Count: > 0 } targets) return;
        var id = FlexibleUnitId.GetValue();
        var match = targets.FindLast(unit => IsNameId ? unit.CardNameId == id / BehindName : unit.Id == id);
        Write(match != null ? [match] : Sorted(targets, Sortings).Take(SelectCount), (CircleId)CircleId.GetValue());
    }
}

public sealed class ResultAbilityOption : ActingState
{
    public int Option;

    protected override void Act()
    {
        Log.AddLineText($"設定するOption番号 : {Option}");
        Result.CommandTargetContext = new([.. Context.TargetContext?.TargetUnits ?? []]);
        Result.AbilityOption = Option;
    }
}

public sealed class ResultShouldInvokeAbility : ActingState
{
    public bool ShouldInvokeAbility;

    protected override void Act() => Result.ShouldInvokeAbility = ShouldInvokeAbility;
}
