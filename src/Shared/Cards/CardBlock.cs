using System.Globalization;

namespace Sixfold.Shared;

/// <summary>A card as it was written: <c>card 11101031 Lantern Warden</c> and the lines below it.</summary>
public sealed class CardBlock
{
    public required string File { get; init; }
    public required int Line { get; init; }
    /// <summary>Name (7 digits) and skill: the card's number without illustration and print.</summary>
    public long Group { get; private set; }
    public string Name { get; private set; } = "";
    /// <summary>What players smile about.</summary>
    public string Flavor { get; private set; } = "";
    public List<AbilitySource> Abilities { get; } = [];
    /// <summary>What fighters call out when they ride the card for the first time in a fight, by their voice.</summary>
    public Dictionary<string, string> Calls { get; } = [];

    private static readonly string[] Known =
        ["grade", "power", "rarity", "race", "group", "clan2", "attack", "art", "pose", "scene", "entrance", "light", "paper", "sound"];
    private readonly Dictionary<string, (string Value, int Line)> _traits = [];

    /// <summary>The first print's id.</summary>
    public long Id => Group * 1000 + 11;
    public int Clan => (int)(Group / 1000000);

    public string this[string trait] => _traits.GetValueOrDefault(trait).Value ?? "";
    public int LineOf(string trait) => _traits.TryGetValue(trait, out var found) ? found.Line : Line;

    public int Number(string trait) => int.TryParse(this[trait], CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static List<CardBlock> Read(string file, string text, Action<Mistake> report)
    {
        var cards = new List<CardBlock>();
        SourceText.Read(file, text, report, (number, line) =>
        {
            if (line[0] == ' ')
            {
                (cards.LastOrDefault() ?? throw new SourceFault("this line belongs to no card: 'card 11101991 Its Name' comes first")).Add(line.Trim(), number);
                return;
            }

            cards.Add(new() { File = file, Line = number });
            cards[^1].Begin(line);
        });
        return cards;
    }

    private void Begin(string line)
    {
        var words = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
        if (words[0] != "card") throw new SourceFault($"'{words[0]}' begins nothing here; a card begins with 'card 11101991 Its Name'", words[0], ["card"]);
        if (words.Length < 3 || words[1].Length != 8 || !long.TryParse(words[1], CultureInfo.InvariantCulture, out var group))
            throw new SourceFault("a card begins with its number of eight digits and its name: 'card 11101991 Its Name'; "
                + "'./dev content new card 11' finds a free one");
        (Group, Name) = (group, words[2]);
    }

    private void Add(string line, int number)
    {
        var words = line.Split(' ', 2) is [var first, var rest] ? (Word: first, Value: rest.Trim()) : (Word: line, Value: "");
        if (words.Word == "ability") Abilities.Add(new(number, words.Value));
        else if (words.Word == "flavor") Flavor = words.Value;
        else if (words.Word == "call") AddCall(words.Value);
        else if (words.Word is "when" or "if" or "cost" or "do" or "text") Last().Lines.Add((number, line));
        else if (words.Word == "show") Last().Show = words.Value;
        else if (words.Word == "ai") Last().Ai.Add((number, words.Value));
        else AddTraits(line, number);
    }

    /// <summary><c>call pell Keep up!</c></summary>
    private void AddCall(string call)
    {
        if (call.Split(' ', 2) is not [var voice, var said] || !Calls.TryAdd(voice, said))
            throw new SourceFault("a call has a voice and its words, once for each voice: 'call pell Keep up!'");
    }

    private AbilitySource Last() => Abilities.LastOrDefault() ?? throw new SourceFault("this line belongs to no ability: 'ability auto field' comes first");

    /// <summary><c>grade 2  power 9000  race Fox</c></summary>
    private void AddTraits(string line, int number)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < words.Length; i += 2)
        {
            if (!Known.Contains(words[i]))
                throw new SourceFault(
                    $"a card has no '{words[i]}'; it may have {string.Join(", ", Known)}, flavor, call and ability",
                    words[i], [.. Known, "flavor", "call", "ability"]);
            if (i + 1 == words.Length) throw new SourceFault($"'{words[i]}' needs a value behind it");
            _traits[words[i]] = (words[i + 1], number);
        }
    }
}
