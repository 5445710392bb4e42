using Client.Scenes.Fight;
using static Client.Scenes.Fight.TurnProgressId;

namespace Sixfold.Game.FightLab;

/// <summary>One battle, from the attack to the close step.</summary>
public sealed partial class Referee
{
    private AttackContext Attack => Fight.AttackContext;

    private ICommand?[] Battle(TurnProgressId at) => at switch
    {
        Battle_Start => [new CommandAttack(Attack.GetOffenceUnit(), Attack.GetBoosterUnit(), Attack.GetDefenceUnit()), Go(AttackStep_Check1)],
        AttackStep_Check1 => Check(AttackStep_End),
        AttackStep_End => [Go(Attack.GetOffenceUnit()!.IsSpearhead ? DriveStep_Start : DamageStep_Start)],

        DriveStep_Start => Local(DriveStep_Check2),
        DriveStep_Check2 => BeginDrive(),
        DriveStep_TakeTrigger => Attack.DriveCheckEnded ? Local(DamageStep_Start)
            : [new CommandTakeTrigger(Me.PreemptiveId, TopTrigger(Me), Attack.DriveTimes), Go(DriveStep_CheckLibraryOut)],
        DriveStep_CheckLibraryOut => Me.LibraryUnitCount == 0 ? [Lost(Me, JudgeReason.LibraryOut)] : Local(DriveStep_CheckTrigger),
        DriveStep_CheckTrigger => [TriggerEffect(Me, CommandHeal.HealReason.DriveCheckTrigger), Go(Revealed(Me) switch
        {
            TriggerId.None => DriveStep_Check3,
            TriggerId.Stand => DriveStep_SelectStand,
            _ => DriveStep_SelectPowerPlus,
        })],
        DriveStep_SelectStand => [StandOne(Me), Go(DriveStep_SelectPowerPlus)],
        DriveStep_SelectPowerPlus => [PowerUp(Me), Go(DriveStep_Check3)],
        DriveStep_Check3 => Check(Revealed(Me) == TriggerId.None ? DriveStep_ReturnTrigger : DriveStep_DropTrigger),
        DriveStep_DropTrigger =>
        [
            Me.TriggerUnit is { } unit ? new CommandDrop(unit.UniqueId, CommandDrop.ReasonId.DriveCheck, false, 0) : null,
            Go(DriveStep_Check4),
        ],
        DriveStep_ReturnTrigger => [Me.TriggerUnit is { } unit ? new CommandReturnTrigger(unit.UniqueId) : null, Go(DriveStep_Check4)],
        DriveStep_Check4 => Check(DriveStep_TakeTrigger),

        DamageStep_Start => [Go(DamageStep_Check1)],
        DamageStep_Check1 => Check(DamageStep_HitCheck),
        DamageStep_HitCheck => HitCheck(),
        DamageStep_Check2 => Check(CloseStep_Start),
        CloseStep_Start => Local(CloseStep_Check1),
        CloseStep_Check1 => Check(CloseStep_Main),
        CloseStep_Main => [new CommandDoCloseStep(), Go(CloseStep_End)],
        CloseStep_End => Local(Battle_End),
        Battle_End => [Go(BattlePhase_Playable)],
        _ => throw new InvalidOperationException($"Nothing happens at {at}"),
    };

    /// <summary>A step that isn't sent to the other client.</summary>
    private ICommand?[] Local(TurnProgressId next)
    {
        Fight.SetTurnProgress(next);
        return [];
    }

    private ICommand?[] BeginDrive()
    {
        Attack.SetDriveTimes(Attack.GetOffenceUnit()!.GetDriveTimes());
        return [Go(DriveStep_TakeTrigger), new CommandAddInductions([new InductionBeginOfBattleStep(BattleStep.Drive)]), CommandManager.CreateCheckTiming()];
    }

    private ICommand?[] HitCheck()
    {
        var (offence, booster, defence) = (Attack.GetOffenceUnit()!, Attack.GetBoosterUnit(), Attack.GetDefenceUnit()!);
        var next = Go(DamageStep_Check2);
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
