using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

public sealed partial class Fixture
{
    private static readonly (string Key, Func<PlayerContext, IEnumerable<UnitContext?>> Units)[] Written =
    [
        ("S", p => [p.SpearheadUnit]),
        ("R1", p => [p.GetFieldUnitAt(CircleId.R1)]),
        ("R2", p => [p.GetFieldUnitAt(CircleId.R2)]),
        ("R3", p => [p.GetFieldUnitAt(CircleId.R3)]),
        ("R4", p => [p.GetFieldUnitAt(CircleId.R4)]),
        ("R5", p => [p.GetFieldUnitAt(CircleId.R5)]),
        ("hand", p => p.HandUnits),
        ("soul", p => p.SoulUnits),
        ("dmg", p => p.DamagedUnits),
        ("drop", p => p.DropUnits),
        ("bind", p => p.BindUnits),
        ("lib", p => p.LibraryUnits),
    ];

    /// <summary>The position of a running fight, to continue in a test. Cards become the lab's of the same grade; the turn player becomes P1.</summary>
    public static string Write(FightContext fight)
    {
        var phase = Phases.FirstOrDefault(phase => phase.Value.Phase == fight.FightPhase).Key ?? "main";
        return $"phase={phase} turn={fight.TurnCount} P1 {Write(fight.TurnPlayer)} | P2 {Write(fight.NonTurnPlayer)}";
    }

    private static string Write(PlayerContext player) => string.Join(' ', Written
        .Select(place => (place.Key, Cards: string.Join(',', place.Units(player).Where(UnitContext.IsValid).Select(unit => LabNames.Card(unit!)))))
        .Where(place => place.Cards != "").Select(place => $"{place.Key}={place.Cards}"));
}
