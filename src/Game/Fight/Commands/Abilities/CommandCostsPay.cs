namespace Client.Scenes.Fight;

/// <summary>Pays all costs, each with its own commands, which every client builds itself.</summary>
public sealed class CommandCostsPay : CommandBase
{
    public override CommandId Id => CommandId.CostsPay;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (InvokedAbility(context) is not { } ability) yield break;
        ICommand[] payments = [];
        foreach (var cost in ability.Costs) payments = AbilityManager.CreateIssuer(cost.Execution, ability, context, isCost: true)?.Issue(payments) ?? payments;
        foreach (var payment in payments) yield return payment.ExecuteCoroutine(model, context, state);
        ability.OnCostsPaid();
        context.SetAbilityProgress(ability.NeedChooseEffectBeforeCostPay ? AbilityProgressId.Effect_Start : AbilityProgressId.Effect_Resolve);
    }
}
