namespace Client.Scenes.Fight;

/// <summary>The ride phase around its one decision.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateRidePhase(StateStack s) => Play(s, FightPhase.Ride, Context.TurnPlayer, Context.TurnProgress switch
    {
        TurnProgressId.RidePhase_Start => RidePhase_Start,
        TurnProgressId.RidePhase_Init => RidePhase_Init,
        TurnProgressId.RidePhase_Check1 => RidePhase_Check1,
        TurnProgressId.RidePhase_Playable => RidePhase_Playable,
        TurnProgressId.RidePhase_Check2 => RidePhase_Check2,
        TurnProgressId.RidePhase_End => RidePhase_End,
        _ => null,
    });

    /// <summary>The lead unit's grade, or one more.</summary>
    public static bool CanRideHandUnit(PlayerContext player, UnitContext unit) =>
        player.HandUnits.Contains(unit) && player.SpearheadUnit is { } lead && unit.Grade >= lead.Grade && unit.Grade <= lead.Grade + 1;

    private StateStackResult RidePhase_Start(StateStack s, PlayerContext player) =>
        Issue(s, new CommandChangePhase(FightPhase.Ride, player.PreemptiveId), Go(TurnProgressId.RidePhase_Init));

    private StateStackResult RidePhase_Init(StateStack s, PlayerContext player)
    {
        if (player.IsManualOperation)
        {
            SpreadHand(player);
            ShowRides(player);
        }
        return Issue(s, Go(TurnProgressId.RidePhase_Check1));
    }

    private StateStackResult RidePhase_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.RidePhase_Playable));

    private StateStackResult RidePhase_Playable(StateStack s, PlayerContext player)
    {
        ShowRides(player);
        if (player.RideEnable) s.Push(player.IsManualOperation ? SqStateRide_Idle : SqStateRide_AI);
        else
        {
            s.Push(SqStateRide_Exit);
            InstantMessageHelper.TryRequestWhenRideDisable(Model!, player);
        }
        return StateStackResult.Continue;
    }

    private StateStackResult RidePhase_Check2(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.RidePhase_End));
    private StateStackResult RidePhase_End(StateStack s, PlayerContext player) => IssueLast(s, new CommandEndOfPhase(FightPhase.Ride, FightPhase.Main));

    private static void ShowRides(PlayerContext player)
    {
        player.IsSelectableHandUnit = CanRideHandUnit;
        player.SetSelectableHandCards(useGlow: true);
        player.SetCircleGlow(circle => circle == CircleId.S);
    }

    /// <summary>So that its cards can be told apart.</summary>
    private static void SpreadHand(PlayerContext player)
    {
        if (player.UseAutoLayout && player.HandsLayoutMode == HandsLayoutMode.Arc) player.ToggleHandsLayoutMode();
    }
}
