namespace Client.Scenes.Fight;

/// <summary>One player's drop zone, the newest card first. No button leads here; <see cref="LayerZoneView"/> shows all piles.</summary>
public sealed class LayerZoneDrop : LayerViewBase
{
    [Scene] public ScrollArea? CardLocator;

    protected override UnitInfoMode ModeFor(CardNodes? card) => UnitInfoMode.Default;

    public override void SetPlayer(PlayerContext player)
    {
        base.SetPlayer(player);
        if (Counter != null) Counter.Text = $"{player.DropUnitCount}";
    }

    protected override void Open()
    {
        foreach (var unit in Player!.DropUnits.AsEnumerable().Reverse()) Copies.NewCardIs2DAddCopy(unit, CardLocator?.Content);
        CardRow.LayGrid(CardLocator, Copies.CopyCards);
    }

    protected override void Close() => Model!.ResetInstantMessage();
}
