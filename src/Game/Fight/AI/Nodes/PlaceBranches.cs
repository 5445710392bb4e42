namespace Client.Scenes.Fight.AI;

/// <summary>A question about the units of a place.</summary>
public abstract class PlaceBranch : BranchStateBase
{
    public UnitPlace Place;

    /// <summary>An empty circle fails, a place without entries passes.</summary>
    protected bool All(Func<UnitContext, bool> has) => Units(Place).TrueForAll(unit => unit != null && has(unit));
    protected bool Any(Func<UnitContext, bool> has) => Valid(Place).Any(has);
}

public sealed class BranchExistsBoostHasUnit : PlaceBranch { protected override bool HasAchieveCriteria() => All(unit => unit.HasBoostSkill); }
public sealed class BranchExistsBoostNotHasUnit : PlaceBranch { protected override bool HasAchieveCriteria() => All(unit => !unit.HasBoostSkill); }
public sealed class BranchExistsInterceptHasUnit : PlaceBranch { protected override bool HasAchieveCriteria() => All(unit => unit.HasInterceptSkill); }
public sealed class BranchExistsRestUnit : PlaceBranch
{
    protected override bool HasAchieveCriteria() => All(unit => UnitContext.IsValid(unit)
    && unit.IsResting);
}
public sealed class BranchExistsStandUnit : PlaceBranch { protected override bool HasAchieveCriteria() => All(unit => unit.IsStanding); }
public sealed class BranchExistsUnit : PlaceBranch { protected override bool HasAchieveCriteria() => All(UnitContext.IsValid); }
public sealed class BranchIsStandableUnit : PlaceBranch { protected override bool HasAchieveCriteria() => All(Context.MyContext.IsStandableUnitByTrigger); }

public sealed class BranchExistsParalyzedUnit : PlaceBranch { protected override bool HasAchieveCriteria() => Any(unit => unit.Paralyzed); }
public sealed class BranchHasWithGivenAbility : PlaceBranch { protected override bool HasAchieveCriteria() => Any(unit => unit.CountGivenAbility > 0); }

public sealed class BranchTargetName : PlaceBranch
{
    public long NameID;

    protected override bool HasAchieveCriteria() => Any(unit => unit.CardNameId == NameID);
}

public sealed class BranchHasWithAbilityId : PlaceBranch
{
    public long AbilityId;

    protected override bool HasAchieveCriteria() => AbilityId != 0 && Any(unit => unit.GetAbilityIds().Contains(AbilityId));
}

public sealed class BranchExecutionType : PlaceBranch
{
    public ExecutionType Type;

    protected override bool HasAchieveCriteria() =>
        Any(unit => Array.Exists(unit.GetAbilityIds(), id => Array.Exists(new AbilityContext(unit, id, 0).Effects, effect => effect.ExecutionType == Type)));
}

/// <summary>No ability is ever found: the engine doesn't remember what it has invoked.</summary>
public sealed class BranchInvokedKeywordAbility : PlaceBranch
{
    public AbilityKeyword KeywordType;

    protected override bool HasAchieveCriteria() => false;
}
