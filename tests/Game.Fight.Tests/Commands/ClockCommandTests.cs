using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Time-outs and clocks that are sent between clients.</summary>
public class ClockCommandTests
{
    [Theory]
    [InlineData("1", 1, 1)]
    [InlineData("3 3", 1, 1)]
    [InlineData("4 6", 2, 1)]
    [InlineData("4 5", 2, 2)]
    [InlineData("4 5 9", 3, 2)]
    public void Time_outs_count_once_a_turn_and_runs_are_remembered(string turns, int count, int continuous)
    {
        var fight = Fixture.Read(LabFight.Begin(), "turn=9 P1 S=3 | P2 S=3").Fight;
        foreach (var turn in turns.Split(' ')) new CommandTimeOut(int.Parse(turn), 0).Redo(fight, null);
        Assert.Equal((count, continuous), (fight.P1.TimeOutCount, fight.P1.TimeOutContinuous));
    }

    [Fact]
    public void A_time_out_can_be_taken_back()
    {
        var fight = Fixture.Read(LabFight.Begin(), "turn=2 P1 S=3 | P2 S=3").Fight;
        new CommandTimeOut(1, 0).Redo(fight, null);
        var second = new CommandTimeOut(2, 0);
        second.Redo(fight, null);
        second.Undo(fight, null);
        Assert.Equal((1, 1, 1, 1), (fight.P1.TimeOutCount, fight.P1.TimeOutContinuous, fight.P1.LastTurnCount, fight.P1.LastTimeOutTurn));
    }

    [Fact]
    public void Only_the_opponents_clock_is_set_remotely()
    {
        var fight = Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3").Fight;
        fight.P1.SetTimeLimit(50);
        foreach (var player in fight.Players) new CommandSyncTime(player.PreemptiveId, 30, 20).Redo(fight, null);
        Assert.Equal((50, 20), ((int)fight.P1.RestTime, (int)fight.P2.RestTime));
    }
}
