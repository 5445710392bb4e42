using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Units as a <see cref="Fixture"/> names them: by circle on the field, otherwise by grade and marks. P2's have its name in front.</summary>
public static class LabNames
{
    public static string Of(IEnumerable<UnitContext> units) => string.Join(' ', units.Select(Of));
    public static string Of(UnitContext unit) => (unit.PlayerIndex == 1 ? "P2." : "") + (unit.ZoneId == ZoneId.Field ? unit.CircleId : Card(unit));

    public static string Card(UnitContext unit)
    {
        var trigger = unit.TriggerId == 0 ? "" : $"{"cdsh"[unit.TriggerId - 1]}";
        return $"{unit.Grade}{trigger}{(unit.IsSentinel ? "x" : "")}{(unit.IsResting ? "*" : "")}{(unit.IsFaceDown ? "/" : "")}";
    }

    /// <summary>The unit that a case names: <c>S</c>, <c>P2.R1</c>, or a place such as <c>hand</c> for the first card there.</summary>
    public static UnitContext? Find(FightContext fight, string name)
    {
        var player = fight.Players[name.StartsWith("P2.", StringComparison.Ordinal) ? 1 : 0];
        var place = name.Split('.')[^1];
        return Enum.TryParse(place, out CircleId circle) ? player.GetFieldUnitAt(circle) : Pile(player, place).FirstOrDefault(UnitContext.IsValid);
    }

    private static IEnumerable<UnitContext?> Pile(PlayerContext player, string place) => place switch
    {
        "hand" => player.HandUnits,
        "soul" => player.SoulUnits,
        "drop" => player.DropUnits,
        "bind" => player.BindUnits,
        "dmg" => player.DamagedUnits,
        "lib" => player.LibraryUnits,
        _ => throw new FormatException($"'{place}' is no place; a case names S, R1 to R5, hand, soul, drop, bind, dmg or lib, and P2.S for the enemy's"),
    };
}
