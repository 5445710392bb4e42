namespace Client.Scenes.Fight;

/// <summary>Which of the waiting abilities can be invoked now. Those that can't are marked for removal in passing.</summary>
public sealed partial class AbilityManager
{
    public bool IsInvokable(AbilityContext ability) =>
        ability.MeetInvocatingArea && MeetRequirements_(ability) && CheckAppropriateEffect_(ability) && IsPayableCosts_(ability);

    /// <summary>The first one of a side and a type; those after it aren't checked.</summary>
    public AbilityContext? GetInvokablesFromActives(bool isTurnFighter, AbilityType type) => Invokables(isTurnFighter, type, doRemove: true).FirstOrDefault();

    /// <summary>The abilities among which the turn player may choose.</summary>
    public AbilityContext[] GetInvokableTpNAutosFromActives(bool doRemove) => [.. Invokables(isTurnFighter: true, AbilityType.NormalAutomatic, doRemove)];

    /// <summary>Whether it is one of several among which the turn player may choose.</summary>
    public bool ContainMultipleTpNAutos(AbilityContext ability) =>
        AbilityContext.IsValid(ability) && GetInvokableTpNAutosFromActives(doRemove: false) is { Length: > 1 } choice && choice.Contains(ability);

    public AbilityContext[] GetInvokableAbilitiesFromActiveList() => [.. Invokables(Actives.List, doRemove: true)];

    public bool MeetRequirements_(AbilityContext ability) => Array.TrueForAll(ability.Requirements, requirement => MeetCondition(requirement, ability));

    public bool IsPayableCosts_(AbilityContext ability) =>
        Array.TrueForAll(ability.Costs, cost => CardSelectorManager.Create(cost, ability, Context!)?.AppropriateTargets ?? true);

    /// <summary>Whether the first effect finds a target. If not, a cost may let the ability resolve all the same, as improper.</summary>
    public bool CheckAppropriateEffect_(AbilityContext ability)
    {
        if (ability.Effects.FirstOrDefault() is not { } effect) return false;
        if (!effect.NeedUnitTarget) return true;
        if (CardSelectorManager.Create(effect, ability, Context!) is not { } selector) return false;
        if (selector.AppropriateTargets && HasPlace(effect, ability)) return true;
        if (!ability.MayResolveImproper) return false;
        ability.AddCardFilterOfCostWhenImproper();
        return true;
    }

    /// <summary>Only cards that are called need one.</summary>
    private static bool HasPlace(AbilityEffectContext effect, AbilityContext ability) =>
        CircleSelectorManager.CreateSelector(effect.Execution, ability, ability.Master!) is not { SelectableCircles.Length: 0 };

    private IEnumerable<AbilityContext> Invokables(bool isTurnFighter, AbilityType type, bool doRemove) =>
        Invokables(Actives.List.Where(ability => ability.HasTurnFlagAndAbilityType(isTurnFighter, type)), doRemove);

    private IEnumerable<AbilityContext> Invokables(IEnumerable<AbilityContext> abilities, bool doRemove)
    {
        foreach (var ability in abilities)
        {
            if (IsInvokable(ability)) yield return ability;
            else if (doRemove) ReserveRemoveInvokation(ability);
        }
    }
}
