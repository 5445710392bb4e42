namespace Client.Scenes.Fight;

/// <summary>The candidates come from the class, everything else from the target's values. <c>CardSelectorBase.Choice</c> decides who chooses.</summary>
public abstract partial class CardSelectorBase : ICardSelector
{
    /// <summary>What a value of a target means.</summary>
    public enum ValueType
    {
        None = 0, PlayerType = 1, AdoptionWay = 2, MaxCount = 3, ThanOthers = 4, AllowLess = 5, Number = 6, OutsideCardGroupId = 7,
    }

    private static readonly ValueType[] UsualValues = [ValueType.PlayerType, ValueType.MaxCount, ValueType.AdoptionWay, ValueType.ThanOthers];

    private List<UnitContext>? _selectable;

    protected AbilityContext Ability { get; private set; } = null!;
    protected IFightContext Context { get; private set; } = null!;
    protected TargetContext Target { get; private set; } = null!;
    protected ExecutionContext Execution { get; private set; } = null!;
    protected bool IsCost { get; private set; }

    /// <summary>The meaning of the target's values, in their order.</summary>
    public virtual ValueType[] UsedValueTypes => UsualValues;
    public virtual ZoneId TargetZone => ZoneId.None;
    /// <summary>No more cards than there are places to call them to: without a place for each of them, none would come.</summary>
    public virtual int MaxCount
    {
        get
        {
            var count = Value(ValueType.MaxCount);
            var places = count > 1 ? CircleSelectorManager.CreateSelector(Execution, Ability, Ability.Master!) : null;
            return places == null ? count : Math.Clamp(places.SelectableCircles.Length, 1, count);
        }
    }

    public AdoptionType Adoption => (AdoptionType)Value(ValueType.AdoptionWay);
    /// <summary>Without a count all candidates are taken.</summary>
    private bool IsChoiceAll => MaxCount == 0;
    private bool IsChoiceRandom => Adoption == AdoptionType.RandomMax;

    /// <summary>Whose cards. Null for both sides, so a zone of both has no candidates.</summary>
    protected PlayerContext? Player => Value(ValueType.PlayerType) switch { 1 => Ability.Master, 2 => Ability.OppoMaster, _ => null };
    /// <summary>In the order of the zone. May include empty places and blank cards, which are never selectable.</summary>
    protected abstract IEnumerable<UnitContext?> UnitList { get; }

    /// <summary>Determined once: what happens later doesn't change it.</summary>
    public List<UnitContext> SelectableUnits => _selectable ??= FindSelectable();

    public void Setup(TargetContext target, ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost) =>
        (Target, Execution, Ability, Context, IsCost) = (target, execution, ability, context, isCost);

    public virtual bool IsSelectableFunc(UnitContext unit) =>
        AbilityUtil.MatchOwnerRelation(unit, Ability.Owner, Value(ValueType.PlayerType))
        && (TargetZone == ZoneId.None || unit.ZoneId == TargetZone)
        && AbilityUtil.MatchIgnoreOneSelf(unit, Ability.Owner!, Value(ValueType.ThanOthers))
        && !Resists(unit)
        && !ExclusionByExecution(unit)
        && AbilityManager.MeetCardFilters(unit, Ability, Target.CardFilters);

    protected virtual List<UnitContext> FindSelectable() => [.. UnitList.OfType<UnitContext>().Where(IsSelectableFunc)];

    /// <summary>Past the end the default applies, unlike in conditions and filters.</summary>
    protected int Value(ValueType type, int missing = 0)
    {
        var index = Array.IndexOf(UsedValueTypes, type);
        return index >= 0 && index < Target.Values.Length ? Target.Values[index] : missing;
    }

    /// <summary>The opponent's abilities can't choose it, but they can take it at random or along with all others.</summary>
    private bool Resists(UnitContext unit) =>
        unit.Resisted && !IsChoiceAll && !IsChoiceRandom && AbilityUtil.IsOppoAbilityPlayer(Ability.Owner!, unit);

    /// <summary>Whether the execution would do nothing to it.</summary>
    private bool ExclusionByExecution(UnitContext unit) => Execution.Type switch
    {
        ExecutionType.Stand => !unit.IsStandable,
        ExecutionType.Rest => !unit.IsStanding,
        ExecutionType.Retire => unit.DoNotRetireWithOppoEffect && !unit.IsAlly(Ability.Owner),
        _ => false,
    };
}
