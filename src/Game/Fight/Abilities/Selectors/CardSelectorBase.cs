namespace Client.Scenes.Fight;

/// <summary>The candidates come from the class, all else from the target's values.</summary>
public abstract class CardSelectorBase : ICardSelector
{
    protected AbilityContext Ability { get; private set; } = null!;
    protected IFightContext Context { get; private set; } = null!;
    protected TargetContext Target { get; private set; } = null!;
    protected ExecutionContext Execution { get; private set; } = null!;
    protected bool IsCost { get; private set; }

    public virtual bool AppropriateTargets => NotBuilt.Answer(false);
    public virtual int MaxCount => NotBuilt.Answer(0);
    public virtual bool ShouldSkipUI => NotBuilt.Answer(true);
    public List<UnitContext> SelectableUnits => NotBuilt.Answer<List<UnitContext>>([]);
    public virtual string AssetNameChooseLayer => "Fight_ChooseZoneCard";
    public virtual ZoneId TargetZone => ZoneId.None;

    public void Setup(TargetContext target, ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost) =>
        (Target, Execution, Ability, Context, IsCost) = (target, execution, ability, context, isCost);

    public virtual UnitContext[] AutoResolverFunc() => NotBuilt.Answer<UnitContext[]>([]);
    public virtual bool IsSelectableFunc(UnitContext unit) => NotBuilt.Answer(false);
    public virtual void SetUpChooseLayer(object layer, Action<UnitContext[]> onChosen, Action onCancel, string text) => NotBuilt.Answer();
}
