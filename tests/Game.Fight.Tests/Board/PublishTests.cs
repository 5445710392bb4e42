namespace Sixfold.Tests.Fight.Board;

/// <summary>Cards that are revealed to both players.</summary>
public class PublishTests
{
    [Theory]
    [InlineData(PublishReason.Banish, 1, 1, 0.4)]
    [InlineData(PublishReason.Return, 3, 1, 1.2)]
    [InlineData(PublishReason.Return, 3, 2, 0.6)]
    [InlineData(PublishReason.Invoke, 1, 1, 0.6)]
    [InlineData(PublishReason.Drop, 2, 1, 0.62)]
    public void Revealed_cards_hold_the_fight_until_they_are_gone(PublishReason reason, int count, float pace, double holds)
    {
        var board = new BoardStage("P1 S=3 hand=1,2,3 | P2 S=3");
        var (model, units) = (board.Model, board.P1.HandUnits.Take(count).ToArray());
        model.RequestPublish(reason, units);
        foreach (var card in model.PublishCardController!.Cards) card.TimeScale = pace;
        board.Stage.Frames(20);
        Assert.Equal(Enumerable.Range(0, count).Select(i => -210 + 420f * i / count), model.PublishCardController.Cards.Select(card => MathF.Round(card.Transform.AnchoredPosition.X)));

        var frames = 20;
        for (; model.IsPublishBusy; frames++) board.Stage.Frames();
        Assert.Equal(0.32 / pace + holds, frames / 60.0, 0.15);
    }

    [Fact]
    public void A_gain_of_power_rises_and_goes_back_to_the_pool()
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var popup = board.Model.NewObjectAsComponent<PowerUpPopup>("PowerUpPopup")!;
        popup.Object.Active = true;
        popup.Setup(board.Model, board.P1.SpearheadUnit!, 5000, default, CommandAddPower.Reason.Shield);
        board.Stage.Frames(30);
        Assert.Equal(("+5000", true, true), (popup.Power!.Text, popup.ShieldImage!.Active, popup.PopupBase!.LocalPosition.Y > 50));
        board.Stage.Frames(40);
        Assert.False(popup.Object.Active);
    }
}
