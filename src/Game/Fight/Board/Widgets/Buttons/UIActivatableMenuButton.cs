namespace Client.Scenes.Fight;

/// <summary>Opens the list of abilities that the player can use now. Hidden while there are none.</summary>
public sealed class UIActivatableMenuButton : FightWidget
{
    private const float FadeSeconds = 0.2f;

    [Scene] public Button? Button;
    [Scene] public Group? Fade;

    public bool Activatable { get; private set; }

    public void ResetActivatable() => Activatable = false;

    public void UpdateActivatable()
    {
        Activatable = false;
        if (Context == null || Context.IsSpectatorRole || Context.TurnProgress != TurnProgressId.MainPhase_Playable
            || Context.TurnPlayer is not { IsOwner: true, IsCpuOperation: false } player)
            return;
        var units = new List<UnitContext>();
        player.GetSearchUnitsToList(units);
        Activatable = units.Exists(Context.AbilityManager!.HasActivatableAbility);
        if (Activatable) Model!.Explain(InterfaceInfo.Told_Abilities);
    }

    protected override void Follow(float dt)
    {
        if (Button != null) Button.Interactable = Model!.IsFieldButtonActive && Activatable;
        if (Fade == null) return;
        Fade.Alpha = Math.Clamp(Fade.Alpha + (Activatable ? dt : -dt) / FadeSeconds, 0, 1);
        GameHelper.SetActive(Fade, Fade.Alpha > 0);
    }
}
