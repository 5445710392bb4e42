namespace Nexa;

public sealed class UseItemResponse : SuccessResponse
{
    public int Stamina { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public DateTime LastRecoveredTime { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
