namespace Client.Scenes.Fight;

/// <summary>
/// The check timing after every action: who has lost, who needs a new lead unit, whose damage is to be taken, what abilities answer.
/// Each check hands over what is to be done; then the next one is looked for.
/// </summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateCheck(StateStack s)
    {
        if (TryResync(s)) return StateStackResult.Continue;
        if (Context.InDefeatCheck) return CheckDefeat(s);
        if (Context.InAbsenceCheck) return CheckAbsence(s);
        if (Context.InDamageCheck) return Run(s, SqStateBattle_DamageCheck);
        if (Context.InInductionCheck) return CheckInduction(s);
        return Context.InAutoAbility ? Run(s, SqStateCheck_AutoAbility) : EndCheck(s);
    }

    private StateStackResult EndCheck(StateStack s)
    {
        var player = Context.TurnPlayer;
        Context.CollectedData?.CheckMissions(Context, Context.P1);
        if (Context.TurnProgress == TurnProgressId.MainPhase_Playable) Model!.UpdateActivatable();
        player.SetSelectableHandCards(useGlow: Context.TurnProgress is TurnProgressId.RidePhase_Playable or TurnProgressId.MainPhase_Playable);
        player.SetActivatableCards();
        return Leave(s);
    }

    /// <summary>After a judgement nothing is checked any more: the fight ends in the next frame.</summary>
    private StateStackResult CheckDefeat(StateStack s)
    {
        var losers = 0;
        var reason = JudgeReason.MaxDamage;
        foreach (var player in Context.Players)
        {
            if (WhyLost(player) is not { } why) continue;
            losers |= 1 << player.PreemptiveId;
            reason = why;
        }
        if (losers == 0) return Issue(s, Go(CheckProgressId.AbsenceCheck_Start));
        return Issue(s, new CommandJudgement(losers switch { 1 => -1, 2 => 1, _ => 0 }, reason), Go(CheckProgressId.None));
    }

    private static JudgeReason? WhyLost(PlayerContext player) =>
        player.SpearheadUnit == null && player.SoulUnitCount == 0 ? JudgeReason.ShAbsent
        : !player.IsLoser ? null
        : player.Damage >= player.MaxDamage ? JudgeReason.MaxDamage : JudgeReason.LibraryOut;

    private StateStackResult CheckAbsence(StateStack s) =>
        Issue(s, FillLead(Context.TurnPlayer), FillLead(Context.NonTurnPlayer), Go(CheckProgressId.DamageCheck_Start));

    private static CommandSoulToSpearhead? FillLead(PlayerContext player) => player.SpearheadUnit == null ? new(player.PreemptiveId) : null;

    private StateStackResult CheckInduction(StateStack s) =>
        Issue(s, new CommandResetContinuous(), AbilityManager.IsVaildInductions ? new CommandInductionCheck() : Go(CheckProgressId.AutoAbility_Start));
}
