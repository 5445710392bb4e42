/*
 * Checks that a bracketed pair of endings follows the count: the first is for 1, the second for 0,
 * 11 and 1001 alike, and brackets without a bar stay as they are.
 */
using Client.DataModel;

namespace Sixfold.Tests.Data;

public class CountedTextTests
{
    [Theory]
    [InlineData("in {0} turn(|s)", 1, "in 1 turn")]
    [InlineData("in {0} turn(|s)", 11, "in 11 turns")]
    [InlineData("{0} stor(y|ies)", 0, "0 stories")]
    [InlineData("{0:N0} card(|s) left", 1001, "1,001 cards left")]
    [InlineData("{0} (or none)", 1, "1 (or none)")]
    public void Words_follow_their_number(string text, int count, string expected)
    {
        using var data = new Rows(Rows.Text("T", text));
        Assert.Equal((expected, expected), (GameData.GetLocalizedText("T", count), GameData.GetLocalizedTextWithFormat("T", count)));
    }
}
