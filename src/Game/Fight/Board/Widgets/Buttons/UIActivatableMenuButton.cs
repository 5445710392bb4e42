namespace Client.Scenes.Fight;

/// <summary>Opens the list of abilities that the player can use now.</summary>
public sealed class UIActivatableMenuButton : FightWidget
{
    [Scene] public Button? Button;

    public bool Activatable { get; private set; }

    public void ResetActivatable() => Activatable = false;

    public void UpdateActivatable()
    {
        Activatable = false;
        if (Context == null || Context.IsSpectatorRole || Context.TurnProgress != TurnProgressId.MainPhase_Playable || Context.TurnPlayer is not { IsOwner: true, IsCpuOperation: false } player) return;
        var units = new List<UnitContext>();
        player.GetSearchUnitsToList(units);
        Activatable = units.Exists(Context.AbilityManager!.HasActivatableAbility);
    }

    protected override void Follow(float dt)
    {
        if (Button != null) Button.Interactable = Model!.IsFieldButtonActive && Activatable;
    }
}
