namespace Client.Scenes.Fight;

/// <summary>Units on circles.</summary>
internal class UnitSelector(Predicate<UnitContext>? which = null) : CardSelector(ZoneId.Field, player => player.FieldUnits)
{
    public override string AssetNameChooseLayer => "Fight_ChooseFieldUnit";

    public override bool IsSelectableFunc(UnitContext unit) => which?.Invoke(unit) != false && base.IsSelectableFunc(unit);

    public override void SetUpChooseLayer(SceneLayerBase layer, Action<UnitContext[]> onChosen, Action? onCancel, string text) =>
        ((LayerChooseFieldUnit)layer).Setup(Player?.Index ?? 0, IsSelectableFunc, AutoResolverFunc, onChosen, onCancel, text, AskedCount, Adoption, Ability);
}

internal sealed class SpearheadSelector() : UnitSelector(unit => unit.IsSpearhead)
{
    public override ValueType[] UsedValueTypes { get; } = [ValueType.PlayerType];
}

/// <summary>At random, but from the front row only if the back row isn't enough.</summary>
internal sealed class UnitSelectorByRearPreferred : UnitSelector
{
    public override bool ShouldSkipUI => true;

    /// <summary>Continuous abilities leave nothing to chance: they take the first ones.</summary>
    protected override List<UnitContext> FindSelectable() => [.. base.FindSelectable().OrderBy(unit => unit.IsFrontPlaced)];

    public override UnitContext[] AutoResolverFunc()
    {
        var (rear, front) = (SelectableUnits.FindAll(unit => unit.IsRearPlaced), SelectableUnits.FindAll(unit => unit.IsFrontPlaced));
        var taken = new List<UnitContext>();
        while (taken.Count < AskedCount)
        {
            var row = rear.Count > 0 ? rear : front;
            if (row.Count == 0) break;
            var index = Chance.Decide.Int(0, row.Count);
            taken.Add(row[index]);
            row.RemoveAt(index);
        }
        return [.. taken];
    }
}
