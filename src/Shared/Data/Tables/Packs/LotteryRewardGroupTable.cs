namespace Client.DataModel.Tables;

/// <summary>A card that a draw can give.</summary>
public sealed class LotteryRewardGroupRecord : MasterRecord<long>
{
    [Group("LotteryGroup.LotteryRewardGroupId")] public long LotteryRewardGroupId;
    public int Type;
    [Ref("Unit")] public long UnitId;
    public int Count;
    public bool Pickup;
}

public sealed class LotteryRewardGroupTable : MasterTable<long, LotteryRewardGroupRecord>;
