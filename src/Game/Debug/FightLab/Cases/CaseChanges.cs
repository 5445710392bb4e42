using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// What an ability did, in the words of cases: the fight with it against the same fight without. <c>S +3000</c>, <c>R1 rests</c>, <c>hand +1</c>, or
/// <c>hand 1,2</c> when other cards are there, but as many; <c>dmg 1,1/</c>. A library mentions only new cards: those that leave it arrive elsewhere.
/// </summary>
public static class CaseChanges
{
    private static readonly (string Name, Func<PlayerContext, IReadOnlyList<UnitContext?>> Cards)[] Piles =
        [("hand", p => p.HandUnits), ("soul", p => p.SoulUnits), ("drop", p => p.DropUnits), ("bind", p => p.BindUnits)];

    private static readonly CircleId[] Circles = [.. Enum.GetValues<CircleId>().Where(circle => circle != CircleId.None)];

    public static IEnumerable<string> Between(FightContext without, FightContext with)
    {
        foreach (var player in with.Players)
            foreach (var change in Of(without.Players[player.Index], player)) yield return (player.Index == 1 ? "P2." : "") + change;
        if (with.AttackContext.SentinelId != without.AttackContext.SentinelId) yield return "sentinel";
        if (with.HasJudged && !without.HasJudged) yield return with.IsWinner ? "won" : with.IsLoser ? "lost" : "drawn";
        if (!with.HasJudged && with.TurnProgress != without.TurnProgress) yield return $"then {with.TurnProgress}";
    }

    private static IEnumerable<string> Of(PlayerContext without, PlayerContext with)
    {
        foreach (var circle in Circles)
        {
            var (before, after) = (without.GetFieldUnitAt(circle), with.GetFieldUnitAt(circle));
            if (FightUtil.ToUniqueId(before) != FightUtil.ToUniqueId(after))
                yield return $"{circle} {(UnitContext.IsValid(after) ? LabNames.Card(after) : "empty")}";
            if (UnitContext.IsValid(after) && without.FindUnitWithUniqueId(after.UniqueId) is { } same)
                foreach (var change in Of(same, after)) yield return $"{circle} {change}";
        }

        foreach (var (name, cards) in Piles)
            if (Count(cards(with)) - Count(cards(without)) is var more and not 0) yield return $"{name} {more:+0;-0}";
            else if (Ids(cards(with)).Except(Ids(cards(without))).Any()) yield return $"{name} {Cards(cards(with))}";
        var damage = Cards(with.DamagedUnits);
        if (damage != Cards(without.DamagedUnits)) yield return $"dmg {damage}";
        if (Library(Ids(without.LibraryUnits), Ids(with.LibraryUnits)) is { } library) yield return library;
    }

    private static IEnumerable<string> Of(UnitContext without, UnitContext with)
    {
        if (with.FluctuationPower.Sum() - without.FluctuationPower.Sum() is var power and not 0) yield return $"{power:+0;-0}";
        if (with.FluctuationCritical.Sum() - without.FluctuationCritical.Sum() is var critical and not 0) yield return $"critical {critical:+0;-0}";
        if (with.FluctuationDrive.Sum() - without.FluctuationDrive.Sum() is var drive and not 0) yield return $"drive {drive:+0;-0}";
        if (with.TriggerId != without.TriggerId) yield return $"trigger {(TriggerId)with.TriggerId}";
        foreach (var bit in Enum.GetValues<UnitStatusBits>())
            if (without.CircleId == with.CircleId && with.GetStatusBit(bit) != without.GetStatusBit(bit))
                yield return bit == UnitStatusBits.Rest ? with.IsResting ? "rests" : "stands" : with.GetStatusBit(bit) ? bit.ToString() : $"no {bit}";
        foreach (var given in with.GivenAbilities.Except(without.GivenAbilities)) yield return $"ability {given.Id % 100}";
        foreach (var given in without.GivenAbilities.Except(with.GivenAbilities)) yield return $"no ability {given.Id % 100}";
    }

    private static string? Library(int[] without, int[] with)
    {
        var come = with.Except(without).ToArray();
        if (come.Length > 0)
            return $"lib +{come.Length}{(with[..come.Length].Except(come).Any() ? with[^come.Length..].Except(come).Any() ? "" : " bottom" : " top")}";
        return without.Intersect(with).SequenceEqual(with) ? null : "lib shuffled";
    }

    private static int Count(IReadOnlyList<UnitContext?> units) => units.Count(UnitContext.IsValid);
    private static int[] Ids(IEnumerable<UnitContext?> units) => [.. units.Select(FightUtil.ToUniqueId)];
    private static string Cards(IEnumerable<UnitContext?> units) =>
        string.Join(',', units.OfType<UnitContext>().Where(UnitContext.IsValid).Select(LabNames.Card)) is { Length: > 0 } cards ? cards : "none";
}
