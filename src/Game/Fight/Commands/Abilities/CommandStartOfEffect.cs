namespace Client.Scenes.Fight;

/// <summary>Takes the next effect and finds out what must be chosen for it.</summary>
public sealed class CommandStartOfEffect : CommandBase
{
    public override CommandId Id => CommandId.StartOfEffect;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (InvokedAbility(context) is not { } ability) yield break;
        var effect = ability.GetShouldResolveAbilityEffect();
        context.SetAbilityProgress(effect == null ? AbilityProgressId.Invoke_End : Next(context, ability, effect));
        if (effect != null) yield return AbilityUtil.CoLoadCardResourceForTarget(state, effect, ability, model);
    }

    private static AbilityProgressId Next(FightContext context, AbilityContext ability, AbilityEffectContext effect) =>
        !context.AbilityManager!.MeetCondition(effect.Condition, ability) ? AbilityProgressId.Effect_End
        : effect.NeedUnitTarget ? AbilityProgressId.Effect_SelectTarget
        : effect.NeedOptionSelect ? AbilityProgressId.Effect_SelectOption
        : PayOrResolve(ability);
}
