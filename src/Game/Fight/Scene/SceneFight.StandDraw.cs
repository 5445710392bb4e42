namespace Client.Scenes.Fight;

/// <summary>What begins every turn: units stand up, the turn player draws.</summary>
public sealed partial class SceneFight
{
    /// <summary>After this many turns the player knows how the enemy plays.</summary>
    private const int KnowsEnemy = 3;

    public StateStackResult SqStateStandPhase(StateStack s) => Play(s, FightPhase.Stand, Context.TurnPlayer, Context.TurnProgress switch
    {
        TurnProgressId.StandPhase_Start => StandPhase_Start,
        TurnProgressId.StandPhase_Main => StandPhase_Main,
        TurnProgressId.StandPhase_Check1 => StandPhase_Check1,
        TurnProgressId.StandPhase_End => StandPhase_End,
        _ => null,
    });

    private StateStackResult StandPhase_Start(StateStack s, PlayerContext player)
    {
        if (TryHelpPeer(s)) return StateStackResult.Continue;
        if (Model!.OverlayLayer == null) BrowsingCard = null;
        if (!player.IsOwner && Context.CanHurry && Context.TurnCount > KnowsEnemy) Model.Explain(InterfaceInfo.Told_Hurry);
        return Issue(s, new CommandChangePhase(FightPhase.Stand, player.PreemptiveId), Go(TurnProgressId.StandPhase_Main));
    }

    private StateStackResult StandPhase_Main(StateStack s, PlayerContext player)
    {
        int[] ids = [.. player.FieldUnits.OfType<UnitContext>().Where(unit => UnitContext.IsValid(unit) && unit.IsStandable).Select(unit => unit.UniqueId)];
        return Issue(s, ids.Length > 0 ? new CommandStand(ids, CommandStand.StandReason.Phase, 0) : null, Go(TurnProgressId.StandPhase_Check1));
    }

    private StateStackResult StandPhase_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.StandPhase_End));
    private StateStackResult StandPhase_End(StateStack s, PlayerContext player) => Issue(s, new CommandEndOfPhase(FightPhase.Stand, FightPhase.Draw));

    public StateStackResult SqStateDrawPhase(StateStack s) => Play(s, FightPhase.Draw, Context.TurnPlayer, Context.TurnProgress switch
    {
        TurnProgressId.DrawPhase_Start => DrawPhase_Start,
        TurnProgressId.DrawPhase_Main => DrawPhase_Main,
        TurnProgressId.DrawPhase_Check1 => DrawPhase_Check1,
        TurnProgressId.DrawPhase_End => DrawPhase_End,
        _ => null,
    });

    private StateStackResult DrawPhase_Start(StateStack s, PlayerContext player) => Issue(s, Go(TurnProgressId.DrawPhase_Main));

    /// <summary>The player who moves second draws one more card in the first turn.</summary>
    private StateStackResult DrawPhase_Main(StateStack s, PlayerContext player) =>
        Issue(s, new CommandDraw(player.PreemptiveId, FightUtil.IsSecondFighterAndFirstTurn(Context) ? 2 : 1, CommandDraw.ReasonId.None, 0, false), Go(TurnProgressId.DrawPhase_Check1));

    private StateStackResult DrawPhase_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.DrawPhase_End));
    private StateStackResult DrawPhase_End(StateStack s, PlayerContext player) => Issue(s, new CommandEndOfPhase(FightPhase.Draw, FightPhase.Ride));
}
