namespace Client.Scenes.Fight;

/// <summary>
/// The check timing after every action: who has lost, who needs a new lead unit, whose damage is to be taken, which abilities respond.
/// Each check pushes its work above the dispatcher, which runs again when that is done.
/// </summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateCheck(StateStack s) =>
        TryResync(s) ? StateStackResult.Continue
        : Context.InDefeatCheck ? SqStateCheckDefeat(s)
        : Context.InAbsenceCheck ? SqStateCheckAbsence(s)
        : Context.InDamageCheck ? SqStateCheckDamage(s)
        : Context.InInductionCheck ? SqStateCheckInduction(s)
        : Context.InAutoAbility ? SqStateAutoAbility(s)
        : EndCheck(s);

    private StateStackResult EndCheck(StateStack s)
    {
        var player = Context.TurnPlayer;
        Context.CollectedData?.CheckMissions(Context, Context.P1);
        if (Context.TurnProgress == TurnProgressId.MainPhase_Playable) Model!.UpdateActivatable();
        player.SetSelectableHandCards(useGlow: Context.TurnProgress is TurnProgressId.RidePhase_Playable or TurnProgressId.MainPhase_Playable);
        player.SetActivatableCards();
        return Leave(s);
    }

    /// <summary>After a judgement nothing more is checked: the fight ends in the next frame.</summary>
    private StateStackResult SqStateCheckDefeat(StateStack s)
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

    private StateStackResult SqStateCheckAbsence(StateStack s) =>
        Issue(s, FillLead(Context.TurnPlayer), FillLead(Context.NonTurnPlayer), Go(CheckProgressId.DamageCheck_Start));

    private static CommandSoulToSpearhead? FillLead(PlayerContext player) => player.SpearheadUnit == null ? new(player.PreemptiveId) : null;

    private StateStackResult SqStateCheckDamage(StateStack s) => Push(s, SqStateBattle_DamageCheck);

    private StateStackResult SqStateCheckInduction(StateStack s) =>
        Issue(s, new CommandResetContinuous(), AbilityManager.IsVaildInductions ? new CommandInductionCheck() : Go(CheckProgressId.AutoAbility_Start));

    private StateStackResult SqStateAutoAbility(StateStack s) => Push(s, SqStateCheck_AutoAbility);
}
