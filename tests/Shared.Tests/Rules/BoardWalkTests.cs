/*
 * Tests the event board: reading its text with BoardBlock, walking it with BoardWalk.Roll, and
 * reporting mistakes by line. Lamp is the sample board; the walking test plays it as it is, and
 * the test of bad boards replaces pieces of it. Chance is passed in as a function that returns 0
 * here, so each draw takes the first choice and results are fixed.
 */
namespace Sixfold.Shared.Tests;

public class BoardWalkTests
{
    /// <summary>
    /// The ring has 20 squares: five along the top, 6 to 10 down the right side, 11 to 15 along the
    /// bottom from right to left, and 16 to 20 up the left side. Changing a row's text shifts or
    /// alters the squares that the cases below count on.
    /// </summary>
    private const string Lamp = """
        board 400001 A Round
          S 3 c 5 F
          2       c
          c       >2
          *       3
          F       c
          c       2
          5 c <2 * 3
          wheel 1 2  fever 4 4
          stories 0 end
        """;

    /// <summary>Squares run clockwise: 1 is the start, 5 a fight, 7 leads two ahead, 13 two back.</summary>
    /// <param name="before">Square, and any special state: w a fight won in this lap, x2 a fever, all every card won, cards every plain one.</param>
    /// <param name="number">The number rolled.</param>
    /// <param name="after">Square, laps, tokens including those for laps, the last square's alone, fever, and other winnings.</param>
    [Theory]
    [InlineData("1", 1, "2 laps0 3/3 Normal x1")]
    [InlineData("1 x2", 1, "2 laps0 6/6 Fever x2")]
    [InlineData("1", 2, "3 laps0 0/0 Normal x1 card1")]
    [InlineData("1 cards", 2, "3 laps0 3/3 Normal x1")]
    [InlineData("1", 4, "5 laps0 0/0 Normal x1 fight")]
    [InlineData("5", 2, "9 laps0 0/0 Normal x1 card1")]
    [InlineData("10", 3, "11 laps0 3/3 Normal x1")]
    [InlineData("10", 2, "12 laps0 0/0 Normal x1 special9")]
    [InlineData("10 all", 2, "12 laps0 5/5 Normal x1")]
    [InlineData("19 x3", 2, "1 laps1 5/0 Wait x1")]
    [InlineData("19 x3", 3, "2 laps1 8/3 Normal x1")]
    [InlineData("19 w", 3, "2 laps1 17/12 Fever x4")]
    [InlineData("19 w", 2, "1 laps1 5/0 Fever x4")]
    [InlineData("1", 0, "2 laps0 3/3 Normal x1")]
    public void A_roll_walks_and_lands(string before, int number, string after)
    {
        var block = BoardBlock.Read("x", Lamp, mistake => Assert.Fail(mistake.Fault.Message)).Single();
        var board = new EventBoard(block.Squares) { Cards = [1, 2, 3], SpecialCards = [9, 10], Fights = [77], FeverRates = block.FeverWheel };
        var words = before.Split(' ');
        // Fight 5 is left over from an earlier roll. None of the cases expects "old fight", so
        // Roll must clear or replace it.
        var state = BoardState.At(board, words.Contains("all") ? [1, 2, 3, 9, 10] : words.Contains("cards") ? [1, 2, 3] : []) with { Square = int.Parse(words[0]), HasWonThisLap = words.Contains("w"), Fight = 5 };
        if (words.FirstOrDefault(word => word[0] == 'x') is { } rate) state = state with { Fever = FeverTimeState.Fever, Rate = int.Parse(rate[1..]) };
        // A roll of 3 from 19 passes the start and lands on 2. The lap gives 5 tokens and the
        // square 3, together 8. With a fight won in the old lap a fever begins at the start, and
        // its rate 4 multiplies only the square: 3 * 4 + 5 = 17. A fever brought along from before
        // ends there.
        var roll = BoardWalk.Roll(board, state, number, _ => 0);
        var now = roll.After;
        Assert.Equal(after, $"{now.Square} laps{now.Laps} {roll.Tokens}/{roll.Landed} {now.Fever} x{now.Rate}{(now.Fight == 77 ? " fight" : now.Fight != 0 ? " old fight" : "")}{(roll.Card == 0 ? "" : $" {(roll.IsSpecial ? "special" : "card")}{roll.Card}")}");
        // The state starts with no laps, so a lap counted here was completed by this roll, and a
        // win must not carry over into the next one.
        Assert.False(now.HasWonThisLap && now.Laps > 0);
    }

    /// <summary>Both special squares show cards as long as there are any, never the same one.</summary>
    [Fact]
    public void Special_squares_show_what_is_still_missing()
    {
        var board = new EventBoard([new(1, SquareType.Checker, 0, 0), new(2, SquareType.SpecialCard, 0, 5), new(3, SquareType.SpecialCard, 0, 5)]) { SpecialCards = [7, 8, 9] };
        var state = BoardState.At(board);
        var shown = new List<string> { string.Join(' ', state.Shown.Values) };
        for (var i = 0; i < 3; i++)
        {
            // Each round goes back to square 1 and lands on square 2. That wins 7, then 9, after
            // which the square shows 0, because the only card left, 8, is already on square 3.
            state = BoardWalk.Roll(board, state with { Square = 1 }, 1, _ => 0).After;
            shown.Add(string.Join(' ', state.Shown.Values));
        }
        Assert.Equal(["7 8", "9 8", "0 8", "0 8"], shown);
    }

    /// <summary>Each mistake is reported with its line.</summary>
    [Theory]
    [InlineData("S 3 c 5 F", "5 3 c 5 F", 1, "one start")]
    [InlineData("S 3 c 5 F", "S 3 c 5", 2, "this row of the ring has 4 squares")]
    [InlineData("c       >2", "c       >6", 4, "circle")]
    [InlineData("5 c <2 * 3", "5 c <2 * >9", 8, "no square '>9'")]
    [InlineData("2       c", ">1       c", 3, "back to the start")]
    [InlineData("S 3 c 5 F", "S * * * *", 1, "special cards")]
    [InlineData("fever 4 4", "fever 4", 9, "two wheels of one size")]
    [InlineData("fever 4 4", "fever 4 1", 9, "at least 2")]
    [InlineData("stories 0 end", "stories 0 boss", 10, "close with end")]
    [InlineData("stories 0 end", "storys 0 end", 10, "a board has no 'storys'")]
    public void A_bad_board_names_its_line(string good, string bad, int line, string fault)
    {
        var text = Lamp.Replace(good, bad);
        // Two squares have to point at each other to form a circle: 7 leads six ahead to 13, and
        // 13 now six back to 7.
        if (fault == "circle") text = text.Replace("5 c <2 * 3", "5 c <6 * 3");
        if (fault == "special cards") text = text.Replace("2       c", "*       *").Replace("F       c", "*       *");
        var faults = new List<Mistake>();
        BoardBlock.Read("x", text, faults.Add);
        // Other mistakes may be reported as well, since one change can break several rules; only
        // the expected one has to be among them.
        Assert.Contains(faults, found => found.Line == line && found.Fault.Message.Contains(fault));
    }
}
