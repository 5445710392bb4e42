namespace Client.Scenes.Fight;

/// <summary>
/// For each damage that a lead unit has taken, a card is turned up from its deck, one at a time, the turn player's first.
/// Triggers help here too: the turn player (Tp) chooses as in a drive check, the other side's (Np) lead unit gets the power.
/// </summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateBattle_DamageCheck(StateStack s)
    {
        if (s.Began && !Context.InDamageCheck) Context.SetCheckProgress(CheckProgressId.DamageCheck_Start);
        TriggerToAdditionalDisplay(Context.CheckProgress);
        var (turn, other) = (Context.TurnPlayer, Context.NonTurnPlayer);
        return Context.CheckProgress switch
        {
            CheckProgressId.DamageCheck_Start => DamageCheck_Start(turn, other),
            CheckProgressId.DamageCheck_TpTakeTrigger => TakeDamageTrigger(s, turn, CheckProgressId.DamageCheck_TpCheckLibraryOut),
            CheckProgressId.DamageCheck_TpCheckLibraryOut => CheckLibraryOut(s, turn, CheckProgressId.DamageCheck_TpCheckTrigger),
            CheckProgressId.DamageCheck_TpCheckTrigger => DamageCheck_TpCheckTrigger(s, turn),
            CheckProgressId.DamageCheck_TpSelectStand => Skip(CheckProgressId.DamageCheck_TpSelectPowerPlus),
            CheckProgressId.DamageCheck_TpSelectPowerPlus => DamageCheck_TpSelectPowerPlus(s, turn),
            CheckProgressId.DamageCheck_TpIncDamage => IncDamage(s, turn),
            CheckProgressId.DamageCheck_NpTakeTrigger => TakeDamageTrigger(s, other, CheckProgressId.DamageCheck_NpCheckLibraryOut),
            CheckProgressId.DamageCheck_NpCheckLibraryOut => CheckLibraryOut(s, other, CheckProgressId.DamageCheck_NpCheckTrigger),
            CheckProgressId.DamageCheck_NpCheckTrigger => DamageCheck_NpCheckTrigger(s, other),
            CheckProgressId.DamageCheck_NpIncDamage => IncDamage(s, other),
            CheckProgressId.DamageCheck_End => DamageCheck_End(s, turn, other),
            _ => Leave(s),
        };
    }

    private StateStackResult Skip(CheckProgressId next)
    {
        Context.SetCheckProgress(next);
        return StateStackResult.Continue;
    }

    private StateStackResult DamageCheck_Start(PlayerContext turn, PlayerContext other) => Skip(
        turn.SpearheadUnit?.ExistsDamage == true ? CheckProgressId.DamageCheck_TpTakeTrigger
        : other.SpearheadUnit?.ExistsDamage == true ? CheckProgressId.DamageCheck_NpTakeTrigger : CheckProgressId.DamageCheck_End);

    /// <summary>A draw trigger of the same damage may have taken the last card.</summary>
    private StateStackResult TakeDamageTrigger(StateStack s, PlayerContext player, CheckProgressId next) => player.LibraryUnitCount == 0
        ? Issue(s, Lost(player, JudgeReason.LibraryOut))
        : Issue(s, new CommandTakeTrigger(player.PreemptiveId, TopTrigger(player)), Go(next));

    private StateStackResult CheckLibraryOut(StateStack s, PlayerContext player, CheckProgressId next) =>
        player.LibraryUnitCount == 0 ? Issue(s, Lost(player, JudgeReason.LibraryOut)) : Skip(next);

    private StateStackResult DamageCheck_TpCheckTrigger(StateStack s, PlayerContext player)
    {
        if (IsLastDamage(player)) return LoseByDamage(s, player);
        if (Revealed(player) == TriggerId.Stand) return ChooseFieldUnit(s, player, player.IsStandableUnitByTrigger, "FIGHT-CAPTION-STAND_SELECT", id =>
            [StandByTrigger(id), Go(CheckProgressId.DamageCheck_TpSelectStand), Go(CheckProgressId.DamageCheck_TpSelectPowerPlus)]);
        return Issue(s, TriggerEffect(player, CommandHeal.HealReason.DamageCheckTrigger),
            Go(Revealed(player) == TriggerId.None ? CheckProgressId.DamageCheck_TpIncDamage : CheckProgressId.DamageCheck_TpSelectPowerPlus));
    }

    private StateStackResult DamageCheck_TpSelectPowerPlus(StateStack s, PlayerContext player) =>
        ChooseFieldUnit(s, player, _ => true, "FIGHT-CAPTION-POWER5000_SELECT", id => [PowerByTrigger(id), Go(CheckProgressId.DamageCheck_TpIncDamage)]);

    /// <summary>Only draws and heals do more than give power to the lead unit.</summary>
    private StateStackResult DamageCheck_NpCheckTrigger(StateStack s, PlayerContext player)
    {
        ProgrammableWaitEnd("trigger");
        if (IsLastDamage(player)) return LoseByDamage(s, player);
        var effect = Revealed(player) is TriggerId.Draw or TriggerId.Heal ? TriggerEffect(player, CommandHeal.HealReason.DamageCheckTrigger) : null;
        var bonus = Revealed(player) == TriggerId.None ? null : PowerByTrigger(FightUtil.ToUniqueId(player.SpearheadUnit));
        return Issue(s, effect, bonus, Go(CheckProgressId.DamageCheck_NpIncDamage));
    }

    /// <summary>The card that would reach the limit decides the fight, unless it heals.</summary>
    private static bool IsLastDamage(PlayerContext player) => Revealed(player) != TriggerId.Heal && player.Damage >= player.MaxDamage - 1;

    private StateStackResult LoseByDamage(StateStack s, PlayerContext player) => Issue(s, PlaceDamage(player), Lost(player, JudgeReason.MaxDamage));

    private StateStackResult IncDamage(StateStack s, PlayerContext player)
    {
        var shield = new CommandAddPower(
            FightUtil.ToUniqueId(player.SpearheadUnit), Expiration.Turn, FightDefines.ShieldBoost, CommandAddPower.Reason.Shield, 0);
        return Issue(s, shield, PlaceDamage(player), Go(CheckProgressId.DamageCheck_Start));
    }

    private static CommandSendToDamage PlaceDamage(PlayerContext player) =>
        new(FightUtil.ToUniqueId(player.TriggerUnit), CommandSendToDamage.LogTagId.Given, true, false, 0);

    private StateStackResult DamageCheck_End(StateStack s, PlayerContext turn, PlayerContext other) =>
        IssueLast(s, ResetDamage(turn), ResetDamage(other), Go(CheckProgressId.InductionCheck_Start));

    private static CommandResetUnitDamage ResetDamage(PlayerContext player) => new(FightUtil.ToUniqueId(player.SpearheadUnit));
}
