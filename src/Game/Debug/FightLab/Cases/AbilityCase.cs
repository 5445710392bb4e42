using Client.DataModel.Tables;

namespace Sixfold.Game.FightLab;

/// <summary>
/// One line is one test: <c>POSITION :: ABILITY :: WHAT HAPPENS :: WHAT THE ABILITY DOES</c>. The ability is written as on a card, or is a card's name;
/// in the position an @ marks the card that has it. The same is played once without the ability: the difference is what it did.
/// </summary>
public sealed class AbilityCase
{
    /// <summary>What should happen according to the line, sorted like the actual results.</summary>
    public required string[] Expected { get; init; }
    public required string[] Got { get; init; }
    /// <summary>Events, abilities, choices and commands in the order in which they came.</summary>
    public required string[] Trace { get; init; }
    public bool IsAsExpected => Expected.SequenceEqual(Got);

    /// <summary>Throws with what is wrong in the line.</summary>
    public static AbilityCase Play(string line)
    {
        if (line.Split(" :: ") is not [var position, var ability, var doing, var expected])
            throw new FormatException(
                "a case has four columns with ' :: ' between them: the position, an ability or a card, what happens, what the ability does");
        if (!position.Contains('@')) throw new FormatException("nobody has the ability: put an @ behind a card of the position, like S=3@");
        var items = Items(expected);
        LabFight.Begin();
        LabContent.Load();
        var card = ability.Contains(':') ? null : Printed(ability.Trim());
        var plain = new CasePlayer(position, like => LabAbilities.Card(card ?? like, ""), doing);
        var player = new CasePlayer(position, like => card ??= LabAbilities.Card(like, ability), doing);
        if (player.Unasked is { } choice) throw new FormatException($"nobody asks for '{choice}'");
        var done = CaseChanges.Between(plain.Fight, player.Fight);
        if (player.Verdict is { } verdict) done = done.Append(verdict);
        string[] got = [.. done.DefaultIfEmpty("nothing"), .. player.Told.Where(told => IsTold(told, items))];
        return new() { Expected = items, Got = [.. got.Order(StringComparer.Ordinal)], Trace = [.. player.Trace] };
    }

    private static UnitRecord Printed(string name) =>
        GameData.UnitTable!.Records.Find(known => known.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"there is no card '{name}'; an ability has its kind and a colon in front: 'auto field: when …'");

    private static string[] Items(string text) =>
        [.. text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Order(StringComparer.Ordinal)];

    /// <summary>Choices and commands count only in cases that mention them.</summary>
    private static bool IsTold(string told, string[] items) => Array.Exists(items, item => Subject(item) == Subject(told));

    private static string Subject(string told) => told.Split(' ')[0] is var word && word == "automatic" ? "asked" : word;
}
