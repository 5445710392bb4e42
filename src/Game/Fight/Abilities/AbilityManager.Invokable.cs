namespace Client.Scenes.Fight;

/// <summary>Which of the waiting abilities can be invoked now. Those that can't are reserved for removal on the way.</summary>
public sealed partial class AbilityManager
{
    private static readonly CircleId[] RearguardCircles = [CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5];

    public bool IsInvokable(AbilityContext ability) =>
        ability.MeetInvocatingArea && MeetRequirements_(ability) && CheckAppropriateEffect_(ability) && IsPayableCosts_(ability);

    /// <summary>The first one of a side and a type; those behind it aren't looked at.</summary>
    public AbilityContext? GetInvokablesFromActives(bool isTurnFighter, AbilityType type) => Invokables(isTurnFighter, type, doRemove: true).FirstOrDefault();

    /// <summary>What the turn player may choose among.</summary>
    public AbilityContext[] GetInvokableTpNAutosFromActives(bool doRemove) => [.. Invokables(isTurnFighter: true, AbilityType.NormalAutomatic, doRemove)];

    /// <summary>Is it one of several among which the turn player may choose?</summary>
    public bool ContainMultipleTpNAutos(AbilityContext ability) =>
        AbilityContext.IsValid(ability) && GetInvokableTpNAutosFromActives(doRemove: false) is { Length: > 1 } choice && choice.Contains(ability);

    public AbilityContext[] GetInvokableAbilitiesFromActiveList() => [.. Invokables(Actives.List, doRemove: true)];

    public bool MeetRequirements_(AbilityContext ability) => Array.TrueForAll(ability.Requirements, requirement => MeetCondition(requirement, ability));

    public bool IsPayableCosts_(AbilityContext ability) =>
        Array.TrueForAll(ability.Costs, cost => CardSelectorManager.Create(cost, ability, Context!)?.AppropriateTargets ?? true);

    /// <summary>The first effect finds a target. Where a cost allows it, the ability is improper instead and resolves all the same.</summary>
    public bool CheckAppropriateEffect_(AbilityContext ability)
    {
        if (ability.Effects.FirstOrDefault() is not { } effect) return false;
        if (!effect.NeedUnitTarget) return true;
        if (CardSelectorManager.Create(effect, ability, Context!) is not { } selector) return false;
        if (selector.AppropriateTargets && !(effect.ExecutionType == ExecutionType.CallNotUnitRC && HasFullRear(ability.Master))) return true;
        if (!ability.MayResolveImproper) return false;
        ability.AddCardFilterOfCostWhenImproper();
        return true;
    }

    private static bool HasFullRear(PlayerContext? player) =>
        player != null && Array.TrueForAll(RearguardCircles, circle => UnitContext.IsValid(player.GetFieldUnitAt(circle)));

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
