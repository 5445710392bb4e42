using Client.DataModel;
using Client.DataModel.Tables;
using Server.Common;
using Sixfold.Game.Boot;
using Sixfold.Shared;

namespace Sixfold.Game.Menus.Tests;

/// <summary>Seasons, clans and events on one day: the world's clock is in the second season.</summary>
public class CalendarTests
{
    public CalendarTests()
    {
        _ = new Stage();
        Managers.Stand();
        var year = Director.CurrentTime.Year;
        string Day(int years) => $"{year + years}-01-01 00:00:00";
        var seasons = new SeasonTable { Records = { new() { Id = 3, StartDate = Day(-1), EndDate = Day(0) }, new() { Id = 4, StartDate = Day(0), EndDate = Day(1) }, new() { Id = 5, StartDate = Day(1), EndDate = Day(2) } } };
        var clans = new ClanDataTable { Records = { new() { Id = 1, StartDate = Day(0), EndDate = Day(1) }, new() { Id = 2, StartDate = Day(-1), EndDate = Day(0) }, new() { Id = 3, StartDate = Day(-1), EndDate = Day(0) } } };
        var units = new UnitTable { Records = { new() { Id = 11, ClanId = 2, Grade = 0 }, new() { Id = 12, ClanId = 3, Grade = 1 } } };
        var events = new ClanEventTable { Records = { new() { Id = 8, StartDate = "soon", GachaEndDate = Day(1) }, new() { Id = 9, StartDate = Day(0), EndDate = Day(0), GachaEndDate = Day(1) } } };
        var icons = new CategoryIconTable { Records = { new() { Id = 1, CategoryId = 6, TransitionScenes02 = "ClanEvent", Params01 = "9" } } };
        GameData.SetLocalDatabase(Asset(seasons, "seasontable"), Asset(clans, "clandatatable"), Asset(units, "unittable"), Asset(events, "claneventtable"), Asset(icons, "categoryicontable"));
        gv.Instance!.My = new() { Fg = 1 };
        gv.Instance.setUserCardList([new() { CardId = 11, Count = 1 }, new() { CardId = 12, Count = 2 }, new() { CardId = 99, Count = 1 }]);
    }

    private static DataAsset Asset(MasterTable table, string name) => new(table) { Name = name };

    [Fact]
    public void A_season_counts_as_new_until_the_player_has_been_told()
    {
        Assert.Equal((4L, 3L, 3L), (SeasonHelper.GetCurrentSeasonId(), SeasonHelper.GetPrevSeasonId(), SeasonHelper.GetParticipateSeasonId()));
        Assert.False(SeasonHelper.HasSeasonChanged());
        Assert.Equal(4, GameData.GetSeasonId());
        GameData.SetSeasonId(3);
        Assert.True(SeasonHelper.HasSeasonChanged() && SeasonHelper.HasSeasonChanged());
    }

    [Theory]
    [InlineData(1, ClanHelper.ClanState.Locked, false)]
    [InlineData(2, ClanHelper.ClanState.Unlocked, true)]
    [InlineData(3, ClanHelper.ClanState.Unimplemented, true)]
    public void Owning_a_clans_first_lead_unlocks_it(long clan, ClanHelper.ClanState state, bool hasCard) =>
        Assert.Equal((state, hasCard), (ClanHelper.GetClanState(clan), ClanHelper.HasClanCard(GameData.ClanDataTable![clan])));

    [Theory]
    [InlineData(new long[] { 2, 1 }, new long[] { 1 })]
    [InlineData(new long[] { 2 }, null)]
    public void A_clan_whose_time_is_over_is_not_celebrated(long[] opened, long[]? celebrated)
    {
        GameData.SetReleasedClanId(opened);
        Assert.Equal(celebrated, ClanHelper.ToCelebrate());
        Assert.Equal(celebrated, GameData.GetReleasedClanId());
    }

    [Fact]
    public void An_event_is_held_as_long_as_its_draw()
    {
        Assert.Equal((9L, 0L), (EventHelper.GetCurrentHoldClanEventId(), EventHelper.GetCurrentHoldSeasonEventId()));
        Assert.Equal((6, 1), (EventHelper.GetEventCategoryId("ClanEvent", 9), EventHelper.GetEventCategoryId("ClanEvent", 8)));
    }

    [Theory]
    [InlineData(-300, "")]
    [InlineData(20, "1")]
    [InlineData(150, "2")]
    public void An_offer_counts_its_last_minute_and_none_after_its_end(int seconds, string left)
    {
        GameData.AddLocalDatabase(Asset(new TextTable { Records = { new() { Id = "MYROOM_SHOP_DIALOG_MINUTE", ja = "{0}" } } }, "texttable"));
        Assert.Equal(left, RoomTexts.Left(Director.CurrentTime.AddSeconds(seconds)));
    }

    /// <summary>A player who resumes a fight after a crash logs in before the tables have loaded, and doesn't pass home in between.</summary>
    [Fact]
    public void Events_also_run_if_their_tables_load_after_the_login()
    {
        var now = new DateTime(2030, 3, 1);
        GameData.SetSyncedServerTime(now);
        GameData.AddLocalDatabase(Asset(new ElementalEventTable { Records = { new() { Id = 7, StartDate = "2026/01/05 05:00:00", EndDate = "2026/01/19 05:00:00" } } }, "elementaleventtable"));
        Assert.Equal(7, Periods.ElementalEvent(GameData.Master, now)?.Id);
    }
}
