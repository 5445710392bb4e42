namespace Sixfold.Shared;

/// <summary>What a roll has brought.</summary>
/// <param name="After">Where the player stands now.</param>
/// <param name="Tokens">All of them, including those for laps.</param>
/// <param name="Landed">The last square's tokens alone.</param>
/// <param name="Card">A card's place in the deck; 0: none.</param>
/// <param name="IsSpecial">It comes from a special square.</param>
public sealed record BoardRoll(BoardState After, long Tokens, long Landed = 0, int Card = 0, bool IsSpecial = false);

/// <summary>
/// The way from a number to its result. The server books it, and the board shows the same way step by step: in another order their counts would differ.
/// </summary>
public static class BoardWalk
{
    /// <param name="board">The ring.</param>
    /// <param name="state">Before the roll.</param>
    /// <param name="number">What the die shows.</param>
    /// <param name="chance">Returns a random number below the given one.</param>
    public static BoardRoll Roll(EventBoard board, BoardState state, int number, Func<int, int> chance)
    {
        state = state with { Fight = 0 };
        var (tokens, steps, direction) = (0L, Math.Max(number, 1), 1);
        while (true)
        {
            while (steps-- > 0)
            {
                state = state with { Square = board.Next(state.Square, direction) };
                if (board[state.Square].Kind != SquareType.Checker) continue;
                tokens += board[state.Square].Tokens;
                state = Lap(board, state, isPassing: steps > 0, chance);
            }

            var here = board[state.Square];
            if (here.Kind is not (SquareType.Forward or SquareType.Return)) break;
            (steps, direction) = (here.Steps, here.Kind == SquareType.Forward ? 1 : -1);
        }

        var landing = Land(board, state, chance);
        return landing with { Tokens = tokens + landing.Landed };
    }

    /// <summary>
    /// Each arrival at the start ends the fever. A fight won on the way begins the next one; a player who only stops there may turn the wheel.
    /// </summary>
    private static BoardState Lap(EventBoard board, BoardState state, bool isPassing, Func<int, int> chance)
    {
        state = state with { Laps = state.Laps + 1 };
        if (state.HasWonThisLap && board.FeverRates.Length > 0)
            return state with { HasWonThisLap = false, Fever = FeverTimeState.Fever, Rate = board.FeverRates[chance(board.FeverRates.Length)] };
        return state with { HasWonThisLap = false, Fever = isPassing ? FeverTimeState.Normal : FeverTimeState.Wait, Rate = 1 };
    }

    private static BoardRoll Land(EventBoard board, BoardState state, Func<int, int> chance)
    {
        var here = board[state.Square];
        switch (here.Kind)
        {
            case SquareType.Fight when board.Fights.Length > 0:
                return new(state with { Fight = board.Fights[chance(board.Fights.Length)] }, 0);
            case SquareType.NormalCard when Array.Find(board.Cards, card => !state.Cards.Contains(card)) is var card and not 0:
                return new(state with { Cards = state.Cards.Add(card) }, 0, Card: card);
            case SquareType.SpecialCard when state.Shown.GetValueOrDefault(here.Id) is var shown and not 0:
                state = state with { Cards = state.Cards.Add(shown) };
                return new(state with { Shown = state.Shown.SetItem(here.Id, state.NextSpecial(board)) }, 0, Card: shown, IsSpecial: true);
            case SquareType.NormalCard or SquareType.SpecialCard or SquareType.Token:
                return new(state, 0, Landed: (long)here.Tokens * state.Rate);
            default:
                return new(state, 0);
        }
    }
}
