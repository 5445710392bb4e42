using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>A check timing: who has lost, who has no lead unit, whose damage is still to be taken, and what abilities do.</summary>
public sealed partial class Referee
{
    private static CommandCheckProgress Go(CheckProgressId next) => new(next);

    private ICommand?[] Check(CheckProgressId at) => at switch
    {
        CheckProgressId.DefeatCheck_Start => DefeatCheck(),
        CheckProgressId.AbsenceCheck_Start => [FillLead(Me), FillLead(Me.Oppo!), Go(CheckProgressId.DamageCheck_Start)],

        CheckProgressId.DamageCheck_Start => Local(Me.SpearheadUnit!.ExistsDamage ? CheckProgressId.DamageCheck_TpTakeTrigger
            : Me.Oppo!.SpearheadUnit!.ExistsDamage ? CheckProgressId.DamageCheck_NpTakeTrigger : CheckProgressId.DamageCheck_End),
        CheckProgressId.DamageCheck_TpTakeTrigger => TakeDamage(Me, CheckProgressId.DamageCheck_TpCheckLibraryOut),
        CheckProgressId.DamageCheck_NpTakeTrigger => TakeDamage(Me.Oppo!, CheckProgressId.DamageCheck_NpCheckLibraryOut),
        CheckProgressId.DamageCheck_TpCheckLibraryOut => Me.LibraryUnitCount == 0 ? [Lost(Me, JudgeReason.LibraryOut)] : Local(CheckProgressId.DamageCheck_TpCheckTrigger),
        CheckProgressId.DamageCheck_NpCheckLibraryOut => Me.Oppo!.LibraryUnitCount == 0 ? [Lost(Me.Oppo, JudgeReason.LibraryOut)] : Local(CheckProgressId.DamageCheck_NpCheckTrigger),
        CheckProgressId.DamageCheck_TpCheckTrigger => CheckDamageTrigger(Me, Revealed(Me) == TriggerId.Stand ? StandOne(Me) : TriggerEffect(Me, CommandHeal.HealReason.DamageCheckTrigger),
            Revealed(Me) == TriggerId.None ? CheckProgressId.DamageCheck_TpIncDamage : CheckProgressId.DamageCheck_TpSelectPowerPlus),
        CheckProgressId.DamageCheck_TpSelectPowerPlus => [PowerUp(Me), Go(CheckProgressId.DamageCheck_TpIncDamage)],
        CheckProgressId.DamageCheck_NpCheckTrigger => CheckDamageTrigger(Me.Oppo!, Revealed(Me.Oppo!) == TriggerId.Critical ? null : TriggerEffect(Me.Oppo!, CommandHeal.HealReason.DamageCheckTrigger),
            CheckProgressId.DamageCheck_NpIncDamage, Revealed(Me.Oppo!) == TriggerId.None ? null : Shield(Me.Oppo!, CommandAddPower.Reason.Trigger)),
        CheckProgressId.DamageCheck_TpIncDamage => PlaceDamage(Me),
        CheckProgressId.DamageCheck_NpIncDamage => PlaceDamage(Me.Oppo!),
        CheckProgressId.DamageCheck_End =>
            [new CommandResetUnitDamage(Me.SpearheadUnit!.UniqueId), new CommandResetUnitDamage(Me.Oppo!.SpearheadUnit!.UniqueId), Go(CheckProgressId.InductionCheck_Start)],

        CheckProgressId.InductionCheck_Start => [new CommandResetContinuous(), Fight.AbilityManager!.IsVaildInductions ? new CommandInductionCheck() : Go(CheckProgressId.AutoAbility_Start)],
        CheckProgressId.AutoAbility_Start => [new CommandRegistActives()],
        >= CheckProgressId.AutoAbility_Invoke_TpFAuto and <= CheckProgressId.AutoAbility_Invoke_NpNAuto => InvokeNext(at),
        CheckProgressId.AutoAbility_End => EndAbilities(),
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
            ? [Go(CheckProgressId.AbsenceCheck_Start)]
            : [new CommandJudgement(losers switch { 1 => -1, 2 => 1, _ => 0 }, reason), Go(CheckProgressId.None)];
    }

    private static CommandSoulToSpearhead? FillLead(PlayerContext player) =>
        player.SpearheadUnit == null ? new CommandSoulToSpearhead(player.PreemptiveId) : null;

    /// <summary>A draw trigger of the same damage may have taken the last card.</summary>
    private static ICommand?[] TakeDamage(PlayerContext player, CheckProgressId next) => player.LibraryUnitCount == 0
        ? [Lost(player, JudgeReason.LibraryOut)]
        : [new CommandTakeTrigger(player.PreemptiveId, TopTrigger(player)), Go(next)];

    /// <summary>The last card before the limit decides the fight, unless it heals.</summary>
    private static ICommand?[] CheckDamageTrigger(PlayerContext player, ICommand? effect, CheckProgressId next, ICommand? bonus = null) =>
        Revealed(player) == TriggerId.Heal || player.Damage < player.MaxDamage - 1 ? [effect, bonus, Go(next)]
        : [new CommandSendToDamage(player.TriggerUnit!.UniqueId, CommandSendToDamage.LogTagId.Given, true, false, 0), Lost(player, JudgeReason.MaxDamage)];

    private static ICommand?[] PlaceDamage(PlayerContext player) =>
    [
        Shield(player, CommandAddPower.Reason.Shield),
        new CommandSendToDamage(player.TriggerUnit!.UniqueId, CommandSendToDamage.LogTagId.Given, true, false, 0),
        Go(CheckProgressId.DamageCheck_Start),
    ];

    private static CommandAddPower Shield(PlayerContext player, CommandAddPower.Reason reason) =>
        new(FightUtil.ToUniqueId(player.SpearheadUnit), Expiration.Turn, FightDefines.ShieldBoost, reason, 0);
}
