namespace Client.Scenes.Fight;

public enum LogType
{
    None = 0, Banner = 1, OneUnit = 2, TwoUnits = 3, Attack = 4, Boost = 5,
}

/// <summary>A line of the fight log, with its units as they were then.</summary>
/// <param name="Indent">0 to 2: whatever happens within an ability or a check is indented.</param>
public sealed record LogRecord(LogType Type, int Index, string Text, UnitContext?[] Units, int[] Powers, int Indent);

/// <summary>The fight's history.</summary>
public sealed class LogManager : Component
{
    private const int IndentMax = 2;

    public event Action<LogRecord>? Added;

    public List<LogRecord> Records { get; } = [];

    /// <param name="player">The side on which the row appears.</param>
    /// <param name="text">A text id, or a finished text.</param>
    public void AddBanner(PlayerContext player, string text) => Add(LogType.Banner, player, text, [], [], -10);
    public void Add1Unit(PlayerContext player, string text, UnitContext? unit, int indentOffset) =>
        Add(LogType.OneUnit, player, text, [unit], [], indentOffset);
    public void Add2Units(PlayerContext player, string text, UnitContext? unit0, UnitContext? unit1, int indentOffset) =>
        Add(LogType.TwoUnits, player, text, [unit0, unit1], [], indentOffset);
    public void AddAttack(PlayerContext player, string text, UnitContext? unit0, int power0, UnitContext? unit1, int power1, int indentOffset) =>
        Add(LogType.Attack, player, text, [unit0, unit1], [power0, power1], indentOffset);
    public void AddBoost(PlayerContext player, string text, UnitContext? unit, int indentOffset) => Add(LogType.Boost, player, text, [unit], [], indentOffset);

    private void Add(LogType type, PlayerContext player, string text, UnitContext?[] units, int[] powers, int indentOffset)
    {
        var indent = Math.Clamp((player.Context?.LogIndent ?? 0) + indentOffset, 0, IndentMax);
        var record = new LogRecord(type, player.Index, text, [.. units.Select(unit => unit?.RealisticCopy())], powers, indent);
        Records.Add(record);
        Added?.Invoke(record);
    }
}
