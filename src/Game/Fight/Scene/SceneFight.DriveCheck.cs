using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>The lead unit's attack turns up cards from the deck, and their triggers help the attacker.</summary>
public sealed partial class SceneFight
{
    private static TriggerId TopTrigger(PlayerContext player) => (TriggerId)(player.PeekUnitFromLibrary()?.TriggerId ?? 0);
    private static TriggerId Revealed(PlayerContext player) => (TriggerId)(player.TriggerUnit?.TriggerId ?? 0);
    private static CommandJudgement Lost(PlayerContext player, JudgeReason reason) => new(player.IsFirstAttacker ? -1 : 1, reason);

    /// <summary>What a trigger does before any choice.</summary>
    private static ICommand? TriggerEffect(PlayerContext player, CommandHeal.HealReason reason) => Revealed(player) switch
    {
        TriggerId.Critical => new CommandAddCritical(FightUtil.ToUniqueId(player.SpearheadUnit), 1, Expiration.Turn, false, 0),
        TriggerId.Draw => new CommandDraw(player.PreemptiveId, 1, CommandDraw.ReasonId.Trigger, 0, false),
        TriggerId.Heal when player.CanHealTriggerExecute => new CommandHeal(FightUtil.ToUniqueId(player.GetHealUnit()), reason),
        _ => null,
    };

    private static CommandStand? StandByTrigger(int id) => id == 0 ? null : new(id, CommandStand.StandReason.Trigger, 0);
    private static CommandAddPower? PowerByTrigger(int id) =>
        id == 0 ? null : new(id, Expiration.Turn, FightDefines.TriggerPower, CommandAddPower.Reason.Trigger, 0);

    private StateStackResult DriveStep_Check2(StateStack s, PlayerContext player)
    {
        Attack.SetDriveTimes(Attack.GetOffenceUnit()?.GetDriveTimes() ?? 0);
        return IssueAndCheck(s, Go(TurnProgressId.DriveStep_TakeTrigger), new CommandAddInductions([new InductionBeginOfBattleStep(BattleStep.Drive)]));
    }

    private StateStackResult DriveStep_TakeTrigger(StateStack s, PlayerContext player) => Attack.DriveCheckEnded
        ? Skip(TurnProgressId.DamageStep_Start)
        : Issue(s, new CommandTakeTrigger(player.PreemptiveId, TopTrigger(player), Attack.DriveTimes), Go(TurnProgressId.DriveStep_CheckLibraryOut));

    private StateStackResult DriveStep_CheckLibraryOut(StateStack s, PlayerContext player) =>
        player.LibraryUnitCount == 0 ? Issue(s, Lost(player, JudgeReason.LibraryOut)) : Skip(TurnProgressId.DriveStep_CheckTrigger);

    private StateStackResult DriveStep_CheckTrigger(StateStack s, PlayerContext player)
    {
        ProgrammableWaitEnd("trigger");
        return Issue(s, TriggerEffect(player, CommandHeal.HealReason.DriveCheckTrigger), Go(Revealed(player) switch
        {
            TriggerId.None => TurnProgressId.DriveStep_Check3,
            TriggerId.Stand => TurnProgressId.DriveStep_SelectStand,
            _ => TurnProgressId.DriveStep_SelectPowerPlus,
        }));
    }

    private static ICommand?[] StandInDrive(int id) => [StandByTrigger(id), Go(TurnProgressId.DriveStep_SelectPowerPlus)];
    private static ICommand?[] PowerInDrive(int id) => [PowerByTrigger(id), Go(TurnProgressId.DriveStep_Check3)];

    private StateStackResult DriveStep_SelectStand(StateStack s, PlayerContext player) =>
        ChooseFieldUnit(s, player, player.IsStandableUnitByTrigger, "FIGHT-CAPTION-STAND_SELECT", StandInDrive);
    private StateStackResult DriveStep_SelectPowerPlus(StateStack s, PlayerContext player) =>
        ChooseFieldUnit(s, player, _ => true, "FIGHT-CAPTION-POWER5000_SELECT", PowerInDrive, LastAttacker(player));
    /// <summary>The attacker, if no other unit can still attack this turn.</summary>
    private UnitContext? LastAttacker(PlayerContext player) =>
        Context.IsTutorialFight || player.FieldUnits.Any(unit => unit?.IsAttackable == true) ? null : Attack.GetOffenceUnit();

    private StateStackResult DriveStep_SelectStand_AI(StateStack s, PlayerContext player) =>
        LetMindChoose(s, player, TriggerPhaseType.StandTrigger, StandInDrive) ?? DriveStep_SelectStand(s, player);
    private StateStackResult DriveStep_SelectPowerPlus_AI(StateStack s, PlayerContext player) =>
        LetMindChoose(s, player, TriggerPhaseType.PowerBuff, PowerInDrive) ?? DriveStep_SelectPowerPlus(s, player);

    /// <summary>Null for a side without a mind.</summary>
    private StateStackResult? LetMindChoose(StateStack s, PlayerContext player, TriggerPhaseType type, Func<int, ICommand?[]> effect)
    {
        var mind = player.AIController;
        if (mind == null) return null;
        if (s.Phase != 0)
        {
            s.Phase = 0;
            return Issue(s, effect(mind.Result.UnitUniqueIds.FirstOrDefault()));
        }
        s.Phase = 100;
        mind.PushStateTriggerPhaseAI(s, Context, player.Index, type);
        return StateStackResult.Continue;
    }

    private StateStackResult DriveStep_Check3(StateStack s, PlayerContext player) =>
        IssueAndCheck(s, Go(Revealed(player) == TriggerId.None ? TurnProgressId.DriveStep_ReturnTrigger : TurnProgressId.DriveStep_DropTrigger));

    private StateStackResult DriveStep_DropTrigger(StateStack s, PlayerContext player) =>
        Issue(s, player.TriggerUnit is { } unit ? new CommandDrop(unit.UniqueId, CommandDrop.ReasonId.DriveCheck, false, 0) : null, Go(TurnProgressId.DriveStep_Check4));

    private StateStackResult DriveStep_ReturnTrigger(StateStack s, PlayerContext player) =>
        Issue(s, player.TriggerUnit is { } unit ? new CommandReturnTrigger(unit.UniqueId) : null, Go(TurnProgressId.DriveStep_Check4));

    /// <summary>On to the next card, if there is one.</summary>
    private StateStackResult DriveStep_Check4(StateStack s, PlayerContext player) => IssueAndCheck(s, Go(TurnProgressId.DriveStep_TakeTrigger));
}
