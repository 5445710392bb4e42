using System.Numerics;
using Plinth.Process;

namespace Sixfold.Tests.Fight.Board;

public class MovieTests
{
    /// <summary>Banners play at up to triple speed. The borrowed player is returned as it was; a missing film counts as played.</summary>
    [Theory]
    [InlineData("gallery", 5, 3)]
    [InlineData("gallery", 2, 2)]
    [InlineData("nowhere.usm", 2, 0)]
    public void Banners_play_and_give_the_screen_back(string film, float asked, float played)
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var player = board.Model.MainLayerContext!.MovieYuv!;
        var before = (player.Transform.AnchoredPosition, player.Transform.SizeDelta);
        var stack = new StateStack();
        SharedDelegates.PushStatePlayBannerMovie(stack, player, film, asked);
        var speed = 0f;
        for (var frames = 0; !stack.IsEmpty; frames++)
        {
            Assert.True(frames < 900, "it doesn't end");
            stack.Tick();
            board.Stage.Frames();
            if (!player.IsPlaying) continue;
            speed = player.ManaPlayer!.Speed;
            Assert.Equal(new Vector2(640, 142), player.Transform.Size);
        }

        Assert.Equal((played, false, before), (speed, player.Object.Active, (player.Transform.AnchoredPosition, player.Transform.SizeDelta)));
    }
}
