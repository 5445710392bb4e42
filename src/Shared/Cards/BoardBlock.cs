using System.Globalization;

namespace Sixfold.Shared;

/// <summary>An offer for an event's tokens.</summary>
public sealed record BoardPrize(int Line, int Price, long Item, int Count, int Stock);

/// <summary>A season event's board as it was written; see <c>content/boards/README.md</c>.</summary>
public sealed class BoardBlock
{
    /// <summary>The last eight of a deck's forty cards are on special squares.</summary>
    public const int SpecialCards = 8, Cards = DeckRules.Cards;
    /// <summary>The condition of a story that is told when the player starts the fight with the boss.</summary>
    public const int Boss = 2;
    private const int End = 3, ForCards = 1;
    private const long FirstEvent = 400000, FirstItem = 540000000;

    private static readonly string[] Words = ["deck", "boss", "piece", "token", "die", "wheel", "fever", "stories"];

    private readonly Dictionary<string, (int Line, string Text)> _traits = [];
    private readonly List<(int Line, string[] Squares)> _rows = [];

    public required string File { get; init; }
    public required int Line { get; init; }
    public long Id { get; private set; }
    public string Name { get; private set; } = "";
    /// <summary>The items that players roll, and that the board pays.</summary>
    public long Die => Items + 1;
    public long Token => Items + 2;
    private long Items => FirstItem + (Id - FirstEvent) * 100;
    /// <summary>Clockwise from the upper left corner.</summary>
    public Square[] Squares { get; private set; } = [];
    public int[] Wheel { get; private set; } = [];
    public int[] FeverWheel { get; private set; } = [];
    /// <summary>When each story opens, in the numbers of the tables.</summary>
    public (int Condition, int Cards)[] Stories { get; private set; } = [];
    public List<BoardPrize> Prizes { get; } = [];

    /// <summary>The value of a word in the block; empty if the word isn't there.</summary>
    public string this[string trait] => _traits.GetValueOrDefault(trait).Text ?? "";

    public int LineOf(string trait) => _traits.TryGetValue(trait, out var found) ? found.Line : Line;

    public static List<BoardBlock> Read(string file, string text, Action<Mistake> report)
    {
        var boards = new List<BoardBlock>();
        SourceText.Read(file, text, report, (number, line) =>
        {
            if (line[0] != ' ') boards.Add(Begin(file, number, line));
            else if (boards.Count > 0) boards[^1].Add(line.Trim(), number);
            else throw new SourceFault("this line belongs to no board: 'board 400001 Its Name' comes first");
        });
        foreach (var board in boards) board.Close((line, fault) => report(new(file, line, fault)));
        return boards;
    }

    private static BoardBlock Begin(string file, int number, string line) =>
        line.Split(' ', 3) is ["board", var id, var name] && long.TryParse(id, CultureInfo.InvariantCulture, out var found)
            ? new() { File = file, Line = number, Id = found, Name = name.Trim() }
            : throw new SourceFault("a board begins with its event's number and name: 'board 400001 The Lamplighters' Round'");

    private void Add(string line, int number)
    {
        var word = line.Split(' ')[0];
        if (word == "prize") Prizes.Add(Prize(line, number));
        else if (word.Length > 2 && char.IsLetter(word[0]) && !Words.Contains(word)) throw new SourceFault($"a board has no '{word}'", word, Words);
        else if (!Words.Contains(word)) _rows.Add((number, line.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        else
            foreach (var part in line.Split("  ", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            {
                var (trait, value) = part.Split(' ', 2) is [var first, var rest] ? (first, rest) : (part, "");
                if (!Words.Contains(trait)) throw new SourceFault($"a board has no '{trait}'; its words are separated by two spaces", trait, Words);
                _traits[trait] = (number, value);
            }
    }

    private static BoardPrize Prize(string line, int number)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        long[] numbers = [.. words.Skip(1).Where(word => word != "stock")
            .Select(word => long.TryParse(word, CultureInfo.InvariantCulture, out var value) ? value : throw new SourceFault($"'{word}' is no number"))];
        return numbers is [var price, var item, var count, .. var stock] && stock.Length < 2
            ? new(number, (int)price, item, (int)count, (int)stock.FirstOrDefault())
            : throw new SourceFault("a prize is its price, the thing, how many, and perhaps how often: 'prize 20 500100001 1 stock 5'");
    }

    /// <summary>Finds the mistakes that only show once the whole block is read.</summary>
    private void Close(Action<int, SourceFault> report)
    {
        Try(Line, Ring);
        Try(LineOf("wheel"), Wheels);
        Try(LineOf("stories"), Chapters);

        void Try(int line, Action<Action<int, SourceFault>> read)
        {
            try { read(report); }
            catch (SourceFault fault) { report(line, fault); }
        }
    }

    private void Ring(Action<int, SourceFault> report)
    {
        if (_rows.Count != BoardRing.High) throw new SourceFault($"a board is a ring of squares, {BoardRing.Wide} wide and {BoardRing.High} high");
        for (var i = 0; i < _rows.Count; i++)
        {
            var wanted = i == 0 || i == _rows.Count - 1 ? BoardRing.Wide : 2;
            if (_rows[i].Squares.Length == wanted) continue;
            report(_rows[i].Line, new($"this row of the ring has {_rows[i].Squares.Length} squares, not {wanted}"));
            return;
        }

        var around = _rows[0].Squares.Select(word => (_rows[0].Line, Word: word))
            .Concat(_rows[1..^1].Select(row => (row.Line, Word: row.Squares[1])))
            .Concat(_rows[^1].Squares.Reverse().Select(word => (_rows[^1].Line, Word: word)))
            .Concat(Enumerable.Reverse(_rows[1..^1]).Select(row => (row.Line, Word: row.Squares[0]))).ToArray();
        var faults = 0;
        Squares = [.. around.Select((square, i) =>
        {
            try { return Read(i + 1, square.Word); }
            catch (SourceFault fault)
            {
                faults++;
                report(square.Line, fault);
                return default;
            }
        })];
        if (faults > 0) return;
        if (Squares.Count(square => square.Kind == SquareType.Checker) != 1) throw new SourceFault("a board has one start, S");
        if (Squares.Count(square => square.Kind == SquareType.SpecialCard) > SpecialCards)
            throw new SourceFault($"there are {SpecialCards} special cards: no more squares can show one");
        var ring = new EventBoard(Squares);
        foreach (var arrow in Squares.Where(square => square.Steps > 0))
            if (Fault(ring, arrow) is { } fault) report(around[arrow.Id - 1].Line, new(fault));
    }

    /// <summary>Two laps in one roll would share a single fever.</summary>
    private static string? Fault(EventBoard ring, Square arrow)
    {
        var (here, seen) = (arrow, new HashSet<int>());
        while (here.Steps > 0)
        {
            if (!seen.Add(here.Id)) return "these arrows lead in a circle";
            var (direction, steps) = (here.Kind == SquareType.Forward ? 1 : -1, here.Steps);
            while (steps-- > 0)
            {
                here = ring[ring.Next(here.Id, direction)];
                if (here.Kind == SquareType.Checker) return "an arrow leads back to the start, or over it";
            }
        }

        return null;
    }

    private static Square Read(int id, string word) => word switch
    {
        "S" => new(id, SquareType.Checker, 0, 5),
        "F" => new(id, SquareType.Fight, 0, 10),
        "c" => new(id, SquareType.NormalCard, 0, 3),
        "*" => new(id, SquareType.SpecialCard, 0, 5),
        "." => new(id, SquareType.Empty, 0, 0),
        ['>' or '<', .. var steps] when int.TryParse(steps, CultureInfo.InvariantCulture, out var far)
            && far is > 0 and < 7 => new(id, word[0] == '>' ? SquareType.Forward : SquareType.Return, far, 0),
        _ when int.TryParse(word, CultureInfo.InvariantCulture, out var tokens) && tokens is > 0 and < 10 => new(id, SquareType.Token, 0, tokens),
        _ => throw new SourceFault($"there is no square '{word}': S start, F fight, c card, * special card, 1 to 9 tokens, >2 and <2 arrows, . nothing"),
    };

    private void Wheels(Action<int, SourceFault> report)
    {
        (Wheel, FeverWheel) = (Numbers("wheel"), Numbers("fever"));
        if (Wheel.Length == 0 || Wheel.Length != FeverWheel.Length) throw new SourceFault("a board has two wheels of one size: 'wheel 1 2 1 3  fever 2 3 2 5'");
        if (Wheel.Min() < 1) throw new SourceFault("a sector of the wheel is 1, nothing, or more");
        if (FeverWheel.Min() < 2) report(LineOf("fever"), new("each sector of the fever's wheel is at least 2"));
    }

    private void Chapters(Action<int, SourceFault> report)
    {
        Stories = [.. this["stories"].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => word switch
        {
            "boss" => (Boss, 0),
            "end" => (End, 0),
            _ when int.TryParse(word, CultureInfo.InvariantCulture, out var cards) && cards is >= 0 and <= Cards => (ForCards, cards),
            _ => throw new SourceFault(
                $"a story opens with a number of cards up to {Cards}, with the boss or at the end: 'stories 0 20 boss end', not '{word}'"),
        })];
        if (Stories is not [(ForCards, 0), .., (End, _)])
            throw new SourceFault("stories begin with 0, the prologue, and close with end: without it the boss's tokens are never shown");
    }

    private int[] Numbers(string trait) =>
        [.. this[trait].Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(word => int.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : throw new SourceFault($"'{word}' is no number"))];
}
