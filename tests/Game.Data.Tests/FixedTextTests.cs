/*
 * Checks how GetFixedText replaces Japanese wording by looking it up among the text ids, which may
 * contain numbered places.
 */
using Client.DataModel;

namespace Sixfold.Tests.Data;

public class FixedTextTests
{
    [Theory]
    [InlineData("ランダム", "By chance")]
    [InlineData("招待時間　12:05:00", "Invited at 12:05:00")]
    [InlineData("3（+ランダム）", "3 (+By chance)")]
    [InlineData("知らない", "知らない")]
    [InlineData("Naïve — {0}", "Naïve — {0}")]
    [InlineData("No grade ３ yet", "No grade 3 yet")]
    [InlineData("第３回", "第３回")]
    public void Japanese_words_are_shown_as_players_read_them(string text, string shown)
    {
        using var rows = new Rows(Rows.Text("ランダム", "By chance"), Rows.Text("招待時間　{0}", "Invited at {0}"), Rows.Text("{0}（+{1}）", "{0} (+{1})"));
        Assert.Equal(shown, GameData.GetFixedText(text));
    }
}
