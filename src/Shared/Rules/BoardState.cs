using System.Collections.Immutable;

namespace Sixfold.Shared;

/// <summary>Wait: the wheel has to be turned before the next roll.</summary>
public enum FeverTimeState { None, Normal, Fever, Wait }

/// <summary>Where a player stands on a board.</summary>
public sealed record BoardState
{
    public int Square { get; init; }
    public int Laps { get; init; }
    public FeverTimeState Fever { get; init; } = FeverTimeState.Normal;
    /// <summary>What tokens are multiplied by.</summary>
    public int Rate { get; init; } = 1;
    /// <summary>The next lap begins with a fever.</summary>
    public bool HasWonThisLap { get; init; }
    /// <summary>The fight that waits on the square until it's won or the next roll; 0: none.</summary>
    public long Fight { get; init; }
    /// <summary>Won cards, by their places in the deck.</summary>
    public ImmutableSortedSet<int> Cards { get; init; } = [];
    /// <summary>Which card each special square shows; 0: none is left for it.</summary>
    public ImmutableSortedDictionary<int, int> Shown { get; init; } = ImmutableSortedDictionary<int, int>.Empty;

    public static BoardState At(EventBoard board, params IEnumerable<int> cards)
    {
        var state = new BoardState { Square = board.Start, Cards = [.. cards] };
        foreach (var square in board.Of(SquareType.SpecialCard)) state = state with { Shown = state.Shown.SetItem(square.Id, state.NextSpecial(board)) };
        return state;
    }

    /// <summary>The next special card that is neither won nor shown already; 0: none.</summary>
    public int NextSpecial(EventBoard board) => Array.Find(board.SpecialCards, card => !Cards.Contains(card) && !Shown.ContainsValue(card));
}
