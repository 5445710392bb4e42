using System.Globalization;

namespace Sixfold.Shared;

/// <summary>Names that abilities may use, each with its id.</summary>
public sealed record CardNames(IReadOnlyDictionary<string, int> Races, IReadOnlyDictionary<string, int> Groups, IReadOnlyDictionary<string, int> Cards)
{
    public static SourceFault Missing(string kind, string name, IEnumerable<string> known) => new($"there is no {kind} '{name}'{Home(kind)}", name, known);

    /// <summary>Where a new name would be written.</summary>
    private static string Home(string kind) => kind switch
    {
        "race" => " in tables/cards/Race.csv",
        "group" => " in tables/cards/NameGroup.csv",
        _ => "",
    };
}

/// <summary>Everything that an ability can say, as listed in content/kinds.csv.</summary>
public sealed class AbilityWords
{
    private readonly Dictionary<(string Family, string Name), AbilityKind> _kinds = [];
    private readonly Dictionary<string, ValueWords> _values;

    public AbilityWords(string kinds, CardNames names)
    {
        _values = new() { ["race"] = new(names.Races), ["group"] = new(names.Groups), ["card"] = new(names.Cards) };
        foreach (var (_, cells) in Csv.Read(kinds).Skip(1))
        {
            if (cells[0] == "value") _values[cells[1]] = new(cells[3], cells[6]);
            else _kinds[(cells[0], cells[1])] = Read(cells);
        }
    }

    public IEnumerable<AbilityKind> Kinds => _kinds.Values;

    public bool Has(string family, string name) => _kinds.ContainsKey((family, name));

    public AbilityKind Find(string family, string name)
    {
        if (_kinds.TryGetValue((family, name), out var kind)) return kind;
        var known = _kinds.Keys.Where(k => k.Family == family).Select(k => k.Name);
        throw new SourceFault(name.Length == 0 ? $"here the {family} is missing" : $"there is no {family} '{name}'", name, known);
    }

    private AbilityKind Read(string[] cells)
    {
        var slots = new List<ValueSlot>();
        foreach (var word in cells[3].Split(' ', StringSplitOptions.RemoveEmptyEntries)) slots.Add(Slot(word, slots));
        var (number, cards) = (int.Parse(cells[2], CultureInfo.InvariantCulture), cells[4] == "" ? 0 : int.Parse(cells[4], CultureInfo.InvariantCulture));
        return new(cells[0], cells[1], number, [.. slots], cards, cells[5].Split(' '), cells[6])
        {
            Note = cells.ElementAtOrDefault(7) ?? "",
            Picks = cells.ElementAtOrDefault(8)?.Split('|') ?? [],
            Places = cells.ElementAtOrDefault(9)?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [],
        };
    }

    /// <summary><c>at:circles=any</c>; @ = only by name; - = a slot that nothing reads.</summary>
    private ValueSlot Slot(string word, List<ValueSlot> before)
    {
        if (word == "-") return new("-", null, true, 0);
        var (rest, preset) = word.TrimStart('@').Split('=', 2) is [var left, var right] ? (left, right) : (word.TrimStart('@'), null);
        var name = rest.Split(':')[0];
        var words = _values[rest.Split(':')[^1]];
        var optional = word[0] == '@' || words.IsFlag || before.Any(s => s.Name == name);
        return new(name, words, word[0] == '@', preset == null ? optional ? 0 : null : words.Read(preset)
            ?? throw new SourceFault($"kinds.csv: '{preset}' is no {name}"));
    }
}
