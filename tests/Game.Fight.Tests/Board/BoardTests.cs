namespace Sixfold.Tests.Fight.Board;

public class BoardTests
{
    [Fact]
    public void Touched_cards_tell_their_names()
    {
        var stage = new Stage();
        stage.Play("""
            open BootUp
            until Screen/Again usable
            open Gallery_Board
            until P1/hand/4 shows
            wait 1
            """);
        var fight = World.Find<ModelFight>()!.Context;
        foreach (var (path, card) in new[] { ("P1/hand/4", fight.P1.HandCards[4]), ("P2/S", fight.P2.GetCircleCardAt(CircleId.S)), ("P1/R4", fight.P1.GetCircleCardAt(CircleId.R4)) })
            stage.Play($"tap {path}\nuntil TouchedLabel text \"{card!.Unit!.Name}\"");
    }
}
