using Client.Scenes.Parcels;

namespace Sixfold.Game.Menus.Tests;

/// <summary>Where home leads, and what it shows when.</summary>
public class HomeTests
{
    [Theory]
    [InlineData("05:00:00", "Night")]
    [InlineData("05:00:01", "Noon")]
    [InlineData("16:59:59", "Noon")]
    [InlineData("17:00:00", "Night")]
    [InlineData("17:00:01", "Evening")]
    [InlineData("19:00:00", "Night")]
    public void The_hour_chooses_the_room(string time, string room) => Assert.Equal(room, LayerHomeField.RoomAt(new DateTime(2026, 6, 1) + TimeSpan.Parse(time)));

    public static TheoryData<object?, MenuScenes?> Parcels => new()
    {
        { new HomeTopParcel(), MenuScenes.Home },
        { new FightTopParcel((RankFightParcel?)null), MenuScenes.FightReception },
        { new CardTopParcel(), MenuScenes.CardMenu },
        { new ShopTopParcel(), MenuScenes.OpenPack },
        { new MyRoomParcel(), MenuScenes.MyRoom },
        { new MissionParcel(), null },
        { null, null },
    };

    [Theory]
    [MemberData(nameof(Parcels))]
    public void A_parcel_chooses_the_tab_or_is_left_to_it(object? contents, MenuScenes? tab) => Assert.Equal(tab, ModelHome.SceneOf(contents));

    /// <summary>The missions, opened from the drawers, led to a lesson: it is open again with its result, and below it whatever was open before.</summary>
    [Fact]
    public void Coming_back_reopens_what_was_open()
    {
        object drawers = new DrawersParcel(), missions = new MissionParcel(), won = new TrainingParcel(3);
        var trail = new Trail();
        foreach (var screen in new[] { drawers, missions, new TrainingParcel() }) trail.Enter(screen);
        trail.Return(won);
        Assert.Equal([drawers, missions, won, null], [trail.TakeNext(), trail.TakeNext(), trail.TakeNext(), trail.TakeNext()]);

        foreach (var screen in new[] { drawers, missions }) trail.Enter(screen);
        trail.Leave(missions);
        trail.Return(new WayBackParcel());
        Assert.Equal([drawers, null], [trail.TakeNext(), trail.TakeNext()]);
    }

    /// <summary>On the first of June. After its event, a banner leads to where the prizes can be collected.</summary>
    [Theory]
    [InlineData(1, "MenuScene", "SeasonEvent", "2026/06/20", "SeasonEvent")]
    [InlineData(1, "MenuScene", "SeasonEvent", "2026/05/20", "Home ItemExchangeParcel")]
    [InlineData(1, "MenuScene", "OpenPack", "2026/05/20", "OpenPack")]
    [InlineData(2, "", "", "2026/05/20", "page")]
    [InlineData(0, "MenuScene", "OpenPack", "2026/05/20", "nowhere")]
    public void A_banner_leads_where_it_can_still_be_used(int type, string scene, string place, string eventEnd, string target)
    {
        _ = new Stage(new() { Now = new(2026, 6, 1, 12, 0, 0) });
        var row = new Client.DataModel.Tables.BannerRecord { TransitionType = type, TransitionScenes01 = scene, TransitionScenes02 = place, Params01 = type == 2 ? "page" : "", StartDate = "2026/05/01", EndDate = "2026/07/01", EventEndDate = eventEnd };
        var banner = new ModelHomeBanner(row, null);
        var way = banner.MenuTransitionData;
        var leads = banner.Url != "" ? banner.Url : way == null ? "nowhere" : $"{way.MenuScene} {(way.Parcel?.Contents is ItemExchangeParcel ? nameof(ItemExchangeParcel) : "")}".Trim();
        Assert.Equal(target, leads);
    }
}
