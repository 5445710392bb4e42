namespace Client.Scenes.Fight;

/// <summary>How a decision ends, whoever made it.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateRide_Exit(StateStack s)
    {
        var player = Context.TurnPlayer;
        player.PauseCountDown(true);
        player.ResetSelectableHandUnitCondition();
        player.SetSelectableHandCards(useGlow: false);
        player.ResetCircleGlow();
        Model!.ResetInterfaceInfo();
        return IssueLast(s, new CommandSyncTime(player), Go(TurnProgressId.RidePhase_Check2));
    }

    public StateStackResult SqStateMain_Exit(StateStack s)
    {
        var player = Context.TurnPlayer;
        SelectedCard = DraggingCard = BrowsingCard = null;
        player.PauseCountDown(true);
        player.ResetCircleGlow();
        Model!.ResetInterfaceInfo();
        return IssueLast(s, new CommandSyncTime(player), Go(TurnProgressId.MainPhase_End));
    }

    /// <summary>After a call and its check timing.</summary>
    public StateStackResult SqStateMain_CallEnd(StateStack s)
    {
        ProgrammableWaitEnd("call_end");
        if (Context.TurnPlayer is { IsOwner: true, HasIntercept: true }) Model!.Explain(InterfaceInfo.Told_Guard);
        return Leave(s);
    }

    public StateStackResult SqStateBattle_Exit(StateStack s)
    {
        Model!.ResetInterfaceInfo();
        Context.TurnPlayer.PauseCountDown(true);
        return IssueLast(s, new CommandSyncTime(Context.TurnPlayer), Go(TurnProgressId.BattlePhase_End));
    }
}
