namespace Client.Scenes.Fight;

/// <summary>What must hold between any two commands. It names the first wrong command instead of the last symptom.</summary>
public sealed class RuleCheck(FightContext fight)
{
    private readonly Queue<ICommand> _latest = new();

    /// <summary>The first breach, or null.</summary>
    public static string? Find(FightContext fight)
    {
        if (fight.Players.Count(player => player.IsTurnFighter) != 1 || !fight.TurnPlayer.IsTurnFighter) return "exactly one side has the turn";
        return fight.Players.Select(Find).FirstOrDefault(breach => breach != null);
    }

    public void After(ICommand command)
    {
        _latest.Enqueue(command);
        if (_latest.Count > 50) _latest.Dequeue();
        if (Find(fight) is { } breach)
            Log.Error($"The fight broke a rule: {breach}. The latest commands:\n  {string.Join("\n  ", _latest.Select(latest => latest.ToString()!.ReplaceLineEndings(" ")))}");
    }

    private static string? Find(PlayerContext player)
    {
        var places = new Dictionary<UnitContext, ZoneId>(player.Units.Count);
        foreach (var (unit, zone) in Places(player))
            if (!places.TryAdd(unit, zone)) return $"#{unit.UniqueId} lies in {places[unit]} and in {zone}";
        foreach (var unit in player.Units)
        {
            var named = unit.ZoneId == ZoneId.Removal ? ZoneId.None : unit.ZoneId;
            if (!places.Remove(unit, out var zone)) zone = ZoneId.None;
            if (zone != named) return $"#{unit.UniqueId} says it lies in {unit.ZoneId}, and lies in {(zone == ZoneId.None ? "no zone" : zone)}";
            if (unit.UniqueId < 2 || (unit.UniqueId & 1) != player.PreemptiveId) return $"#{unit.UniqueId} isn't an id of player {player.PreemptiveId}";
        }

        if (player.Units.DistinctBy(unit => unit.UniqueId).Count() != player.Units.Count) return $"two cards of player {player.PreemptiveId} have one id";
        foreach (var (foreign, zone) in places) return $"#{foreign.UniqueId} lies in {zone} of player {player.PreemptiveId}, who doesn't own it";
        for (var i = 0; i < player.FieldUnits.Length; i++)
            if (player.FieldUnits[i] is { } unit && (int)unit.CircleId != i + 1)
                return $"#{unit.UniqueId} says it stands on {unit.CircleId}, and stands on {(CircleId)(i + 1)}";
        if (player.DisplayingUnits.Find(unit => !player.LibraryUnits.Contains(unit)) is { } shown)
            return $"#{shown.UniqueId} is displayed, and isn't in the library";
        return FindInCounts(player);
    }

    private static string? FindInCounts(PlayerContext player)
    {
        var damaged = player.DamagedUnits.TakeWhile(UnitContext.IsValid).Count();
        if (damaged != player.DamagedUnits.Count(UnitContext.IsValid)) return $"player {player.PreemptiveId} has a gap in the damage zone";
        if (player.Damage != damaged && (player.Damage < player.MaxDamage || damaged > player.Damage))
            return $"player {player.PreemptiveId} has {player.Damage} damage and {damaged} damage cards";

        var costs = (player.CounterCost, player.SoulCost);
        player.UpdateCost();
        return costs == (player.CounterCost, player.SoulCost)
            ? null
            : $"player {player.PreemptiveId} can pay {player.CounterCost} and {player.SoulCost}, and not {costs.CounterCost} and {costs.SoulCost}";
    }

    private static IEnumerable<(UnitContext Unit, ZoneId Zone)> Places(PlayerContext player)
    {
        foreach (var (units, zone) in ((IReadOnlyList<UnitContext?>, ZoneId)[])
        [
            (player.LibraryUnits, ZoneId.Library), (player.HandUnits, ZoneId.Hand), (player.FieldUnits, ZoneId.Field), (player.SoulUnits, ZoneId.Soul), (player.DamagedUnits, ZoneId.Damage),
            (player.TriggerUnits, ZoneId.Trigger), (player.DropUnits, ZoneId.Drop), (player.BindUnits, ZoneId.Bind),
        ])
            for (var i = 0; i < units.Count; i++)
                if (UnitContext.IsValid(units[i])) yield return (units[i]!, zone);
    }
}
