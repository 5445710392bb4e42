using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A reward of a tournament.</summary>
public sealed class ShopTournamentResultRecord(gv.ItemType rewardItemType, long rewardId, int itemCount, ItemKit? itemKit) : CircularRecordMenu
{
    public gv.ItemType RewardItemType { get; } = rewardItemType;
    public long RewardId { get; } = rewardId;
    public int ItemCount { get; } = itemCount;
    public ItemKit? ItemKit { get; } = itemKit;
    /// <summary>Told the reward that was tapped.</summary>
    public Action<long>? Callback { get; private set; }

    public void SetCallback(Action<long>? callback) => Callback = callback;
}
