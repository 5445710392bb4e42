namespace Nexa;

public sealed class CompleteSeasonEventStoryResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public SeasonEventStoryListParam[] SeasonEventStoryList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class SeasonEventStoryListParam : SeasonEventStoryRow;
}
