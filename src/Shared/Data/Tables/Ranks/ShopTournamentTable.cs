namespace Client.DataModel.Tables;

/// <summary>A tournament.</summary>
public sealed class ShopTournamentRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public string OpeningStoryId = "";
    public int ShopTournamentType;
    [Ref("Item")] public long TicketId;
    public string Banner = "";
    public int MaxWin;
    public int MaxLose;
    public long RewardGroupId;
    public long PromotionPackGroupId;
    [Ref("Item")] public long FirstPlaceTicketId;
    [Ref("TitleName")] public long FirstPlaceTitleId;
    public int JoinLimitUseGem;
    public int JoinGemCount;
}

public sealed class ShopTournamentTable : MasterTable<long, ShopTournamentRecord>;
