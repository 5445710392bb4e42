namespace Client.Scenes.Fight;

/// <summary>Takes the option chosen for an effect.</summary>
public sealed class CommandSetEffectOption : CommandBase
{
    public int Option = -1;

    public CommandSetEffectOption() { }
    public CommandSetEffectOption(int option) => Option = option;

    public override CommandId Id => CommandId.SetEffectOption;

    protected override void Fields(IForm f) => f.Int("Option", ref Option);

    protected override void Execute(ModelFight model, FightContext context)
    {
        if (InvokedAbility(context) is not { } ability || ability.GetShouldResolveAbilityEffect() is not { } effect) return;
        effect.SetOption(Option);
        context.SetAbilityProgress(effect.NeedOptionSelect ? PayOrResolve(ability) : AbilityProgressId.Effect_End);
    }

    public override string ToString() => $"{base.ToString()}, Option:{Option}";
}
