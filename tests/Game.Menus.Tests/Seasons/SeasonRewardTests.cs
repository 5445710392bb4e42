using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Game.Boot;
using Sixfold.Shared;

namespace Sixfold.Game.Menus.Tests;

/// <summary>What a season's rows show for the player's rank and points.</summary>
public class SeasonRewardTests
{
    private static readonly ItemKit Kit = new(null, null, null, null);

    public SeasonRewardTests()
    {
        _ = new Stage();
        Managers.Stand();
        var stages = new LegendStageTable();
        for (var stage = 1; stage <= 9; stage++) stages.Records.Add(new() { Id = stage, Stage = stage, MinPoint = stage * 100, MaxPoint = stage * 100 + 99 });
        var legends = new LegendRewardGroupTable { Records = { Stage(1, 5, 3), Stage(2, 1, 1), Stage(3, 3, 2), Stage(4, 3, 4, isBright: true), Stage(5, 1, 9, group: 2) } };
        var places = new RankingRewardGroupTable { Records = { Place(1, 11, 100, 1, 5), Place(2, 1, 1, 1, 7), Place(3, 1, 1, 1, 3), Place(4, 1, 1, 2, 1), Place(5, 2, 10, 1, 6) } };
        GameData.SetLocalDatabase(Asset(stages, "legendstagetable"), Asset(legends, "legendrewardgrouptable"), Asset(places, "rankingrewardgrouptable"));
    }

    private static LegendRewardGroupRecord Stage(long id, int stage, int count, int group = 1, bool isBright = false) => new() { Id = id, LegendRewardGroupId = group, EndStage = stage, ItemId = id, Count = count, RecommendFlag = isBright };
    private static RankingRewardGroupRecord Place(long id, int max, int min, long item, int count) => new() { Id = id, RankingRewardGroupId = 1, MaxRank = max, MinRank = min, ItemId = item, Count = count };
    private static DataAsset Asset(MasterTable table, string name) => new(table) { Name = name };

    /// <summary>"+" is reached, ">" is the next one, "~" is repeated; the digit is the number of things in the row.</summary>
    [Theory]
    [InlineData(17, 0, "1>1 3:2 5~1")]
    [InlineData(17, 199, "1+1 3>2 5~1")]
    [InlineData(17, 340, "1+1 3+2 5>1")]
    [InlineData(17, 900, "1+1 3+2 5>1")]
    [InlineData(16, 90, "1:1 3:2 5~1")]
    public void The_first_stage_that_isnt_reached_is_the_next(int rank, long points, string expected)
    {
        var rows = LegendLvAchievedRewardItemRecord.All(1, rank, points, _ => { }, Kit);
        Assert.Equal(expected, string.Join(' ', rows.Select(row => $"{row.NeedLegendLv}{(row.IsNext ? '>' : row.IsLoop ? '~' : row.IsAchieved ? '+' : ':')}{row.ModelRewardList.Count}")));
    }

    [Fact]
    public void The_bright_thing_of_a_stage_comes_first() =>
        Assert.Equal([4, 2], LegendLvAchievedRewardItemRecord.All(1, 17, 0, _ => { }, Kit)[1].ModelRewardList.Select(thing => thing.Count));

    [Theory]
    [InlineData(0, "1-1 10,1; 2-10 6; 11-100 5")]
    [InlineData(1, "*1-1 10,1; 2-10 6; 11-100 5")]
    [InlineData(10, "1-1 10,1; *2-10 6; 11-100 5")]
    [InlineData(101, "1-1 10,1; 2-10 6; 11-100 5")]
    public void Equal_prizes_for_one_place_are_added_up(int place, string expected)
    {
        var rows = LegendRankingRewardRecord.All(1, place, _ => { }, Kit);
        Assert.Equal(expected, string.Join("; ", rows.Select(row => $"{(row.IsMine ? "*" : "")}{row.MaxRank}-{row.MinRank} {string.Join(',', row.ModelRewardList.Select(thing => thing.Count))}")));
    }

    [Theory]
    [InlineData(1, "Ranking1th")]
    [InlineData(2, "Ranking2th")]
    [InlineData(4, "RankingOther")]
    [InlineData(0, "RankingOther")]
    public void Each_of_the_first_three_has_a_row_of_its_own(int place, string key) => Assert.Equal(key, new LegendRankingItemRecord(place, "", 1234, 0, 0, false, null).PrefabKey);
}
