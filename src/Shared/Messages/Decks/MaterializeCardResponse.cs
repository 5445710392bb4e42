namespace Nexa;

public sealed class MaterializeCardResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
