namespace Client.DataModel.Tables;

/// <summary>What a pack draws from.</summary>
public sealed class GachaDataGroupRecord : MasterRecord<long>
{
    [Group("Gacha.Id")] public long GachaGroupId;
    public long LotteryGroupId;
    public int LotteryCount;
}

public sealed class GachaDataGroupTable : MasterTable<long, GachaDataGroupRecord>;
