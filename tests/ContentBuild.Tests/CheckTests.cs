using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public class CheckTests
{
    [Theory]
    [InlineData("button.ui", "button.ui:3: there is no widget kind 'buton'; did you mean 'button'?")]
    [InlineData("data/misspelt.card", "misspelt.card:6: there is no execution 'AddPowr'; did you mean 'AddPower'?")]
    [InlineData("data/drawing.card", "drawing.card:5: a continuous ability can't do Draw")]
    [InlineData("data/five.deck", "five.deck:3: at most 4 copies of a card: Spark Runner is there 5 times")]
    [InlineData("data/unknown.deck", "unknown.deck:3: there is no card 'Spark Runer'; did you mean 'Spark Runner'?")]
    [InlineData("data/texts/twice.txt", "twice.txt:1: Text DIALOG_BUTTON_OK is there twice")]
    [InlineData("data/Season.csv", "Season.csv:2: StartDate: '2019-13-01' is no date like 2025/01/31 05:00:00")]
    [InlineData("graphs/misspelt.ai", "misspelt.ai:3: there is no node 'BranchExistUnit'; did you mean 'BranchExistsUnit'?")]
    [InlineData("graphs/idle.ai", "idle.ai:4: a path through Main ends here without an action: put 'ResultMainPhaseAction End' behind it")]
    [InlineData("graphs/picky.card", "picky.card:7: 'Weakest' is not a UnitSorting")]
    [InlineData("data/racetable", "racetable: cut or damaged")]
    public void A_bad_file_is_told_with_its_line(string file, string expected)
    {
        var told = new StringWriter();
        Assert.Equal(1, CheckCommand.Run(new Options([Path.Combine(Home.Root, "tests/bad", file)], told)));
        Assert.Contains(expected, told.ToString());
        Assert.Matches("(\n|, )1 error\n$", told.ToString());
    }
}
