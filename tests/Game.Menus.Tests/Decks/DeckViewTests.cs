using static Sixfold.Game.Menus.Tests.Binder;

namespace Sixfold.Game.Menus.Tests;

public class DeckViewTests
{
    /// <summary>Rows are written as their number of cards, small letters for copies that aren't owned; "1:13" is a grade's header with its count.</summary>
    [Theory]
    [InlineData("0a 1a*4 1b*4 1c*4 1d", 4, "1:13 OOOOOO|OOOOOOO|2:0 |3:0 ")]
    [InlineData("1a*4 1b*3", 4, "1:7 OOOOOO|O|2:0 |3:0 ")]
    [InlineData("2a*4 3a*2", 2, "1:0 |2:4 OOoo|3:2 OO")]
    [InlineData("2a*3 2b*3", 4, "1:0 |2:6 OOOOOO|3:0 ")]                      // a full row isn't followed by an empty one
    public void Every_copy_has_a_place(string deck, int owned, string rows)
    {
        Open();
        var told = DeckViewRecord.Lay([.. Deck(deck).Cards], _ => owned, null)
            .Select(row => (row.HasHead ? $"{row.Grade}:{row.Count} " : "") + string.Concat(row.ModelCards.Select(card => card.Possess ? 'O' : 'o')));
        Assert.Equal(rows, string.Join('|', told));
    }
}
