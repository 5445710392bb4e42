namespace Client.Scenes.Fight.AI;

/// <summary>Counts the candidates of an ability's choice by their triggers.</summary>
public sealed class BranchAbilityTargetTrigger : BranchStateBase
{
    public CompareConditionForInt ConditionCount = null!;
    public UnitTrigger SelectTrigger;

    protected override bool HasAchieveCriteria() =>
        ConditionCount.Compare(Context.TargetContext?.TargetUnits?.Count(unit => SelectTrigger == UnitTrigger.All ? unit.HasTrigger : unit.TriggerId == (int)SelectTrigger) ?? 0);
}

/// <summary>Whether the ability brings more than it costs.</summary>
public sealed class BranchAbilityWorthItsPrice : BranchStateBase
{
    protected override bool HasAchieveCriteria() => Bargain.IsGood(Context.AbilityContext!, Context.OriginalFightContext);
}

public sealed class BranchHasTargetCircle : BranchStateBase
{
    public CircleId CircleId;

    protected override bool HasAchieveCriteria() => Context.TargetContext?.TargetCircles?.Contains(CircleId) == true;
}

/// <summary>Whether the card that has the ability is here. None = anywhere.</summary>
public sealed class BranchHasWithAbilityOwner : BranchStateBase
{
    public ZoneId Zone;
    public CircleId Circle;

    protected override bool HasAchieveCriteria() =>
        Context.AbilityContext?.Owner is { } owner && (Zone == ZoneId.None || owner.ZoneId == Zone) && (Circle == CircleId.None || owner.CircleId == Circle);
}

public sealed class BranchInvokeKeywordAbilityFromRide : BranchStateBase
{
    public AbilityKeyword KeywordType;

    protected override bool HasAchieveCriteria() => Context.MyContext.HandUnits.Exists(unit => IsInvokeKeywordAbility(KeywordType, unit));
}

/// <summary>Whether one of my abilities could stand my lead unit up now.</summary>
public sealed class BranchSpearheadStand : BranchStateBase
{
    protected override bool HasAchieveCriteria()
    {
        SetupOfAbilityManager(Context.OriginalFightContext);
        return Valid(UnitPlace.MyCircles).Any(unit => Array.Exists(unit.GetAbilityIds(), id => Stands(new(unit, id, 0))));
    }

    private bool Stands(AbilityContext ability) =>
        (ability.IsActivated ? AbilityManager.IsActivatable(ability) : ability.IsAutomatic && AbilityManager.IsInvokable(ability))
        && Array.Exists(ability.Effects, effect => effect.ExecutionType == ExecutionType.Stand && StandsLead(effect, ability));

    private bool StandsLead(AbilityEffectContext effect, AbilityContext ability) => effect.TargetType == TargetType.OneSelf && ability.Owner!.IsSpearhead
        || CardSelectorManager.Create(effect, ability, Context.OriginalFightContext)?.SelectableUnits.Exists(unit => unit.PlayerIndex == ability.Owner!.PlayerIndex && unit.CircleId == CircleId.S) == true;
}
