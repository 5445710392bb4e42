namespace Client.Scenes.Fight.AI;

/// <summary>Hands out the card and circle of the place's first unit in the given order; 0 and 0 if there is none.</summary>
public sealed class FlexibleIntCircleId : ActingState
{
    public UnitPlace Place;
    public UnitSorting[] Sortings = [];

    protected override void Act()
    {
        var first = Sorted(Units(Place), Sortings).FirstOrDefault();
        HandOut(first?.Id ?? 0, (long)(first?.CircleId ?? CircleId.None));
    }
}

/// <summary>The same for the candidates of an ability's choice.</summary>
public sealed class FlexibleLongTargetUnitsId : ActingState
{
    public UnitSorting[] Sortings = [];

    protected override void Act()
    {
        var first = Sorted(Context.TargetContext?.TargetUnits, Sortings).FirstOrDefault();
        HandOut(first?.Id ?? 0, (long)(first?.CircleId ?? CircleId.None));
    }
}

/// <summary>Hands out the cards of a group, each as often as it names the group.</summary>
public sealed class FlexibleUnitIdAtGroupName : ActingState
{
    public UnitPlace Place;
    public long SelectGroupId;

    protected override void Act() => HandOut([.. Valid(Place).SelectMany(unit => unit.NameGroupIds.Where(id => id == SelectGroupId).Select(_ => unit.Id))]);
}
