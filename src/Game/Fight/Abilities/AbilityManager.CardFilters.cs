namespace Client.Scenes.Fight;

/// <summary>Which cards count. "Owner" is the unit that has the ability.</summary>
public sealed partial class AbilityManager
{
    internal static readonly Dictionary<CardFilterType, CardFilterDelegate> CardFilterDelegates = new()
    {
        [CardFilterType.Card] = IsRelated,
        [CardFilterType.Unit] = IsRelated,
        [CardFilterType.Spearhead] = (card, ability, filter) => card.IsSpearhead && IsRelated(card, ability, filter),
        [CardFilterType.Rearguard] = (card, ability, filter) => card.IsRearguard && IsRelated(card, ability, filter),
        [CardFilterType.OneSelf] = (card, ability, _) => card.UniqueId == FightUtil.ToUniqueId(ability.Owner),
        [CardFilterType.Grade] = (card, _, filter) => AbilityUtil.CompareTo(card.Grade, filter.GetValueAtIndex(0), filter.GetValueAtIndex(1)),
        [CardFilterType.NameGroup] = (card, _, filter) => Array.Exists(card.NameGroupIds, id => Lists(filter, id)),
        [CardFilterType.CardName] = (card, _, filter) => Lists(filter, GetCardNameIdFrom(card)),
        [CardFilterType.NotCardName] = (card, _, filter) => !Lists(filter, GetCardNameIdFrom(card)),
        [CardFilterType.SameCardName] = (card, ability, _) => GetCardNameIdFrom(card) == GetCardNameIdFrom(ability.Owner),
        [CardFilterType.Trigger] = (card, _, filter) => Lists(filter, card.TriggerId),
        [CardFilterType.Race] = (card, _, filter) => Array.Exists(card.Record!.RaceIds, id => Lists(filter, id)),
        [CardFilterType.FaceUp] = (card, _, _) => !card.UsedAsCost,
        [CardFilterType.FaceDown] = (card, _, _) => card.UsedAsCost,
        [CardFilterType.SameColumn] = (card, ability, filter) => IsInColumn(card, ability.Owner) && IsRelated(card, ability, filter),
        [CardFilterType.FronSelf] = (card, ability, _) => IsInFront(card, ability.Owner),
        [CardFilterType.BackSelf] = (card, ability, _) => ability.Owner is { IsFrontPlaced: true } owner && card.CircleId == FightUtil.SwapCircleId(owner.CircleId),
        [CardFilterType.InFrontCircle] = (card, _, _) => card.IsFrontPlaced,
        [CardFilterType.InRearCircle] = (card, _, _) => card.IsRearPlaced,
        [CardFilterType.Stand] = (card, _, _) => card.IsStanding,
        [CardFilterType.Rest] = (card, _, _) => card.IsResting,
        [CardFilterType.NotParalyze] = (card, _, _) => !card.Paralyzed,
    };

    /// <summary>-1 without a card.</summary>
    public static long GetCardNameIdFrom(UnitContext? unit) => unit?.Record?.CardNameId ?? -1;

    /// <summary>Values: 1 = without the owner itself; then whose card.</summary>
    private static bool IsRelated(UnitContext card, AbilityContext ability, CardFilterContext filter) =>
        AbilityUtil.MatchOwnerRelation(card, ability.Owner, filter.GetValueAtIndex(1))
        && AbilityUtil.MatchIgnoreOneSelf(card, ability.Owner!, filter.GetValueAtIndex(0));

    /// <summary>The filter's values are up to three ids; 0 means none.</summary>
    private static bool Lists(CardFilterContext filter, long id)
    {
        foreach (var value in filter.Values)
            if (value != 0 && value == id) return true;
        return false;
    }

    /// <summary>A column has two circles on each side.</summary>
    private static bool IsInColumn(UnitContext card, UnitContext? owner) =>
        owner != null && (card.UniqueId == owner.UniqueId || StandsAt(card, owner.Player, FightUtil.SwapCircleId(owner.CircleId)) || IsAcross(card, owner));

    private static bool IsInFront(UnitContext card, UnitContext? owner) =>
        owner != null && (owner.IsRearPlaced && StandsAt(card, owner.Player, FightUtil.SwapCircleId(owner.CircleId)) || IsAcross(card, owner));

    private static bool IsAcross(UnitContext card, UnitContext owner)
    {
        var facing = FightUtil.FlipCircleId(owner.CircleId);
        return StandsAt(card, owner.Player?.Oppo, facing) || StandsAt(card, owner.Player?.Oppo, FightUtil.SwapCircleId(facing));
    }

    private static bool StandsAt(UnitContext card, PlayerContext? player, CircleId circle) => player?.GetFieldUnitAt(circle)?.UniqueId == card.UniqueId;
}
