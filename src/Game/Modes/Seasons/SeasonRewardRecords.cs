using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The items for one achievement: a stage, or a place.</summary>
public abstract class SeasonRewardItemRecord(Action<long> itemDetailEvent, ItemKit itemKit) : CircularRecordMenu
{
    public List<ModelItem> ModelRewardList { get; } = [];
    public Action<long> ItemDetailEvent { get; } = itemDetailEvent;
    public ItemKit ItemKit { get; } = itemKit;
    /// <summary>The row is highlighted, as the only one.</summary>
    public abstract bool IsLit { get; }
}

/// <summary>The items for a stage within the top rank.</summary>
public sealed class LegendLvAchievedRewardItemRecord(int needLegendLv, bool isAchieved, bool isLoop, Action<long> itemDetailEvent, ItemKit itemKit)
    : SeasonRewardItemRecord(itemDetailEvent, itemKit)
{
    public int NeedLegendLv { get; } = needLegendLv;
    public bool IsAchieved { get; } = isAchieved;
    public bool IsNext { get; private set; }
    /// <summary>The last stage's reward, which is paid again and again beyond it.</summary>
    public bool IsLoop { get; } = isLoop;
    public override bool IsLit => IsNext;

    /// <summary>All stages in order. For legends, the first one not reached yet is marked as the next.</summary>
    public static List<LegendLvAchievedRewardItemRecord> All(int group, int rank, long points, Action<long> itemDetailEvent, ItemKit itemKit)
    {
        var rows = (GameData.LegendRewardGroupTable?.Records ?? []).Where(row => row.LegendRewardGroupId == group)
            .OrderBy(row => !row.RecommendFlag).ThenBy(row => row.Id).ToArray();
        if (rows.Length == 0) return [];
        var (last, stage) = (rows.Max(row => row.EndStage), rank == gv.Rank_Legend_Id ? GameData.LegendRankStageNumberByPoint(points) : 0);
        var all = new List<LegendLvAchievedRewardItemRecord>();
        foreach (var same in rows.GroupBy(row => row.EndStage).OrderBy(same => same.Key))
        {
            var record = new LegendLvAchievedRewardItemRecord(same.Key, stage >= same.Key, same.Key == last, itemDetailEvent, itemKit)
            {
                PrefabKey = same.Any(row => row.RecommendFlag) ? "LegendLvReward_pickup" : "LegendLvReward",
            };
            record.ModelRewardList.AddRange(same.Select(row => new ModelItem(row.Type, row.ItemId, row.Count)));
            all.Add(record);
        }

        if (rank == gv.Rank_Legend_Id && (all.Find(record => !record.IsAchieved) ?? all[^1]) is var next) next.IsNext = true;
        return all;
    }
}

/// <summary>The items for a final place.</summary>
public sealed class LegendRankingRewardRecord(int maxRank, int minRank, bool isMine, Action<long> itemDetailEvent, ItemKit itemKit)
    : SeasonRewardItemRecord(itemDetailEvent, itemKit)
{
    /// <summary>The best place.</summary>
    public int MaxRank { get; } = maxRank;
    public int MinRank { get; } = minRank;
    public bool IsMine { get; } = isMine;
    public override bool IsLit => IsMine;

    /// <summary>All places, the best first. Within a place, the counts of equal items are added up.</summary>
    public static List<LegendRankingRewardRecord> All(int group, int place, Action<long> itemDetailEvent, ItemKit itemKit)
    {
        var all = new List<LegendRankingRewardRecord>();
        var rows = (GameData.RankingRewardGroupTable?.Records ?? []).Where(row => row.RankingRewardGroupId == group);
        foreach (var band in rows.GroupBy(row => (row.MaxRank, row.MinRank)).OrderBy(band => band.Key.MaxRank))
        {
            var (max, min) = band.Key;
            var record = new LegendRankingRewardRecord(max, min, max <= place && place <= min, itemDetailEvent, itemKit)
            {
                PrefabKey = max switch
                {
                    1 => "RankingReward1st",
                    2 => "RankingReward2nd",
                    3 => "RankingReward3rd",
                    > 9 => "RankingRewardUnder11th",
                    _ => "RankingReward4th10th",
                },
            };
            record.ModelRewardList.AddRange(
                band.GroupBy(row => row.ItemId).Select(same => new ModelItem(same.First().Type, same.Key, same.Sum(row => row.Count))));
            all.Add(record);
        }

        return all;
    }
}

/// <summary>A window onto one tall picture, which all rows share: the higher the row, the nearer to the moon.</summary>
public abstract class UISeasonRewardItem : CircularEntityMenu
{
    [Scene] public SceneObject[] RewardItemIconRoots = [];
    [Scene] public UIItemThumbnail[] RewardItemIcons = [];
    [Scene] public Label[] RewardItemCountLabels = [];
    [Scene] private Transform? _place;
    [Scene] private SceneObject? _dusk, _lit;

    private Vector3? _home;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not SeasonRewardItemRecord record) return;
        for (var i = 0; i < RewardItemIconRoots.Length; i++)
        {
            var item = record.ModelRewardList.ElementAtOrDefault(i);
            GameHelper.SetActive(RewardItemIconRoots[i], item != null);
            if (item == null) continue;
            RewardItemIcons[i].Setup(item, record.ItemKit, () => record.ItemDetailEvent(item.ObjectId));
            RewardItemCountLabels[i].Text = $"{item.Count:N0}";
        }

        GameHelper.SetActive(_dusk, !record.IsLit);
        GameHelper.SetActive(_lit, record.IsLit);
        if (_place == null) return;
        _home ??= _place.LocalPosition;
        _place.LocalPosition = _home.Value - new Vector3(0, record.Rect.Y, 0);
    }
}

public sealed class UILegendLvAchievedRewardItem : UISeasonRewardItem
{
    [Scene] public Label? LegendLvNumber;
    [Scene] public Label[] RewardItemNameLabels = [];
    [Scene] public SceneObject? AchievedRoot, NextRoot, LoopRoot;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not LegendLvAchievedRewardItemRecord record) return;
        LegendLvNumber?.Text = $"{record.NeedLegendLv}";
        for (var i = 0; i < RewardItemNameLabels.Length; i++) RewardItemNameLabels[i].Text = record.ModelRewardList.ElementAtOrDefault(i)?.Name ?? "";
        GameHelper.SetActive(AchievedRoot, record.IsAchieved && !record.IsLoop);
        GameHelper.SetActive(NextRoot, record.IsNext);
        GameHelper.SetActive(LoopRoot, record.IsLoop);
    }
}

public sealed class UILegendRankingRewardItem : UISeasonRewardItem
{
    /// <summary>"1", or "4 to 10".</summary>
    [Scene] public Label? RankingLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is LegendRankingRewardRecord record)
            RankingLabel?.Text = record.MaxRank == record.MinRank
                ? $"{record.MaxRank}"
                : GameData.GetLocalizedTextWithFormat("SEASON_PLACES", $"{record.MaxRank:N0}", $"{record.MinRank:N0}");
    }
}
