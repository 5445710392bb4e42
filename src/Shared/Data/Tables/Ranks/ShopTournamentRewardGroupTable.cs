namespace Client.DataModel.Tables;

/// <summary>A reward for a number of wins.</summary>
public sealed class ShopTournamentRewardGroupRecord : MasterRecord<long>
{
    [Group("ShopTournament.RewardGroupId")] public long RewardGroupId;
    public int WinCount;
    public int ItemType;
    [Reward("ItemType", "ItemCount")] public long ItemId;
    public long ItemCount;
    public long PromotionPackCount;
}

public sealed class ShopTournamentRewardGroupTable : MasterTable<long, ShopTournamentRewardGroupRecord>;
