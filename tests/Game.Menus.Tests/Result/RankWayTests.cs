using Client.Scenes.FightResult;

namespace Sixfold.Game.Menus.Tests;

public class RankWayTests
{
    [Theory]
    [InlineData("4 30", "4 77", "4: 30-77")]
    [InlineData("4 12", "4 8", "4: 12-8")]
    [InlineData("4 80", "5 22", "4: 80-100, 5: 0-22")]
    [InlineData("16 90", "17 8", "16: 90-100, 17: 0-8")]
    [InlineData("17 340", "17 410", "17: 40-100, 17: 0-10")]
    [InlineData("17 310", "17 300", "17: 10-0")]
    public void The_gauge_runs_once_or_through_a_rise(string before, string after, string runs)
    {
        var (b, a) = (before.Split(' ').Select(int.Parse).ToArray(), after.Split(' ').Select(int.Parse).ToArray());
        Assert.Equal(runs, string.Join(", ", RankWay.Of(b[0], b[1], a[0], a[1]).Select(way => $"{way.Rank}: {way.From}-{way.To}")));
    }

    [Theory]
    [InlineData(42, 80, 42)]
    [InlineData(-30, 12, -12)]
    [InlineData(-4, 12, -4)]
    [InlineData(-4, 0, 0)]
    public void What_is_lost_is_never_more_than_there_was(int change, long before, long shown) =>
        Assert.Equal(shown, UIResultPartsRank.Change(new() { RankPointBase = change, BeforeRankPoint = before }));
}
