namespace Nexa;

public sealed class BuyDiceSetSeasonEventResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
