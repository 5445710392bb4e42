using Plinth.Process;

namespace Sixfold.Tests.Fight.Board;

/// <summary>Looks into piles, through the queue that the fight scene uses.</summary>
public class PileViewTests
{
    private readonly BoardStage _board = new("P1 S=3 drop=1,2,3 bind=1/ lib=1,1 | P2 S=3 drop=2 bind=1,2/ lib=1,1");

    [Fact]
    public void The_newest_card_comes_first_and_tabs_lead_to_the_other_side()
    {
        var before = World.FindAll<CardNodes>().Count;
        var view = Open(_board.P1, OverlayId.Drop);
        Assert.Equal(_board.P1.DropUnits.AsEnumerable().Reverse(), view.Copies.All.Select(card => card.Unit));
        _board.Stage.Play("tap Fight_ZoneView/Other\nwait 0.3");
        Assert.Equal(_board.P2.DropUnits, view.Copies.All.Select(card => card.Unit!));
        _board.Stage.Play("tap Fight_ZoneView/Exit\nwait 0.5");
        Assert.Null(_board.Model.OverlayLayer);
        Assert.Equal(before, World.FindAll<CardNodes>().Count);
    }

    /// <summary>The newest bound card of each side lies face down.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_the_own_side_reads_its_face_down_cards(int side, bool isRead)
    {
        var view = Open(_board.Model.Context.Players[side], OverlayId.Bind);
        _board.Stage.Play("tap copy/0\nwait 0.2");
        Assert.Equal(isRead, view.BrowsingCard != null);
        if (side == 0) return;
        _board.Stage.Play("tap copy/1\nwait 0.2");
        Assert.Same(view.Copies.All[1], view.BrowsingCard);
    }

    private LayerZoneView Open(PlayerContext player, OverlayId pile)
    {
        LayerZoneView? view = null;
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(World.Find<Sixfold.Game.Demo.Gallery.SceneGalleryBoard>()!.Fsm, "scenes/fight", "Fight_ZoneView", screen => view = (LayerZoneView)screen!);
        for (var frames = 0; view == null; frames++)
        {
            Assert.True(frames < 600, "the screen doesn't load");
            _board.Stage.Frames();
        }

        _board.Model.EnqueueOverlay(new(view, player, pile));
        _board.Stage.Frames(30);
        return view;
    }
}
