using Client.DataModel;
using Client.DataModel.Tables;
using Client.Scenes.FightResult;
using Client.Scenes.Parcels;
using Server.Common;

namespace Sixfold.Game.Menus.Tests;

public class ResultTests
{
    [Theory]
    [InlineData(0, 0, 500, 0f)]
    [InlineData(950, 1, 50, 0.9f)]
    [InlineData(1000, 2, 500, 0f)]
    [InlineData(1070, 2, 430, 0.14f)]
    [InlineData(1500, 3, 0, 1f)]
    [InlineData(9000, 3, 0, 1f)]
    public void A_total_of_points_has_its_place_on_the_seasons_track(long total, int next, long left, float done)
    {
        var track = new SeasonTrack([.. new[] { 500, 1000, 1500 }.Select(points => new ShpRewardGroupRecord { Points = points })]);
        Assert.Equal((next, left), (track.Next(total), track.At(total).Left));
        Assert.Equal(done, track.At(total).Done, 3);
    }

    [Fact]
    public void Without_prizes_nothing_is_missing() => Assert.Equal((0, 0L, 1f), (new SeasonTrack([]).Next(70), new SeasonTrack([]).At(70).Left, new SeasonTrack([]).At(70).Done));

    [Theory]
    [InlineData(0, 900, "100 1000")]
    [InlineData(0, 1000, "100 1000 3000")]
    [InlineData(900, 5100, "100 1000 3000 5000 7000")]
    [InlineData(5000, 5000, "100 1000 7000")]
    public void The_last_step_of_a_season_pays_again_and_again(long from, long to, string steps)
    {
        var table = new ShpRewardGroupTable();
        table.Append([new() { Id = 1, ShpRewardGroupId = 7, Points = 1000 }, new() { Id = 2, ShpRewardGroupId = 7, Points = 100 }, new() { Id = 3, ShpRewardGroupId = 8, Points = 1 }]);
        Assert.Equal(steps, string.Join(' ', table.Way(7, from, to).Select(step => step.Points)));
    }

    [Theory]
    [InlineData(0, 0, "30 10")]
    [InlineData(5, 0, "30 10 10")]
    [InlineData(5, 7, "30 10 10 7")]
    public void Each_deed_has_its_points_and_stamina_counts_as_paid(int stamina, long bonus, string points)
    {
        Loop.Start(new HeadlessHost());
        var table = new ShpTable();
        table.Append([new() { Id = 11, Point = 30 }, new() { Id = 21, Point = 10 }, new() { Id = 181, Point = 2 }]);
        GameData.AddLocalDatabase(new DataAsset(table) { Name = table.PackedName });
        Assert.Equal(points, string.Join(' ', FightWorth.GetFightEvaluationElementQueue(new() { getShpIds = [11, 21, 181] }, stamina, bonus)));
    }

    /// <summary>The next start's login has told them before the result is shown, perhaps already those of a new season.</summary>
    [Fact]
    public void A_kept_result_adds_no_season_points_to_those_the_player_has()
    {
        Loop.Start(new HeadlessHost());
        var player = new SceneObject("Player").Add<gv>();
        player.My = new() { Shp = 55 };
        var kept = new ResultReplay(new(), null, new() { FightSHP = 20 });
        player.My.Shp = 3;
        kept.Lay();
        Assert.Equal(3, player.My.Shp);
    }

    [Theory]
    [InlineData(FightType.Rank, false, typeof(FightTopParcel))]
    [InlineData(FightType.Rank, true, typeof(FightTopParcel))]
    [InlineData(FightType.Shop, false, typeof(FightTopParcel))]
    [InlineData(FightType.ShopSenior, false, typeof(FightTopParcel))]
    [InlineData(FightType.Story, false, typeof(StoryParcel))]
    [InlineData(FightType.Character, false, typeof(CharacterFightParcel))]
    [InlineData(FightType.Character, true, typeof(HomeTopParcel))]
    [InlineData(FightType.ClanEvent, true, typeof(HomeTopParcel))]
    [InlineData(FightType.Debug, false, typeof(HomeTopParcel))]
    public void Each_kind_of_fight_has_its_way_out(FightType type, bool home, Type way) => Assert.IsType(way, LayerFightResultTop.WayOut(type, home, 31, false));

    [Theory]
    [InlineData(2, 150, 30, 2, 0.5f, 0.8f)]
    [InlineData(2, 150, 80, 3, 0.5f, 0.3f)]
    [InlineData(2, 150, 0, 2, 0.5f, 0.5f)]
    [InlineData(3, 250, 60, 4, 0.5f, 1f)]
    [InlineData(4, 300, 60, 4, 1f, 1f)]
    public void Story_points_lead_from_level_to_level(int level, long points, long gain, int reached, float from, float to)
    {
        var levels = new[] { 0, 100, 200, 300 }.Select((need, i) => new ClanEventStoryLevelRecord { Level = i + 1, NeedStoryPoint = need });
        Assert.Equal(new StoryStep(reached, from, to), StoryStep.Of(levels, level, points, gain));
    }
}
