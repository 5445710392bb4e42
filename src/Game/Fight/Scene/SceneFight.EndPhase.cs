namespace Client.Scenes.Fight;

/// <summary>The end of a turn: what lasts for the turn expires, and abilities may respond twice.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateEndPhase(StateStack s) => Play(s, FightPhase.End, Context.TurnPlayer, Context.TurnProgress switch
    {
        TurnProgressId.EndPhase_Start => EndPhase_Start,
        TurnProgressId.EndPhase_Main => EndPhase_Main,
        TurnProgressId.EndPhase_Check1 => EndPhase_Check1,
        TurnProgressId.EndPhase_Check2 => EndPhase_Check2,
        TurnProgressId.EndPhase_Finalize => EndPhase_Finalize,
        TurnProgressId.EndPhase_End => EndPhase_End,
        _ => null,
    });

    private StateStackResult EndPhase_Start(StateStack s, PlayerContext player) =>
        Issue(s, new CommandChangePhase(FightPhase.End, player.PreemptiveId), Go(TurnProgressId.EndPhase_Main));

    /// <summary>The procedure ends here, so the fight is saved once more before the phase goes on.</summary>
    private StateStackResult EndPhase_Main(StateStack s, PlayerContext player) =>
        IssueLast(s, new CommandDoEndPhase(player.PreemptiveId), Go(TurnProgressId.EndPhase_Check1));

    private StateStackResult EndPhase_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.EndPhase_Check2));
    private StateStackResult EndPhase_Check2(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.EndPhase_Finalize));
    private StateStackResult EndPhase_Finalize(StateStack s, PlayerContext player) =>
        Issue(s, new CommandFinalizeEndPhase(player.PreemptiveId), Go(TurnProgressId.EndPhase_End));
    private StateStackResult EndPhase_End(StateStack s, PlayerContext player) => Issue(s, new CommandEndOfPhase(FightPhase.End, FightPhase.Loop));
}
