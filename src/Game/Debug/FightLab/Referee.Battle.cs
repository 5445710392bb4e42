using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>One battle, from the attack to the close step.</summary>
public sealed partial class Referee
{
    private AttackContext Attack => Fight.AttackContext;

    private ICommand?[] Battle(TurnProgressId at) => at switch
    {
        TurnProgressId.Battle_Start => [new CommandAttack(Attack.GetOffenceUnit(), Attack.GetBoosterUnit(), Attack.GetDefenceUnit()), Go(TurnProgressId.AttackStep_Check1)],
        TurnProgressId.AttackStep_Check1 => Check(TurnProgressId.AttackStep_End),
        TurnProgressId.AttackStep_End => [Go(Attack.GetOffenceUnit()!.IsSpearhead ? TurnProgressId.DriveStep_Start : TurnProgressId.DamageStep_Start)],

        TurnProgressId.DriveStep_Start => Local(TurnProgressId.DriveStep_Check2),
        TurnProgressId.DriveStep_Check2 => BeginDrive(),
        TurnProgressId.DriveStep_TakeTrigger => Attack.DriveCheckEnded ? Local(TurnProgressId.DamageStep_Start)
            : [new CommandTakeTrigger(Me.PreemptiveId, TopTrigger(Me), Attack.DriveTimes), Go(TurnProgressId.DriveStep_CheckLibraryOut)],
        TurnProgressId.DriveStep_CheckLibraryOut => Me.LibraryUnitCount == 0 ? [Lost(Me, JudgeReason.LibraryOut)] : Local(TurnProgressId.DriveStep_CheckTrigger),
        TurnProgressId.DriveStep_CheckTrigger => [TriggerEffect(Me, CommandHeal.HealReason.DriveCheckTrigger), Go(Revealed(Me) switch
        {
            TriggerId.None => TurnProgressId.DriveStep_Check3,
            TriggerId.Stand => TurnProgressId.DriveStep_SelectStand,
            _ => TurnProgressId.DriveStep_SelectPowerPlus,
        })],
        TurnProgressId.DriveStep_SelectStand => [StandOne(Me), Go(TurnProgressId.DriveStep_SelectPowerPlus)],
        TurnProgressId.DriveStep_SelectPowerPlus => [PowerUp(Me), Go(TurnProgressId.DriveStep_Check3)],
        TurnProgressId.DriveStep_Check3 => Check(Revealed(Me) == TriggerId.None ? TurnProgressId.DriveStep_ReturnTrigger : TurnProgressId.DriveStep_DropTrigger),
        TurnProgressId.DriveStep_DropTrigger => [Me.TriggerUnit is { } unit ? new CommandDrop(unit.UniqueId, CommandDrop.ReasonId.DriveCheck, false, 0) : null, Go(TurnProgressId.DriveStep_Check4)],
        TurnProgressId.DriveStep_ReturnTrigger => [Me.TriggerUnit is { } unit ? new CommandReturnTrigger(unit.UniqueId) : null, Go(TurnProgressId.DriveStep_Check4)],
        TurnProgressId.DriveStep_Check4 => Check(TurnProgressId.DriveStep_TakeTrigger),

        TurnProgressId.DamageStep_Start => [Go(TurnProgressId.DamageStep_Check1)],
        TurnProgressId.DamageStep_Check1 => Check(TurnProgressId.DamageStep_HitCheck),
        TurnProgressId.DamageStep_HitCheck => HitCheck(),
        TurnProgressId.DamageStep_Check2 => Check(TurnProgressId.CloseStep_Start),
        TurnProgressId.CloseStep_Start => Local(TurnProgressId.CloseStep_Check1),
        TurnProgressId.CloseStep_Check1 => Check(TurnProgressId.CloseStep_Main),
        TurnProgressId.CloseStep_Main => [new CommandDoCloseStep(), Go(TurnProgressId.CloseStep_End)],
        TurnProgressId.CloseStep_End => Local(TurnProgressId.Battle_End),
        TurnProgressId.Battle_End => [Go(TurnProgressId.BattlePhase_Playable)],
        _ => throw new InvalidOperationException($"Nothing happens at {at}"),
    };

    /// <summary>A step that nobody else needs to hear of.</summary>
    private ICommand?[] Local(TurnProgressId next)
    {
        Fight.SetTurnProgress(next);
        return [];
    }

    private ICommand?[] BeginDrive()
    {
        Attack.SetDriveTimes(Attack.GetOffenceUnit()!.GetDriveTimes());
        return [Go(TurnProgressId.DriveStep_TakeTrigger), new CommandAddInductions([new InductionBeginOfBattleStep(BattleStep.Drive)]), CommandManager.CreateCheckTiming()];
    }

    private ICommand?[] HitCheck()
    {
        var (offence, booster, defence) = (Attack.GetOffenceUnit()!, Attack.GetBoosterUnit(), Attack.GetDefenceUnit()!);
        var next = Go(TurnProgressId.DamageStep_Check2);
        if (!Attack.BothStand) return [next];
        if (!Attack.GetIsHitableAttack()) return [new CommandAttackGuard(defence.UniqueId), next];
        var hit = new CommandAddInductions([new InductionWhenAttackHit(Fight.FightPhase, offence, booster, defence)]);
        return defence.IsSpearhead ? [new CommandHit(defence.UniqueId, offence.Critical, FightUtil.GetOffencePower(offence, booster)), next, hit]
            : [new CommandRetire(defence.UniqueId, CommandRetire.RetireReason.Attack, 0), next, hit];
    }

    private static TriggerId TopTrigger(PlayerContext player) => (TriggerId)player.PeekUnitFromLibrary()!.TriggerId;
    private static TriggerId Revealed(PlayerContext player) => (TriggerId)(player.TriggerUnit?.TriggerId ?? 0);
    private static CommandJudgement Lost(PlayerContext player, JudgeReason reason) => new(player.IsFirstAttacker ? -1 : 1, reason);

    /// <summary>What a trigger does by itself, before any choice.</summary>
    private static ICommand? TriggerEffect(PlayerContext player, CommandHeal.HealReason reason) => Revealed(player) switch
    {
        TriggerId.Critical => new CommandAddCritical(FightUtil.ToUniqueId(player.SpearheadUnit), 1, Expiration.Turn, false, 0),
        TriggerId.Draw => new CommandDraw(player.PreemptiveId, 1, CommandDraw.ReasonId.Trigger, 0, false),
        TriggerId.Heal when player.CanHealTriggerExecute => new CommandHeal(player.GetHealUnit()!.UniqueId, reason),
        _ => null,
    };
}
