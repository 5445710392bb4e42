namespace Client.Scenes.Fight;

/// <summary>
/// Everything that decides a fight, as lines "key value" in ordinal order; defaults are left out. Sides are named by preemptive id,
/// so every client of a fight writes the same text. Compare texts, not hashes: they show what has diverged.
/// </summary>
public static class Fingerprint
{
    private static readonly (string Key, Func<FightContext, object> Value)[] FightKeys =
    [
        ("turn", f => f.TurnCount), ("acts", f => f.TurnPlayer.PreemptiveId), ("phase", f => f.FightPhase), ("rode", f => f.IsDoneNormalRide),
        ("judged", f => f.HasJudged ? $"{f.Judgement} {f.JudgeReason}" : ""),
    ];

    private static readonly (string Key, Func<PlayerContext, object> Value)[] SideKeys =
    [
        ("user", p => p.UserId), ("ids", p => p.UniqueId), ("damage", p => p.Damage), ("limit", p => p.MaxDamage), ("seed", p => p.RandSeed), ("draws", p => p.SendRandCount),
        ("library", p => Ids(p.LibraryUnits)), ("displayed", p => Ids(p.DisplayingUnits)), ("hand", p => Ids(p.HandUnits)), ("field", p => Slots(p.FieldUnits)), ("soul", p => Ids(p.SoulUnits)),
        ("damaged", p => Slots(p.DamagedUnits)), ("trigger", p => Slots(p.TriggerUnits)), ("drop", p => Ids(p.DropUnits)), ("bind", p => Ids(p.BindUnits)),
    ];

    private static readonly (string Key, Func<UnitContext, object> Value)[] UnitKeys =
    [
        ("card", u => u.Id), ("icon", u => (TriggerId)u.TriggerId), ("zone", u => u.ZoneId), ("circle", u => u.CircleId), ("order", u => u.FieldOrder), ("bits", Bits), ("cost", u => u.UsedAsCost),
        ("dealt", u => u.CumulatedDamage), ("taken", u => u.ConsumedDamage), ("power", u => Changes(u.FluctuationPower)), ("drive", u => Changes(u.FluctuationDrive)),
        ("critical", u => Changes(u.FluctuationCritical)), ("given", u => string.Join(' ', u.GivenAbilities.Select(g => $"{g.Id}:{g.Expiration}:{g.SourceId}"))),
        ("bound", u => u.BindStatus), ("binder", u => u.BindUniqueId), ("unbind", u => u.UnbindType),
    ];

    public static SortedDictionary<string, string> Of(FightContext fight)
    {
        var lines = new SortedDictionary<string, string>(StringComparer.Ordinal);
        Add(lines, "", FightKeys, fight);
        foreach (var player in fight.Players)
        {
            Add(lines, $"{player.PreemptiveId}.", SideKeys, player);
            foreach (var unit in player.Units) Add(lines, $"#{unit.UniqueId}.", UnitKeys, unit);
        }
        return lines;
    }

    public static string Text(FightContext fight) => string.Join('\n', Of(fight).Select(line => $"{line.Key} {line.Value}"));

    /// <summary>Short enough for files and lists.</summary>
    public static string Hash(FightContext fight) => Stable.Hash(Text(fight)).ToString("x8");

    /// <summary>"key old -> new"; a dash marks a missing value.</summary>
    public static IEnumerable<string> Changes(SortedDictionary<string, string> before, SortedDictionary<string, string> after) =>
        before.Keys.Union(after.Keys).Order(StringComparer.Ordinal)
            .Select(key => (key, Old: before.GetValueOrDefault(key, "-"), New: after.GetValueOrDefault(key, "-")))
            .Where(line => line.Old != line.New).Select(line => $"{line.key} {line.Old} -> {line.New}");

    private static void Add<T>(SortedDictionary<string, string> lines, string prefix, (string Key, Func<T, object> Value)[] keys, T from)
    {
        foreach (var (key, value) in keys)
            if (value(from).ToString() is { } text && text is not ("" or "0" or "None" or "False")) lines[prefix + key] = text;
    }

    private static string Ids(IEnumerable<UnitContext> units) => string.Join(' ', units.Select(FightUtil.ToUniqueId));
    private static string Slots(UnitContext?[] units) => Array.Exists(units, UnitContext.IsValid) ? string.Join(' ', units.Select(FightUtil.ToUniqueId)) : "";
    private static string Changes(int[] slots) => Array.TrueForAll(slots, slot => slot == 0) ? "" : string.Join(' ', slots);
    private static string Bits(UnitContext unit) => string.Join(' ', Enum.GetValues<UnitStatusBits>().Where(unit.GetStatusBit));
}
