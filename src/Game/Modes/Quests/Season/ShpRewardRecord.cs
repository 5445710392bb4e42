using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A step of the season's rewards: the points it needs, and what it brings.</summary>
public sealed class ShpRewardRecord : CircularRecordMenu
{
    private const string Large = "NextStep", Small = "Step";

    public ShpRewardRecord(List<ModelItem> rewards, ShpRewardGroupRecord step, bool isFirst, Action<long> itemDetailEvent, ItemKit? itemKit)
    {
        var points = gv.Instance?.My?.Shp ?? 0;
        (ModelRewardList, NeedCount, IsRecommend, ItemDetailEvent, ItemKit) = (rewards, step.Points, step.RecommendFlag, itemDetailEvent, itemKit);
        IsAchieved = points >= step.Points;
        IsNext = isFirst && !IsAchieved;
        IsRepeat = GameData.ShpRewardGroupTable?[step.Id]?.Points < step.Points;
        PrefabKey = IsNext ? Large : Small;
    }

    public List<ModelItem> ModelRewardList { get; }
    public long NeedCount { get; }
    public bool IsAchieved { get; }
    public bool IsRecommend { get; }
    public bool IsNext { get; }
    /// <summary>The last step, which pays again and again.</summary>
    public bool IsRepeat { get; }
    /// <summary>How far the next step is, counted from the one before it, as on the result screen.</summary>
    public (long Left, float Done) Way { get; init; }
    /// <summary>Receives the item's number when its picture is tapped.</summary>
    public Action<long> ItemDetailEvent { get; }
    public ItemKit? ItemKit { get; }

    /// <summary>The steps: first those still open, the next one first, then the ones reached.</summary>
    public static IEnumerable<ShpRewardGroupRecord> InOrder(IEnumerable<ShpRewardGroupRecord> track, long points) =>
        track.OrderBy(step => step.Points <= points).ThenBy(step => step.Points);
}
