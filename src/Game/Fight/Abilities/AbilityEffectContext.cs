namespace Client.Scenes.Fight;

/// <summary>One effect of an ability, with the choice made for it.</summary>
public sealed partial class AbilityEffectContext
{
    public ConditionContext Condition { get; private set; } = new();
    public ExecutionContext Execution { get; private set; } = new();

    public bool NeedUnitTarget => NotBuilt.Answer(false);
    public bool NeedOptionSelect => NotBuilt.Answer(false);
    public bool NeedChoiceCircleIds => NotBuilt.Answer(false);

    public void SetCommandTarget(IssuerOfCommandData data) => Execution.IssuerData = data;
    public void SetOption(int option) => Execution.IssuerData.Option = option;
}
