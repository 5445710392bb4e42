using Client.Scenes.Fight;
using static Client.Scenes.Fight.CheckProgressId;

namespace Sixfold.Game.FightLab;

/// <summary>A check timing: who has lost, who has no lead unit, who still has damage to take, and what abilities do.</summary>
public sealed partial class Referee
{
    private static CommandCheckProgress Go(CheckProgressId next) => new(next);

    private ICommand?[] Check(CheckProgressId at) => at switch
    {
        DefeatCheck_Start => DefeatCheck(),
        AbsenceCheck_Start => [FillLead(Me), FillLead(Me.Oppo!), Go(DamageCheck_Start)],

        DamageCheck_Start => Local(Me.SpearheadUnit!.ExistsDamage ? DamageCheck_TpTakeTrigger
            : Me.Oppo!.SpearheadUnit!.ExistsDamage ? DamageCheck_NpTakeTrigger : DamageCheck_End),
        DamageCheck_TpTakeTrigger => TakeDamage(Me, DamageCheck_TpCheckLibraryOut),
        DamageCheck_NpTakeTrigger => TakeDamage(Me.Oppo!, DamageCheck_NpCheckLibraryOut),
        DamageCheck_TpCheckLibraryOut => Me.LibraryUnitCount == 0 ? [Lost(Me, JudgeReason.LibraryOut)] : Local(DamageCheck_TpCheckTrigger),
        DamageCheck_NpCheckLibraryOut => Me.Oppo!.LibraryUnitCount == 0 ? [Lost(Me.Oppo, JudgeReason.LibraryOut)] : Local(DamageCheck_NpCheckTrigger),
        DamageCheck_TpCheckTrigger => CheckDamageTrigger(
            Me, Revealed(Me) == TriggerId.Stand ? StandOne(Me) : TriggerEffect(Me, CommandHeal.HealReason.DamageCheckTrigger),
            Revealed(Me) == TriggerId.None ? DamageCheck_TpIncDamage : DamageCheck_TpSelectPowerPlus),
        DamageCheck_TpSelectPowerPlus => [PowerUp(Me), Go(DamageCheck_TpIncDamage)],
        DamageCheck_NpCheckTrigger => CheckDamageTrigger(
            Me.Oppo!, Revealed(Me.Oppo!) == TriggerId.Critical ? null : TriggerEffect(Me.Oppo!, CommandHeal.HealReason.DamageCheckTrigger),
            DamageCheck_NpIncDamage, Revealed(Me.Oppo!) == TriggerId.None ? null : Shield(Me.Oppo!, CommandAddPower.Reason.Trigger)),
        DamageCheck_TpIncDamage => PlaceDamage(Me),
        DamageCheck_NpIncDamage => PlaceDamage(Me.Oppo!),
        DamageCheck_End =>
            [new CommandResetUnitDamage(Me.SpearheadUnit!.UniqueId), new CommandResetUnitDamage(Me.Oppo!.SpearheadUnit!.UniqueId), Go(InductionCheck_Start)],

        InductionCheck_Start => [new CommandResetContinuous(), Fight.AbilityManager!.IsVaildInductions ? new CommandInductionCheck() : Go(AutoAbility_Start)],
        AutoAbility_Start => [new CommandRegistActives()],
        >= AutoAbility_Invoke_TpFAuto and <= AutoAbility_Invoke_NpNAuto => InvokeNext(at),
        AutoAbility_End => EndAbilities(),
        _ => throw new InvalidOperationException($"Nothing happens at {at}"),
    };

    private ICommand?[] Local(CheckProgressId next)
    {
        Fight.SetCheckProgress(next);
        return [];
    }

    private ICommand?[] DefeatCheck()
    {
        int losers = 0;
        var reason = JudgeReason.MaxDamage;
        foreach (var player in Fight.Players)
        {
            var absent = player.SpearheadUnit == null && player.SoulUnitCount == 0;
            if (!player.IsLoser && !absent) continue;
            losers |= 1 << player.PreemptiveId;
            reason = absent ? JudgeReason.ShAbsent : player.Damage >= player.MaxDamage ? JudgeReason.MaxDamage : JudgeReason.LibraryOut;
        }
        return losers == 0
            ? [Go(AbsenceCheck_Start)]
            : [new CommandJudgement(losers switch { 1 => -1, 2 => 1, _ => 0 }, reason), Go(CheckProgressId.None)];
    }

    private static CommandSoulToSpearhead? FillLead(PlayerContext player) =>
        player.SpearheadUnit == null ? new CommandSoulToSpearhead(player.PreemptiveId) : null;

    /// <summary>A draw trigger from the same damage may have taken the last card.</summary>
    private static ICommand?[] TakeDamage(PlayerContext player, CheckProgressId next) => player.LibraryUnitCount == 0
        ? [Lost(player, JudgeReason.LibraryOut)]
        : [new CommandTakeTrigger(player.PreemptiveId, TopTrigger(player)), Go(next)];

    /// <summary>The last card before the limit decides the fight, unless it is a heal trigger.</summary>
    private static ICommand?[] CheckDamageTrigger(PlayerContext player, ICommand? effect, CheckProgressId next, ICommand? bonus = null) =>
        Revealed(player) == TriggerId.Heal || player.Damage < player.MaxDamage - 1 ? [effect, bonus, Go(next)]
        : [new CommandSendToDamage(player.TriggerUnit!.UniqueId, CommandSendToDamage.LogTagId.Given, true, false, 0), Lost(player, JudgeReason.MaxDamage)];

    private static ICommand?[] PlaceDamage(PlayerContext player) =>
    [
        Shield(player, CommandAddPower.Reason.Shield),
        new CommandSendToDamage(player.TriggerUnit!.UniqueId, CommandSendToDamage.LogTagId.Given, true, false, 0),
        Go(DamageCheck_Start),
    ];

    private static CommandAddPower Shield(PlayerContext player, CommandAddPower.Reason reason) =>
        new(FightUtil.ToUniqueId(player.SpearheadUnit), Expiration.Turn, FightDefines.ShieldBoost, reason, 0);
}
