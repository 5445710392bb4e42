namespace Client.Scenes.Fight;

/// <summary>One attack from its declaration to the close step, whoever declared it. The attack context names its units.</summary>
public sealed partial class SceneFight
{
    private AttackContext Attack => Context.AttackContext;

    public StateStackResult SqStateBattle_Attack(StateStack s)
    {
        if (s.Began && !Context.InBattle) Context.SetTurnProgress(TurnProgressId.Battle_Start);
        TriggerToAdditionalDisplay(Context.TurnProgress);
        var player = Context.TurnPlayer;
        Step? step = Context.TurnProgress switch
        {
            TurnProgressId.Battle_Start => Battle_Start,
            TurnProgressId.AttackStep_Check1 => AttackStep_Check1,
            TurnProgressId.AttackStep_End => AttackStep_End,
            TurnProgressId.DriveStep_Start => (_, _) => Skip(TurnProgressId.DriveStep_Check2),
            TurnProgressId.DriveStep_Check2 => DriveStep_Check2,
            TurnProgressId.DriveStep_TakeTrigger => DriveStep_TakeTrigger,
            TurnProgressId.DriveStep_CheckLibraryOut => DriveStep_CheckLibraryOut,
            TurnProgressId.DriveStep_CheckTrigger => DriveStep_CheckTrigger,
            TurnProgressId.DriveStep_SelectStand => player.IsManualOperation ? DriveStep_SelectStand : DriveStep_SelectStand_AI,
            TurnProgressId.DriveStep_SelectPowerPlus => player.IsManualOperation ? DriveStep_SelectPowerPlus : DriveStep_SelectPowerPlus_AI,
            TurnProgressId.DriveStep_Check3 => DriveStep_Check3,
            TurnProgressId.DriveStep_DropTrigger => DriveStep_DropTrigger,
            TurnProgressId.DriveStep_ReturnTrigger => DriveStep_ReturnTrigger,
            TurnProgressId.DriveStep_Check4 => DriveStep_Check4,
            TurnProgressId.DamageStep_Start => DamageStep_Start,
            TurnProgressId.DamageStep_Check1 => DamageStep_Check1,
            TurnProgressId.DamageStep_HitCheck => DamageStep_HitCheck,
            TurnProgressId.DamageStep_Check2 => DamageStep_Check2,
            TurnProgressId.CloseStep_Start => (_, _) => Skip(TurnProgressId.CloseStep_Check1),
            TurnProgressId.CloseStep_Check1 => CloseStep_Check1,
            TurnProgressId.CloseStep_Main => CloseStep_Main,
            TurnProgressId.CloseStep_End => (_, _) => Skip(TurnProgressId.Battle_End),
            TurnProgressId.Battle_End => Battle_End,
            _ => null,
        };
        return step == null ? Leave(s) : step(s, player);
    }

    /// <summary>A step that isn't sent to the other client: the next command brings it up to date.</summary>
    private StateStackResult Skip(TurnProgressId next)
    {
        Context.SetTurnProgress(next);
        return StateStackResult.Continue;
    }

    private StateStackResult Battle_Start(StateStack s, PlayerContext player) =>
        Issue(s, new CommandAttack(Attack.GetOffenceUnit(), Attack.GetBoosterUnit(), Attack.GetDefenceUnit()), Go(TurnProgressId.AttackStep_Check1));

    private StateStackResult AttackStep_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.AttackStep_End));

    /// <summary>Only the lead unit checks for triggers.</summary>
    private StateStackResult AttackStep_End(StateStack s, PlayerContext player)
    {
        foreach (var side in Context.Players) side.UIContext?.BattlePower?.Settle();
        return Issue(s, Go(Attack.GetOffenceUnit()?.IsSpearhead == true ? TurnProgressId.DriveStep_Start : TurnProgressId.DamageStep_Start));
    }

    private StateStackResult DamageStep_Start(StateStack s, PlayerContext player) => Issue(s, Go(TurnProgressId.DamageStep_Check1));
    private StateStackResult DamageStep_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.DamageStep_HitCheck));

    private StateStackResult DamageStep_HitCheck(StateStack s, PlayerContext player)
    {
        var next = Go(TurnProgressId.DamageStep_Check2);
        var (offence, booster, defence, sentinel) = (Attack.GetOffenceUnit(), Attack.GetBoosterUnit(), Attack.GetDefenceUnit(), Attack.GetSentinelUnit());
        if (!Attack.BothStand) return Issue(s, next);
        if (offence == null || defence == null || !Attack.GetIsHitableAttack()) return Issue(s, new CommandAttackGuard(FightUtil.ToUniqueId(defence)), next);
        if (UnitContext.IsValid(sentinel)) return Issue(s, new CommandSentinel(sentinel.UniqueId), next);
        var hit = new CommandAddInductions([new InductionWhenAttackHit(Context.FightPhase, offence, booster, defence)]);
        return defence.IsSpearhead
            ? Issue(s, new CommandHit(defence.UniqueId, offence.Critical, FightUtil.GetOffencePower(offence, booster)), next, hit)
            : Issue(s, new CommandRetire(defence.UniqueId, CommandRetire.RetireReason.Attack, 0), next, hit);
    }

    /// <summary>In this check timing the damage is taken.</summary>
    private StateStackResult DamageStep_Check2(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.CloseStep_Start));

    private StateStackResult CloseStep_Check1(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.CloseStep_Main));
    private StateStackResult CloseStep_Main(StateStack s, PlayerContext player) => Issue(s, new CommandDoCloseStep(), Go(TurnProgressId.CloseStep_End));

    private StateStackResult Battle_End(StateStack s, PlayerContext player) => IssueLast(s, Go(TurnProgressId.BattlePhase_Playable));
}
