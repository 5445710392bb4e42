using Plinth.Process;

namespace Sixfold.Tests.Fight.Board;

/// <summary>What fighters say, and how players choose it.</summary>
public class EmoteTests
{
    private readonly BoardStage _board = new("P1 S=3 lib=1,1 | P2 S=3 lib=1,1");

    private UIEmotion Own => _board.P1.Emotion!;

    [Fact]
    public void An_unknown_emote_keeps_nobody_from_speaking()
    {
        Own.RequestEmotion(77);
        Assert.True(Own.TalkWindow == null);
        Own.RequestEmotion(1);
        Assert.True(Own.TalkWindow!.PopupBase_owner!.Active);
        Assert.False(Own.TalkWindow.PopupBase_oppo!.Active);
        Assert.Equal(GameData.GetLocalizedText("EMOTE_PELL_1"), Own.TalkWindow.TalkText_owner!.Text);
        _board.Stage.Frames(100);
        Assert.True(Own.TalkWindow == null);
    }

    [Fact]
    public void A_portrait_moves_when_its_fighter_has_finished()
    {
        Own.SetLayer(0, force: true);
        Own.RequestEmotion(2);
        _board.P1.SetHandsLayoutMode(HandsLayoutMode.Arc, withEmotion: true);
        Assert.True(Own.Frames[0].Object.Active);
        _board.Stage.Frames(100);
        Assert.False(Own.Frames[0].Object.Active);
        Assert.Same(Own.Locators[1], Own.Skin!.Transform.Parent);
    }

    [Fact]
    public void Little_time_left_is_announced_twice_a_turn()
    {
        var fight = _board.Model.Context;
        fight.Settings!.TimerMode = 1;
        fight.SetTurnProgress(TurnProgressId.MainPhase_Playable);
        fight.TurnPlayer.SetTimeLimit(5);
        fight.TurnPlayer.StartCountDown();
        _board.Stage.Frames(2);
        Assert.Equal((true, false), (fight.WarningVoicePlayed(0), fight.WarningVoicePlayed(1)));
        _board.Stage.Frames(130);
        Assert.True(fight.WarningVoicePlayed(1));
    }

    [Theory]
    [InlineData("tap Fight_Emote/Greeting", 1, false)]
    [InlineData("press Fight_Emote/Greeting\nslide Fight_Emote/Praise 0.2\nrelease", 1, false)]
    [InlineData("press Fight_Emote/Greeting\nslide Fight_Main/OpenMenu 0.2\nrelease", 0, false)]
    [InlineData("press Fight_Emote/Final\nwait 0.8\nrelease", 0, false)]
    [InlineData("press Fight_Emote/Final\nwait 1.7\nrelease", 1, true)]
    public void Release_says_an_emote_but_the_last_attack_needs_a_hold(string touches, int said, bool isLast)
    {
        Open();
        _board.Stage.Play($"wait 0.6\n{touches}\nwait 0.3");
        Assert.Equal((said, isLast), (_board.P1.EmoteCount, _board.P1.FinalTurnUsed));
        Assert.Equal(said > 0, Own.TalkWindow != null);
        Assert.Equal(said == 0, _board.Model.OverlayLayer != null);
    }

    [Fact]
    public void Too_many_emotes_are_refused()
    {
        _board.P1.SetEmoteCount(5);
        Open();
        _board.Stage.Frames(30);
        Assert.Equal(InstantMessageId.EmoteOverCount, _board.Model.InstantMessage!.RequestId);
        Assert.Null(_board.Model.OverlayLayer);
    }

    private void Open()
    {
        _board.P1.SetHandsLayoutMode(HandsLayoutMode.Arc, withEmotion: true);
        LayerEmote? screen = null;
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(World.Find<Sixfold.Game.Demo.Gallery.SceneGalleryBoard>()!.Fsm, "scenes/fight", "Fight_Emote", loaded => screen = (LayerEmote)loaded!);
        for (var frames = 0; screen == null; frames++)
        {
            Assert.True(frames < 600, "the screen doesn't load");
            _board.Stage.Frames();
        }

        _board.Model.EnqueueOverlay(new(screen, _board.P1, OverlayId.None));
        _board.Stage.Frames(2);
    }
}
