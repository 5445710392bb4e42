namespace Client.Scenes.Fight;

/// <summary>Ends what lasts for one battle.</summary>
public sealed class CommandDoCloseStep : CommandBase
{
    public override CommandId Id => CommandId.DoCloseStep;

    protected override void Execute(ModelFight model, FightContext context)
    {
        var (offence, booster) = (context.AttackContext.GetOffenceUnit(), context.AttackContext.GetBoosterUnit());
        if (offence?.Player is { } player)
        {
            player.CollectedData.AddAttackPowerWhenPrevCloseStep(FightUtil.GetOffencePower(offence, booster));
            player.CollectedData.ClearLastAttackData();
        }
        foreach (var unit in FieldUnits(context.TurnPlayer, context.NonTurnPlayer)) unit.DoCloseStep();
    }
}
