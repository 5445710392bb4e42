namespace Nexa;

public sealed class RecoverStaminaResponse : SuccessResponse
{
    public int Stamina { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int RecoverStaminaCount { get; set; }
    public DateTime LastRecoveredTime { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
