namespace Client.Scenes.Fight;

/// <summary>The main phase around its decisions.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateMainPhase(StateStack s) => Play(s, FightPhase.Main, Context.TurnPlayer, Context.TurnProgress switch
    {
        TurnProgressId.MainPhase_Start => MainPhase_Start,
        TurnProgressId.MainPhase_Check1 => MainPhase_Check1,
        TurnProgressId.MainPhase_Playable => MainPhase_Playable,
        TurnProgressId.MainPhase_End => MainPhase_End,
        _ => null,
    });

    /// <summary>No higher grade than the lead unit's.</summary>
    public static bool CanCallHandUnit(PlayerContext player, UnitContext unit) =>
        player.HandUnits.Contains(unit) && player.SpearheadUnit is { } lead && unit.Grade <= lead.Grade;

    private StateStackResult MainPhase_Start(StateStack s, PlayerContext player)
    {
        SpreadHand(player);
        InstantMessageHelper.TryRequestWhenDeckRunsOut(Model!, player);
        return Issue(s, new CommandChangePhase(FightPhase.Main, player.PreemptiveId), Go(TurnProgressId.MainPhase_Check1));
    }

    private StateStackResult MainPhase_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.MainPhase_Playable));

    private StateStackResult MainPhase_Playable(StateStack s, PlayerContext player)
    {
        s.Push(player.IsManualOperation ? SqStateMain_Idle : SqStateMain_AI);
        player.IsSelectableHandUnit = CanCallHandUnit;
        player.SetSelectableHandCards(useGlow: true);
        player.SetActivatableCards();
        player.SetCircleGlow(FightUtil.IsRearguardCircle);
        if (player.IsManualOperation) Context.DeactivateAbility();
        if (player.IsOwner && WhatMatters(player) is var told and not InterfaceInfo.None) Model!.Explain(told);
        return StateStackResult.Continue;
    }

    private InterfaceInfo WhatMatters(PlayerContext player) =>
        player.Damage >= player.MaxDamage - 2 && !player.HasIntercept && player.HandUnits.Exists(unit => unit.HasInterceptSkill && CanCallHandUnit(player, unit)) ? InterfaceInfo.Told_FewLights
        : FightUtil.IsFirstFighterAndFirstTurn(Context) ? InterfaceInfo.Told_NoBattle
        : Context.TurnCount > 2 ? InterfaceInfo.Told_Piles : InterfaceInfo.None;

    /// <summary>The player who moves first may not attack in the first turn.</summary>
    private StateStackResult MainPhase_End(StateStack s, PlayerContext player)
    {
        player.ResetSelectableHandUnitCondition();
        player.SetSelectableHandCards(useGlow: false);
        player.SetActivatableCards();
        Model!.ResetActivatable();
        return Issue(s, new CommandEndOfPhase(FightPhase.Main, FightUtil.IsFirstFighterAndFirstTurn(Context) ? FightPhase.End : FightPhase.Battle));
    }
}
