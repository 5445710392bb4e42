namespace Client.Scenes.Fight.AI;

/// <summary>
/// Lists the opponent's units in the order in which to attack them. Interceptors shield all others:
/// if there is one in the front row, only such units are listed.
/// </summary>
public abstract class HateOrderState : ActingState
{
    private static readonly UnitPlace[] Columns = [UnitPlace.OppoCenterCircles, UnitPlace.OppoLeftCircles, UnitPlace.OppoRightCircles];

    protected abstract UnitSorting[] Order { get; }

    protected override void Act()
    {
        List<UnitContext> units = [.. Columns.SelectMany(Units).OfType<UnitContext>()];
        if (units.Exists(Intercepts)) units.RemoveAll(unit => !Intercepts(unit));
        TemporaryData.HateOrderTargetUnitList.Clear();
        TemporaryData.HateOrderTargetUnitList.AddRange(Sorted(units, Order));
    }

    private static bool Intercepts(UnitContext unit) => unit.HasInterceptSkill && unit.IsRearguard && unit.IsFrontPlaced;
}

public sealed class CreateHateOrderTargetUnitList : HateOrderState
{
    private static readonly UnitSorting[] Usual =
        [UnitSorting.FrontPlaced, UnitSorting.CircleSH, UnitSorting.RearPlaced, UnitSorting.BoostActivate, UnitSorting.HighPower];

    protected override UnitSorting[] Order => Usual;
}

public sealed class CreateHateOrderSelectTargetList : HateOrderState
{
    public UnitSorting[] UnitSorting = [];

    protected override UnitSorting[] Order => UnitSorting;
}

/// <summary>Moves on to the next target.</summary>
public sealed class RemoveHateOrderTargetUnitList : ActingState
{
    protected override void Act()
    {
        if (TemporaryData.HateOrderTargetUnitList.Count > 0) TemporaryData.HateOrderTargetUnitList.RemoveAt(0);
    }
}

/// <summary>Saves the candidates of an ability's choice, the best first.</summary>
public sealed class CreateAbilityTargetList : ActingState
{
    public Function Function;
    public UnitSorting[] Sortings = [];

    protected override void Act()
    {
        if (Function == Function.Assign) TemporaryData.SaveTargetAbilityUnitContext.Clear();
        TemporaryData.SaveTargetAbilityUnitContext.AddRange(Sorted(Context.TargetContext?.TargetUnits, Sortings));
    }
}

public sealed class SortAgainAbilityTargetList : ActingState
{
    public UnitSorting[] Sortings = [];

    protected override void Act() => TemporaryData.SaveTargetAbilityUnitContext = Sorted(TemporaryData.SaveTargetAbilityUnitContext, Sortings);
}

public sealed class RemoveAbilityTargetList : ActingState
{
    protected override void Act()
    {
        if (TemporaryData.SaveTargetAbilityUnitContext.Count > 0) TemporaryData.SaveTargetAbilityUnitContext.RemoveAt(0);
    }
}

/// <summary>Removes all copies of a card.</summary>
public sealed class RemoveAbilityTargetUnitId : ActingState
{
    public ValueForLong UnitId = null!;

    protected override void Act()
    {
        var id = UnitId.GetValue();
        if (id != 0) TemporaryData.SaveTargetAbilityUnitContext.RemoveAll(unit => unit.Id == id);
    }
}
