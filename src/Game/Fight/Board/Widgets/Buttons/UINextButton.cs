namespace Client.Scenes.Fight;

/// <summary>Ends the ride phase, the main phase or the turn, and says which.</summary>
public sealed class UINextButton : FightWidget
{
    [Scene] public Button? Button;
    [Scene] public Label? Label;
    /// <summary>For skipping a ride although a better lead is at hand: riding is the thing to do.</summary>
    [Scene] public Color QuietColor = new(0.72f, 0.68f, 0.85f);

    protected override void Follow(float dt)
    {
        if (Context!.IsSpectatorRole)
        {
            // Spectators can't end anybody's phase.
            GameHelper.SetActive(Object, false);
            return;
        }

        var player = Context.TurnPlayer;
        var allowed = (player.IsOwner && Context.IsPlayerRole || Context.IsSinglePlayer && player.IsManualOperation)
            && (!Context.IsTutorialFight || player.IsOwner);
        allowed &= Model!.IsFieldButtonActive || Model.TakesNextAhead;
        if (Button != null) Button.Interactable = allowed;
        // While the computer plays for the player, the label still shows how far it has got.
        if (!allowed && !(player.IsOwner && Context.IsPlayerRole)) return;
        // The first player has no battle in the first turn.
        var text = Context.InRideProgress ? "RIDE_SKIP"
            : Context.InMainProgress && !(Context.TurnCount == 1 && player.IsFirstAttacker) ? "BATTLE"
            : Context.InMainProgress || Context.InBattleProgress ? "TURN_END" : "";
        if (text != "") Say(Label, GameData.GetLocalizedText("FIGHT-NEXTBUTTON-" + text));
        if (Button?.Face != null) Button.Face.Color = Context.InRideProgress && player.HasBetterLead ? QuietColor : Color.White;
    }
}

/// <summary>Shows the buttons once both players have stood up.</summary>
public sealed class UIButtonController : FightWidget
{
    [Scene] public SceneObject? Group, Drawer;

    protected override void Follow(float dt)
    {
        var shown = !Context!.IsTutorialFight && Context.StandUpFinished;
        GameHelper.SetActive(Group, shown);
        GameHelper.SetActive(Drawer, shown);
    }
}
