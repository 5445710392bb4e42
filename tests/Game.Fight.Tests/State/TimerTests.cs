/*
 * Checks how a player's clock runs and which fights need a time limit. Time comes from the frames
 * of the stage, each of which advances it by the current step, so every expected rest is the limit
 * minus the steps that counted. Pausing the clock and pausing the main loop are different things:
 * the first holds the clock, the second treats the two sides differently.
 */
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class TimerTests
{
    [Fact]
    public void A_clock_keeps_what_is_left_through_pauses_and_stops()
    {
        var stage = new Stage(new() { Step = 10 });
        var player = new PlayerContext();
        player.SetTimeLimit(60);
        player.StartCountDown();
        stage.Frames(3);
        Assert.Equal((30, 30), (player.PastTime, player.RestTime));

        Assert.True(player.PauseCountDown(true));
        // The result tells whether the state changed, so a repeated pause or resume gives false.
        Assert.False(player.PauseCountDown(true));
        stage.Frames(7);
        Assert.Equal(30, player.RestTime);

        Assert.True(player.ResumeCountDown());
        Assert.False(player.ResumeCountDown());
        stage.Frames();
        Assert.Equal(20, player.RestTime);

        player.StopCountDown();
        // Stopping makes the remaining 20 the new limit. The next turn adds 60 to it, and
        // extending by 500 is cut off at 120.
        Assert.Equal((20, 20, false), (player.TimeLimit, player.RestTime, player.TimerStarted));
        player.GoNextTurn();
        Assert.Equal(80, player.TimeLimit);
        player.ExtendTime(500);
        Assert.Equal(120, player.TimeLimit);
    }

    /// <summary>A minimised window has no frames.</summary>
    [Theory]
    [InlineData(0, 15)]
    [InlineData(1, 55)]
    public void Only_the_computers_clock_stands_still_while_the_program_sleeps(int side, float left)
    {
        var played = LabScene.Dealt(1);
        played.Fight.SetPreemptiveIndex(side);
        var (player, host) = (played.Fight.TurnPlayer, played.Lab.Stage.Host);
        played.Fight.Settings!.TimerMode = 1;
        played.Fight.SetTurnProgress(TurnProgressId.MainPhase_Playable);
        player.SetTimeLimit(60);
        player.StartCountDown();

        Loop.Pause(true);
        host.Step = 40;
        // This frame of 40 falls into the pause. Side 0 is charged for it, 60 - 40 - 5 = 15; side
        // 1 pays only for the 5 afterwards and keeps 55.
        host.NextFrame(60);
        Loop.Pause(false);
        host.Step = 5;
        played.Lab.Stage.Frames();
        Assert.Equal(left, player.RestTime, 0.01);
    }

    [Theory]
    [InlineData(FightType.Rank, 0, true)]
    [InlineData(FightType.Shop, 0, true)]
    [InlineData(FightType.ShopSenior, 0, true)]
    [InlineData(FightType.Friend, 0, false)]
    [InlineData(FightType.Friend, 1, true)]
    [InlineData(FightType.Story, 0, false)]
    [InlineData(FightType.Debug, 0, false)]
    public void Nobody_keeps_a_stranger_waiting(FightType type, int timerMode, bool isLimited)
    {
        var fight = new FightContext();
        fight.Setup(new() { FightType = type, TimerMode = timerMode });
        // At mode 0 the type alone decides; the friend rows show the mode switching the limit on.
        Assert.Equal(isLimited, fight.TimeLimitRequired);
    }
}
