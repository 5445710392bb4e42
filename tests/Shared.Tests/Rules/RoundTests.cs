using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.Shared.Tests;

public class RoundTests
{
    /// <summary>Two boards of four weeks, from January 5: a round is eight weeks. Offers and banners follow.</summary>
    [Theory]
    [InlineData("2026/01/05 05:00:00", 1, "2026/02/02 05:00:00")]
    [InlineData("2026/02/02 04:59:59", 1, "2026/02/02 05:00:00")]
    [InlineData("2026/02/02 05:00:01", 2, "2026/03/02 05:00:00")]
    [InlineData("2026/03/02 05:00:01", 1, "2026/03/30 05:00:00")]
    [InlineData("2030/06/01 12:00:00", 2, "2030/06/17 05:00:00")]
    [InlineData("2025/12/31 12:00:00", 2, "2026/01/05 05:00:00")]
    public void One_event_always_runs(string now, long running, string end)
    {
        var events = new SeasonEventTable();
        events.Append([new() { Id = 1, StartDate = "2026/01/05 05:00:00", EndDate = "2026/02/02 05:00:00" }, new() { Id = 2, StartDate = "2026/02/02 05:00:00", EndDate = "2026/03/02 05:00:00" }]);
        var shelves = new CategoryIconTable();
        shelves.Append([new() { Id = 1, CategoryId = 9, TransitionScenes02 = "SeasonEvent", Params01 = $"{running}" }]);
        var offers = new PrizeExchangeTable();
        offers.Append([new() { Id = 1, CategoryId = 9 }, new() { Id = 2, CategoryId = 8, EndDate = "2099/12/31 23:59:59" }]);
        var data = new MasterData([events, shelves, offers]);
        // Whatever day it was before.
        Rounds.Turn(data, new(2040, 1, 1));
        Rounds.Turn(data, Periods.Date(now)!.Value);
        var held = Periods.SeasonEvent(data, Periods.Date(now)!.Value)!;
        Assert.Equal((running, end, end, "2099/12/31 23:59:59"), (held.Id, held.EndDate, offers[1]!.EndDate, offers[2]!.EndDate));
    }
}
