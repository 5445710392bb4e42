namespace Client.Scenes.Fight;

/// <summary>A lead unit with the newest cards of its soul.</summary>
public sealed class LayerSoul : LayerViewBase
{
    private const int MaxShown = 4;
    private const float CardScale = 0.64f;

    /// <summary>Where the lead unit's card is.</summary>
    [Scene] public Transform? ShLocator;
    [Scene] public ScrollArea? CardLocator;
    /// <summary>Opens the whole soul.</summary>
    [Scene] public Button? SoulButton;

    protected override UnitInfoMode ModeFor(CardNodes? card) => UnitInfoMode.Soul;

    public override void SetPlayer(PlayerContext player)
    {
        base.SetPlayer(player);
        if (Counter != null) Counter.Text = $"{player.SoulUnitCount}";
    }

    /// <summary>The list that opens closes this screen.</summary>
    [SceneCall] public void OnClickedSoulView() => Model?.OnMenuButtonClicked(Player?.IsOwner == true ? MenuButtonId.SoulZone1 : MenuButtonId.SoulZone2);

    protected override void Open()
    {
        Copies.NewCardIs2DAddCopy(Player!.SpearheadUnit, ShLocator)?.DispTotalPower(true);
        var soul = Player.SoulUnits.Where(UnitContext.IsValid).Reverse().Take(MaxShown)
            .Select(unit => Copies.NewCardIs2DAddCopy(unit, CardLocator?.Content)).OfType<CardNodes>().ToList();
        if (soul.Count > 0) CardRow.Lay(CardLocator, soul, CardScale, 1);
        if (SoulButton != null) SoulButton.Interactable = soul.Count > 0;
        Context!.DeactivateAbility();
    }

    protected override void Close() => Model!.ResetInstantMessage();
}
