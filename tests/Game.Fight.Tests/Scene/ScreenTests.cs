using Sixfold.Tests.Fight.Board;

namespace Sixfold.Tests.Fight;

/// <summary>Screens that ask a player something, answered by touch.</summary>
public class ScreenTests
{
    /// <summary>The touches, and the answer; afterwards the board is back, and no card is left over.</summary>
    [Theory]
    [InlineData("mulligan", "tap Fight_Mulligan/Next", "")]
    [InlineData("mulligan", "drag copy/1 0,225 0.3 / drag copy/0 0,225 0.3 / wait 0.3 / drag copy/0 0,-225 0.3 / tap Fight_Mulligan/Next", "12")]
    [InlineData("mulligan", "drag copy/1 200,60 0.3 / tap Fight_Mulligan/Next", "")]
    [InlineData("hand", "tap copy/1 / tap copy/2 / tap copy/3 / tap copy/1 / tap copy/3 / wait 0.3 / tap Fight_ChooseHandCard/Decide", "14 16")]
    [InlineData("hand", "tap Fight_ChooseHandCard/Cancel", "cancelled")]
    [InlineData("field", "tap Choose0 / wait 0.1 / tap Back0 / wait 0.1 / tap Choose6 / wait 0.1 / tap Fight_ChooseFieldUnit/Decide", "3")]
    [InlineData("zone", "tap copy/1 / wait 0.3 / tap copy/0 / wait 0.3 / tap Fight_ChooseZoneCard/Decide", "28")]
    [InlineData("option", "tap Fight_ChooseOption/Option1", "2")]
    [InlineData("ability", "drag copy/0 0,60 0.3 / wait 0.5 / drag copy/0 0,250 0.4", "6")]
    // However slanted the way out of the row is.
    [InlineData("ability", "drag copy/0 330,240 0.4", "6")]
    // A finger that leaves the card's details doesn't drag a card along.
    [InlineData("ability", "tap copy/0 / wait 0.3 / tap copy/0 / wait 0.5 / drag Fight_ChooseAbility/Base 0,-380 0.5 / wait 1 / drag copy/0 0,250 0.4", "6")]
    // A tap beside the cards doesn't close a text.
    [InlineData("ability", "tap @320,700 / wait 0.3 / tap Fight_ChooseAbility/Decide", "6")]
    [InlineData("circle", "drag copy/4 @520,400 0.4 / wait 1 / tap Put4", "28@R5 30@R4")]
    [InlineData("circle", "drag copy/4 Put4 0.4 / wait 1 / tap Bounce4 / wait 1 / tap Put4 / wait 1 / tap Put5", "30@R4 28@R5")]
    public void A_question_is_answered_once(string name, string touches, string answer)
    {
        var board = new BoardStage("P1 S=3 R1=2 R2=1* R3=1 hand=3h,2,1,0,3c dmg=1,2 drop=1,2 lib=1,1,1,1,1,1 | P2 S=3* R1=2 hand=1,1 lib=1,1,1");
        var cards = World.FindAll<CardNodes>().Count;
        board.Stage.Play($"ask {name}\n{touches.Replace(" / ", "\n", StringComparison.Ordinal)}\nanswered {answer}\nwait 0.2");
        Assert.Equal((true, true), (board.Model.MainCamera!.Object.Active, board.Model.UICamera!.Object.Active));
        Assert.Equal(cards, World.FindAll<CardNodes>().Count);
    }
}
