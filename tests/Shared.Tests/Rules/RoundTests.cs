/*
 * Tests how Rounds.Turn moves dates in the master data so that seasonal content comes round again.
 * Each test fills small tables, turns them to a far-off date and then to the day in question, and
 * asks Periods what runs on that day. Turn writes the new dates into the tables' own rows, so the
 * second call starts from what the first one left.
 */
using Client.DataModel.Tables;

namespace Sixfold.Shared.Tests;

public class RoundTests
{
    /// <summary>Two boards of four weeks each, from January 5: a round takes eight weeks. Offers and missions follow.</summary>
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
        // The first shelf ties category 9 to the running event by its scene and the event's id.
        // The second has the same id but no scene, so the offer in category 8 must keep its end in
        // 2099.
        shelves.Append([new() { Id = 1, CategoryId = 9, TransitionScenes02 = "SeasonEvent", Params01 = $"{running}" }, new() { Id = 2, CategoryId = 8, Params01 = $"{running}" }]);
        var offers = new PrizeExchangeTable();
        offers.Append([new() { Id = 1, CategoryId = 9 }, new() { Id = 2, CategoryId = 8, EndDate = "2099/12/31 23:59:59" }]);
        var missions = new EventQuestGroupTable();
        // A mission group belongs to the event with the same id and takes over its end.
        missions.Append([new() { Id = running }]);
        var data = new MasterData([events, shelves, offers, missions]);
        // Regardless of the previous date.
        Rounds.Turn(data, new(2040, 1, 1));
        // Moves the dates back from 2040. On 2030/06/01, for example, event 2 has to end on
        // 2030/06/17, which is 1624 days or 29 rounds of 56 days after 2026/01/05.
        Rounds.Turn(data, Periods.Date(now)!.Value);
        var held = Periods.SeasonEvent(data, Periods.Date(now)!.Value)!;
        Assert.Equal((running, end, end, end, "2099/12/31 23:59:59"), (held.Id, held.EndDate, offers[1]!.EndDate, missions[running]!.EndDate, offers[2]!.EndDate));
    }

    /// <summary>Limited-time cards keep their days of the year, and alternate with the other year's cards.</summary>
    [Theory]
    [InlineData("2026/12/24 12:00:00", 1)]
    [InlineData("2027/12/24 12:00:00", 2)]
    [InlineData("2028/12/20 05:00:01", 1)]
    [InlineData("2041/01/11 04:00:00", 1)]
    [InlineData("2042/01/11 04:00:00", 2)]
    [InlineData("2042/01/11 05:00:00", 0)]
    public void Login_cards_come_back_another_year(string now, long there)
    {
        var cards = new LoginBonusDateTable();
        // The two cards of type 2 take turns, each coming back every second year: card 1 starts in
        // the Decembers of even years, card 2 in those of odd ones. So January 2041 still belongs
        // to card 1, which started in 2040. Card 3 has another type and stays as it is.
        cards.Append([
            new() { Id = 1, LoginBonusType = 2, StartDate = "2026/12/20 05:00:00", EndDate = "2027/01/11 04:59:59" }, new() { Id = 2, LoginBonusType = 2, StartDate = "2027/12/20 05:00:00", EndDate = "2028/01/11 04:59:59" },
            new() { Id = 3, LoginBonusType = 1, StartDate = "2020/01/01 05:00:00", EndDate = "2099/12/31 23:59:59" },
        ]);
        var (data, day) = (new MasterData([cards]), Periods.Date(now)!.Value);
        Rounds.Turn(data, new(2060, 7, 1));
        Rounds.Turn(data, day);
        // The end counts to the second: at 04:00:00 on January 11 the card is still there, at
        // 05:00:00 only card 3 is left.
        Assert.Equal(there == 0 ? [3] : [there, 3], cards.Records.Where(card => Periods.Runs(card.StartDate, card.EndDate, day)).Select(card => card.Id));
    }
}
