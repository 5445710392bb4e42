namespace Client.Scenes.Fight;

/// <summary>Moves the turn on, and informs abilities of what begins.</summary>
public sealed class CommandTurnProgress : CommandBase
{
    public TurnProgressId Progress;

    public CommandTurnProgress() { }
    public CommandTurnProgress(TurnProgressId progress) => Progress = progress;

    public override CommandId Id => CommandId.TurnProgress;

    protected override void Fields(IForm f) => f.Known("Progress", ref Progress);

    protected override void Execute(ModelFight model, FightContext context)
    {
        context.SetTurnProgress(Progress);
        ShowMoods(context);
        if (Progress == TurnProgressId.RidePhase_Init) context.TurnPlayer.StartAndPauseCountDown();
        if (Progress is TurnProgressId.MainPhase_Check1 or TurnProgressId.CloseStep_Main
            || Progress == TurnProgressId.RidePhase_Check1 && context.TurnPlayer.RideEnable)
            model.ResetCameraAngleByPhase(0.2f);
        if (Progress == TurnProgressId.CloseStep_Main) model.EnableCameraButton();
        AddInductions(context, Begins(context));
    }

    /// <summary>The beginning of the drive step has a command of its own.</summary>
    private IInduction[] Begins(FightContext context) => Progress switch
    {
        TurnProgressId.StandPhase_Check1 => [new InductionBeginOfFightPhase(FightPhase.Stand), new InductionBeginOfTurn()],
        TurnProgressId.DrawPhase_Check1 => [new InductionBeginOfFightPhase(FightPhase.Draw)],
        TurnProgressId.RidePhase_Check1 => [new InductionBeginOfFightPhase(FightPhase.Ride)],
        TurnProgressId.MainPhase_Check1 => [new InductionBeginOfFightPhase(FightPhase.Main)],
        TurnProgressId.StartStep_Check1 => [new InductionBeginOfBattleStep(BattleStep.Start)],
        TurnProgressId.AttackStep_Check1 => [new InductionBeginOfBattleStep(BattleStep.Attack)],
        TurnProgressId.DamageStep_Check1 => [new InductionBeginOfBattleStep(BattleStep.Damage)],
        TurnProgressId.DamageStep_HitCheck when context.AttackContext is { BothStand: true } attack && attack.GetIsHitableAttack() => [new InductionBeforeHit(attack)],
        TurnProgressId.CloseStep_Main => [new InductionBeginOfBattleStep(BattleStep.Close), new InductionEndOfBattle()],
        TurnProgressId.EndPhase_Check2 => [new InductionBeginOfFightPhase(FightPhase.End), new InductionEndOfTurn()],
        _ => [],
    };

    /// <summary>During a battle, the local fighter's face is left to the battle.</summary>
    private void ShowMoods(FightContext context)
    {
        var ownTurn = context.TurnPlayer == context.P1;
        if (Progress is < TurnProgressId.AttackStep_Start or > TurnProgressId.CloseStep_End) ShowMood(context.P1, !ownTurn);
        ShowMood(context.P2, ownTurn && !context.IsTutorialFight);
    }

    private static void ShowMood(PlayerContext player, bool threatened)
    {
        if (player.Damage < player.MaxDamage)
            SetEmotionExpression(player, threatened && player.Damage >= player.MaxDamage - 2 ? UIEmotion.Expression.Impatience : UIEmotion.Expression.Normal);
    }

    public override string ToString() => $"{base.ToString()}, next:{Progress}";
}
