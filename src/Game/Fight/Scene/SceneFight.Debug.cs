namespace Client.Scenes.Fight;

/// <summary>
/// F1 opens the developers' screen in their fights. It waits until the turn player may decide something: there its commands are in nobody's way,
/// and the phase starts afresh after them.
/// </summary>
public sealed partial class SceneFight
{
    private bool _debugWanted;

    private bool MayOpenDebug =>
        _debugWanted && Context.TurnProgress is TurnProgressId.RidePhase_Playable or TurnProgressId.MainPhase_Playable or TurnProgressId.BattlePhase_Playable;

    /// <summary>A decision in progress starts over.</summary>
    private void UpdateDebug()
    {
        if (Input.Pressed("f1") && HasFocus && Context.StandUpFinished && (Context.IsDebugFight || DebugHelper.IsDebugBuild)) _debugWanted = true;
        if (!MayOpenDebug || !IsIdle(MainState.CurrentProcess)) return;
        LetGo();
        MainState.Pull();
    }

    private bool IsIdle(StateStackDelegate? procedure) => procedure == SqStateRide_Idle || procedure == SqStateMain_Idle || procedure == SqStateBattle_Idle;

    private StateStackResult SqStateDebug(StateStack s)
    {
        if (s.Began)
        {
            _debugWanted = false;
            Context.TurnPlayer.PauseCountDown(true);
            Open(s, "Fight_Debug", InFocus<LayerDebug>(layer => s.Extra = layer));
            return StateStackResult.Yield;
        }

        if (s.Extra is not LayerDebug { ExitCode: LayerDebug.CommandsGiven }) return Leave(s);
        s.Swap(SqStateCheck);
        return Issue(s, CommandManager.CreateCheckTiming());
    }
}
