namespace Sixfold.Tests.Fight;

public class TurnTests
{
    [Fact]
    public void Both_sides_draw_and_pass_until_a_deck_is_empty()
    {
        var played = PlayedScene.Dealt(1);
        played.PlayUntil(() => played.Fight.Finished);
        Assert.Equal(JudgeReason.LibraryOut, played.Fight.JudgeReason);
    }
}
