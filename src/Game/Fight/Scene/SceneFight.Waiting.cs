namespace Client.Scenes.Fight;

/// <summary>What may be looked at while the other side acts.</summary>
public sealed partial class SceneFight
{
    private WaitingTouch? _waitingTouch;

    /// <summary>Runs beside the fight for as long as it lasts.</summary>
    public StateStackResult SqStateWaitAsPlayer(StateStack s)
    {
        var waits = Context.TurnProgress == TurnProgressId.Mulligan_Sync || Context.StandUpFinished && Context.InitiativePlayer != Context.P1;
        return Context.P1.IsManualOperation && waits ? Touch(s, Context.P1, _waitingTouch ??= new()) : StateStackResult.Yield;
    }

    /// <summary>Nothing is played: cards only come nearer.</summary>
    private sealed class WaitingTouch : TouchPolicy
    {
        public override bool DragsInFan => false;
        public override bool IsOnlyLooking => true;
        public override StateStackResult? Drag(StateStack s, CardNodes card, Vector2 moved) => null;
    }

    public StateStackResult SqStateWaitAsSpectator(StateStack s) => NotBuilt.Answer(StateStackResult.Yield);
    public StateStackResult SqStateSpectator(StateStack s) => NotBuilt.Answer(StateStackResult.Yield);
    public StateStackResult SqStateSpectatorBeforeStandUp(StateStack s) => NotBuilt.Answer(StateStackResult.Yield);
}
