namespace Client.Scenes.Fight;

/// <summary>What all questions show beside their cards, and how they wait for a lost connection.</summary>
public abstract partial class LayerChooseBase
{
    private int _lastSerialNoP1, _lastSerialNoP2;

    /// <summary>The opponent's client has answered meanwhile: a command has arrived that is newer than any known when the screen opened.</summary>
    private bool WasAutoResolved => HasGoneOn(Context!.P1, _lastSerialNoP1) || HasGoneOn(Context.P2, _lastSerialNoP2);

    protected virtual void InitLayerContext()
    {
        GameHelper.SetActive(CancelButton, IsCancelable && !Context!.IsTutorialFight);
        if (CancelLabel != null) CancelLabel.Text = GameData.GetLocalizedText(CancelText);
        Info?.Setup(Model!, Ability?.Owner, Ability?.Id ?? 0);
        Model!.DeactiveAbilityInfo();
        Copies.ShowPanel(Body);
        FieldButton?.ShowViewButton();
    }

    /// <summary>Beside the cancel button, or alone in the middle.</summary>
    protected void Place(Button? decide)
    {
        if (decide == null || CancelButton == null) return;
        decide.Transform.AnchoredPosition =
            decide.Transform.AnchoredPosition with { X = CancelButton.Object.Active ? -CancelButton.Transform.AnchoredPosition.X : 0 };
    }

    /// <summary>Holds the button that shows both fields.</summary>
    private UIZonePanel? FieldButton => Model!.MainLayerContext?.P1.ZonePanel;

    private string CancelText =>
        "FIGHT-ABILITY-CANCEL_" + (!AbilityContext.IsValid(Ability) || Context!.AbilityManager!.ContainMultipleTpNAutos(Ability) ? "BACKTOSTART" : Ability.IsActivated ? "ACTIVATE" : "INVOKE");

    private StateStackResult SqStateDisconnectIdle(StateStack s)
    {
        ShouldDive = true;
        FieldButton?.HideViewButton();
        if (Model!.InResyncState || !Model.CommEnabled) return StateStackResult.Yield;
        if (WasAutoResolved) s.Pull();
        else
        {
            FieldButton?.ShowViewButton();
            s.Swap(SqStateIdle);
        }

        return StateStackResult.Continue;
    }

    private static bool HasGoneOn(PlayerContext player, int known) => player.LatestSerialNo != 0 && !player.IsValidSerialNo(known + 2);
}
