using System.Globalization;

namespace Sixfold.Shared;

/// <summary>A deck as it was written: <c>deck 1101 Nine Lamps  clan 11  skin 620010101</c> and a line for each card, <c>4 Beacon Fox = Heal</c>.</summary>
public sealed class DeckBlock
{
    public required string File { get; init; }
    public required int Line { get; init; }
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public List<(int Line, int Count, string Card, TriggerId Trigger)> Cards { get; } = [];

    private static readonly string[] Known = ["clan", "skin", "sleeve", "ground", "title", "ai", "rule", "fighter", "says"];
    private readonly Dictionary<string, string> _traits = [];

    public long this[string trait] => long.TryParse(_traits.GetValueOrDefault(trait), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>What the deck board says about the deck.</summary>
    public string Says => _traits.GetValueOrDefault("says", "");

    /// <summary>Cards copy by copy, weak ones first: the one that begins the fight, then the others.</summary>
    public IEnumerable<(long Card, TriggerId Trigger)> Copies(IReadOnlyCollection<UnitRecord> known) =>
        from line in Cards
        let card = known.FirstOrDefault(card => card.Name == line.Card) ?? throw new InvalidDataException($"{File}:{line.Line}: there is no card '{line.Card}'")
        orderby card.Grade
        from copy in Enumerable.Repeat((card.Id, line.Trigger), line.Count)
        select copy;

    public static List<DeckBlock> Read(string file, string text, Action<Mistake> report)
    {
        var decks = new List<DeckBlock>();
        SourceText.Read(file, text, report, (number, line) =>
        {
            if (line[0] == ' ')
            {
                if (decks.Count == 0) throw new SourceFault("this line belongs to no deck: 'deck 1101 Its Name  clan 11' comes first");
                decks[^1].Add(line.Trim(), number);
                return;
            }

            decks.Add(new() { File = file, Line = number });
            decks[^1].Begin(line);
        });
        return decks;
    }

    private void Begin(string line)
    {
        var parts = line.Split("  ", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var words = parts[0].Split(' ', 3);
        if (words is not ["deck", var id, var name] || !int.TryParse(id, CultureInfo.InvariantCulture, out var number))
            throw new SourceFault("a deck begins with its number and name, then two spaces: 'deck 1101 Nine Lamps  clan 11'");
        (Id, Name) = (number, name);
        foreach (var part in parts.Skip(1))
        {
            var (trait, value) = part.Split(' ', 2) is [var first, var rest] ? (first, rest) : (part, "");
            if (!Known.Contains(trait)) throw new SourceFault($"a deck has no '{trait}'; it may have {string.Join(", ", Known)}", trait, Known);
            _traits[trait] = value;
        }
    }

    private void Add(string line, int number)
    {
        var parts = line.Split('=', 2, StringSplitOptions.TrimEntries);
        if (parts[0].Split(' ', 2) is not [var count, var card] || !int.TryParse(count, CultureInfo.InvariantCulture, out var copies) || copies < 1)
            throw new SourceFault("a card of a deck begins with the number of copies: '4 Lantern Warden'");
        var trigger = TriggerId.None;
        if (parts.Length > 1 && !Enum.TryParse(parts[1], out trigger))
            throw new SourceFault($"there is no trigger '{parts[1]}'", parts[1], Enum.GetNames<TriggerId>());
        Cards.Add((number, copies, card.Trim(), trigger));
    }
}
