namespace Client.Scenes.Fight;

/// <summary>What may be looked at while the other side acts.</summary>
public sealed partial class SceneFight
{
    private WaitingTouch? _waitingTouch;

    /// <summary>Runs beside the fight for as long as it lasts. A finger that rests on the board hurries the computer.</summary>
    public StateStackResult SqStateWaitAsPlayer(StateStack s)
    {
        var waits = Context.TurnProgress == TurnProgressId.Mulligan_Sync || Context.StandUpFinished && Context.InitiativePlayer != Context.P1;
        Context.IsHurried = waits && Context.CanHurry && IsTouching && (Context.IsHurried || LongTapped && !IsInOpenHand(GetCardNodesAtNativePosition()));
        _finger.Hurry(Context.IsHurried);
        return Context.P1.IsManualOperation && waits ? Touch(s, Context.P1, _waitingTouch ??= new()) : StateStackResult.Yield;
    }

    /// <summary>Watching ends when both players have been away for a while.</summary>
    public StateStackResult SqStateWaitAsSpectator(StateStack s)
    {
        var model = Model!;
        var isAlone = !Context.Finished && model.CommManager.InRoom && model.ActivePlayerCount == 0;
        model.WaitTimeCounter += isAlone ? Director.DeltaTime : -Director.DeltaTime;
        if (model.HasWaitTimeOver)
        {
            Context.SetErrorCode(FightErrorCode.OpponentDidNotReturn, "FIGHT-FRIEND_LOST_FIGHTERS");
            MainState.Init(CoStateExit(MainState));
            s.Pull();
            return StateStackResult.Yield;
        }

        return Context.StandUpFinished && Context.P1.IsManualOperation && CommandManager.IsEmpty
            ? Touch(s, Context.P1, _waitingTouch ??= new())
            : StateStackResult.Yield;
    }

    /// <summary>Nothing can be played: cards are only enlarged.</summary>
    private sealed class WaitingTouch : TouchPolicy
    {
        public override bool IsOnlyLooking => true;
        public override StateStackResult? Drag(StateStack s, CardNodes card, Vector2 moved) => null;
    }
}
