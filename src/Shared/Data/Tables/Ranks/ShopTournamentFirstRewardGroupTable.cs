namespace Client.DataModel.Tables;

/// <summary>A reward for a first entry.</summary>
public sealed class ShopTournamentFirstRewardGroupRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Ref("ShopTournament")] public long ShopTournamentId;
    public int WinCount;
    public int ItemType;
    [Reward("ItemType", "ItemCount")] public long ItemId;
    public long ItemCount;
}

public sealed class ShopTournamentFirstRewardGroupTable : MasterTable<long, ShopTournamentFirstRewardGroupRecord>;
