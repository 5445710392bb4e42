namespace Nexa;

public sealed class CheckFightDisconnectResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int PresentCount { get; set; }
    public int Stamina { get; set; }
    public DateTime LastRecoveredTime { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
