using Client.DataModel.Tables;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A fight of the climb: one that is over, or the next.</summary>
public sealed class ShopTournamentFightHistoryRecord : CircularRecordMenu
{
    public ShopTournamentFightHistoryRecord(int fightCount) => (FightCount, IsNext) = (fightCount, true);

    public ShopTournamentFightHistoryRecord(GetShopTournamentListResponse.ShopTornamentFightRecordListParam fight) =>
        (FightCount, PlayerName, PlayerEmblemId, PlayerTitleId, IsWin) = (fight.Count, fight.Name, fight.EmblemId, fight.TitleId, fight.IsWin);

    /// <summary>The fight's number, from 1.</summary>
    public int FightCount { get; }
    public string PlayerName { get; } = "";
    public long PlayerEmblemId { get; }
    public long PlayerTitleId { get; }
    public bool IsWin { get; }
    public bool IsNext { get; }
}

/// <summary>An item that was won.</summary>
public sealed class ShopTournamentResultRecord(gv.ItemType rewardItemType, long rewardId, int itemCount, ItemKit? itemKit) : CircularRecordMenu
{
    public gv.ItemType RewardItemType { get; } = rewardItemType;
    public long RewardId { get; } = rewardId;
    public int ItemCount { get; } = itemCount;
    public ItemKit? ItemKit { get; } = itemKit;
    /// <summary>Receives the tapped item's number.</summary>
    public Action<long>? Callback { get; private set; }

    public void SetCallback(Action<long>? callback) => Callback = callback;
}

/// <summary>What a number of wins brings.</summary>
public sealed class ShopTournamentRewardDetailRecord(
    List<ShopTournamentRewardGroupRecord> rewardGroupList, string rewardCondition, ItemKit? itemKit,
    Action<long>? callback, bool isPromotionPackSp, bool isReceived) : CircularRecordMenu
{
    public List<ShopTournamentRewardGroupRecord> RewardGroupList { get; } = rewardGroupList;
    public string RewardCondition { get; } = rewardCondition;
    public ItemKit? ItemKit { get; } = itemKit;
    public Action<long>? Callback { get; } = callback;
    /// <summary>The pack belongs to a great tournament.</summary>
    public bool IsPromotionPackSp { get; } = isPromotionPackSp;
    public bool IsReceived { get; } = isReceived;
}

/// <summary>An item that the next win brings.</summary>
public sealed class RewardRecord(int rewardCount, gv.ItemType rewardItemType, long rewardId, ItemKit? itemKit, Action<long>? callback) : CircularRecordMenu
{
    public int RewardCount { get; } = rewardCount;
    public gv.ItemType RewardItemType { get; } = rewardItemType;
    public long RewardId { get; } = rewardId;
    public ItemKit? ItemKit { get; } = itemKit;
    public Action<long>? Callback { get; } = callback;
}
