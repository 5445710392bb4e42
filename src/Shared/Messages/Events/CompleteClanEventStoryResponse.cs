namespace Nexa;

public sealed class CompleteClanEventStoryResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public ClanEventStoryListParam[] ClanEventStoryList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class ClanEventStoryListParam : ClanEventStoryRow;
}
