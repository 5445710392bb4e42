namespace Sixfold.Shared;

/// <summary>What is on a square, in the tables' numbers.</summary>
public enum SquareType { Empty, Checker, Fight, SpecialCard, NormalCard, Forward, Return, Token }

/// <param name="Id">From 1, clockwise.</param>
/// <param name="Kind">What is there.</param>
/// <param name="Steps">How far an arrow leads.</param>
/// <param name="Tokens">What it pays; card squares pay only when no card is left.</param>
public readonly record struct Square(int Id, SquareType Kind, int Steps, int Tokens);

/// <summary>Where the squares are: round the outline of a five by seven grid, clockwise from the upper left corner, with its centre at 0, 0.</summary>
public static class BoardRing
{
    public const int Wide = 5, High = 7, Squares = 2 * (Wide + High) - 4;
    private const float Apart = 2.4f;

    /// <summary>A square's place: to the right, and towards the player.</summary>
    public static (float U, float V) Place(int id)
    {
        var (column, row) = Cell(id - 1);
        return ((column - (Wide - 1) / 2f) * Apart, (row - (High - 1) / 2f) * Apart);
    }

    /// <summary>The direction to the next square, in degrees clockwise; 0: to the right.</summary>
    public static float Way(int id)
    {
        var ((u, v), (nextU, nextV)) = (Place(id), Place(id % Squares + 1));
        return MathF.Atan2(nextV - v, nextU - u) * 180 / MathF.PI;
    }

    private static (int Column, int Row) Cell(int at) => at switch
    {
        < Wide => (at, 0),
        < Wide + High - 2 => (Wide - 1, at - Wide + 1),
        < 2 * Wide + High - 2 => (2 * Wide + High - 3 - at, High - 1),
        _ => (0, Squares - at),
    };
}

/// <summary>A season event's board: a ring of squares, the cards that they give, and who fights there.</summary>
public sealed class EventBoard(IEnumerable<Square> squares)
{
    private readonly Square[] _squares = [.. squares.OrderBy(square => square.Id)];

    public static EventBoard Of(MasterData data, long eventId)
    {
        var cards = data.Get<SeasonEventDeckTable>().Records.Where(card => card.SeasonEventId == eventId).OrderBy(card => card.Index).ToArray();
        var wheel = data.Get<SeasonEventRouletteTable>()[data.Get<SeasonEventTable>()[eventId]?.RouletteType ?? 0];
        return new(data.Get<SeasonEventMapGroupTable>().Records.Where(row => row.SeasonEventId == eventId).Select(SquareOf))
        {
            Cards = [.. cards.Where(card => card.SquareType == (int)SquareType.NormalCard).Select(card => card.Index)],
            SpecialCards = [.. cards.Where(card => card.SquareType == (int)SquareType.SpecialCard).Select(card => card.Index)],
            Fights = [.. data.Get<SeasonEventFightTable>().Records.Where(fight => fight.SeasonEventId == eventId).Select(fight => fight.Id)],
            FeverRates = [.. data.Get<SeasonEventRouletteGroupTable>().Records.Where(sector => sector.RouletteGroupId == wheel?.FeverRouletteId)
                .Select(sector => sector.Rate)],
        };
    }

    public int Count => _squares.Length;
    public Square this[int id] => _squares[id - 1];
    public int Start => Array.Find(_squares, square => square.Kind == SquareType.Checker).Id;
    /// <summary>Cards in the order in which they are given, by their places in the deck.</summary>
    public int[] Cards { get; init; } = [];
    public int[] SpecialCards { get; init; } = [];
    public int AllCards => Cards.Length + SpecialCards.Length;
    public long[] Fights { get; init; } = [];
    /// <summary>What the wheel's sectors multiply by after a won fight.</summary>
    public int[] FeverRates { get; init; } = [];

    /// <summary>The square after this one; with -1 the one before.</summary>
    public int Next(int id, int direction) => (id - 1 + direction + Count) % Count + 1;

    public IEnumerable<Square> Of(SquareType kind) => _squares.Where(square => square.Kind == kind);

    private static Square SquareOf(SeasonEventMapGroupRecord row)
    {
        var kind = (SquareType)row.SquareType;
        return new(row.SquareId, kind, kind is SquareType.Forward or SquareType.Return ? (int)row.Obj[0] : 0, (int)row.Obj[1]);
    }
}
