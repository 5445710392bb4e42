namespace Client.Scenes.Fight;

/// <summary>Rear-guard circles of one player that a rule allows.</summary>
internal sealed class RCircleSelector(ExecutionContext execution, AbilityContext ability, PlayerContext player, RCircleSelector.Rule allows) : ICircleSelector
{
    internal delegate bool Rule(CircleId circle, AbilityContext ability, PlayerContext player);

    private UnitContext[]? _units;

    public UnitContext[] Units => _units ??= [.. execution.UniqueIds.Select(Unit).OfType<UnitContext>().Where(UnitContext.IsValid)];
    public CircleId[] SelectableCircles => [.. Enum.GetValues<CircleId>().Where(circle => IsSelectableFunc(circle, player.Index))];
    public bool IsSelectable => SelectableCircles.Length >= Math.Max(1, Units.Length);
    public bool ShouldSkipUI => !IsSelectable || Units.Length == 0 || Units.Length == 1 && SelectableCircles.Length == 1;

    public bool IsSelectableFunc(CircleId circleId, int playerIndex) =>
        playerIndex == player.Index && FightUtil.IsRearguardCircle(circleId) && allows(circleId, ability, player);

    public CircleId[] AutoResolverFunc()
    {
        var circles = SelectableCircles.ToList();
        while (circles.Count > Units.Length) circles.RemoveAt(Chance.Decide.Int(0, circles.Count));
        return [.. circles];
    }

    public void SetUpChooseLayer(SceneLayerBase layer, string text, Action<UnitContext[], CircleId[]> onChosen, Action? onCancel) =>
        ((LayerChooseCircle)layer).Setup(player, Units, AbilityUtil.IntValueToFlag(execution.Values.ElementAtOrDefault(1)), text, IsSelectableFunc, AutoResolverFunc, onChosen, onCancel, ability);

    /// <summary>A card from outside the fight has no id yet.</summary>
    private UnitContext? Unit(int uniqueId, int index)
    {
        if (uniqueId != 0) return player.FindUnitWithUniqueId(uniqueId);
        var unit = new UnitContext();
        unit.Setup(player, execution.UnitIds.ElementAtOrDefault(index), execution.TriggerIds.ElementAtOrDefault(index), needsNewUniqueId: false);
        return unit;
    }
}
