namespace Client.Scenes.Fight;

/// <summary>
/// The building blocks for the rules of events. The first two values of a trigger are a turn and a phase;
/// its filters are for the event's first and second card.
/// </summary>
public abstract partial class InductionBase
{
    protected static bool InTurn(AbilityContext ability) => AbilityUtil.MatchTurnOwner(ability.Master, ability.Trigger.GetValueAtIndex(0));
    protected static bool InPhase(AbilityContext ability, FightPhase phase) =>
        InTurn(ability) && AbilityUtil.MatchFightPhase(phase, ability.Trigger.GetValueAtIndex(1));

    protected static bool IsFirst(int uniqueId, AbilityContext ability, IFightContext context) =>
        AbilityManager.MeetCardFilters(context.UniqueIdToUnit(uniqueId), ability, ability.Trigger.Card1Filters);
    protected static bool IsSecond(int uniqueId, AbilityContext ability, IFightContext context) =>
        AbilityManager.MeetCardFilters(context.UniqueIdToUnit(uniqueId), ability, ability.Trigger.Card2Filters);

    /// <summary>Cards that no longer exist don't count, even if there are no filters.</summary>
    protected static bool AnyIsFirst(int[] uniqueIds, AbilityContext ability, IFightContext context) =>
        Array.Exists(AbilityUtil.ToValidUnits(uniqueIds, context), unit => AbilityManager.MeetCardFilters(unit, ability, ability.Trigger.Card1Filters));

    /// <summary>Whether the cause was an ability of the side that the trigger's fourth value names.</summary>
    protected static bool IsCausedBy(int sourceId, AbilityContext ability, IFightContext context) =>
        AbilityUtil.MatchOwnerRelation(context.UniqueIdToUnit(sourceId), ability.Owner, ability.Trigger.GetValueAtIndex(3));

    /// <summary>Those of the side that the type names, by the circles they were on.</summary>
    protected static int CountRearguards(int[] uniqueIds, CircleId[] circleIds, UnitContext owner, int type, IFightContext context) => uniqueIds.Zip(circleIds)
        .Count(entry => FightUtil.IsRearguardCircle(entry.Second) && context.UniqueIdToUnit(entry.First) is var unit
            && UnitContext.IsValid(unit) && IsOnSide(unit, owner, type));

    /// <summary>1 = the side that uses the owner's abilities, 2 = the other, otherwise any.</summary>
    protected static bool IsOnSide(UnitContext unit, UnitContext owner, int side) =>
        side is not (1 or 2) || AbilityUtil.IsAllyAbilityPlayer(owner, unit) == (side == 1);
}
