using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Gem, Already_Stamina_Max)]
public sealed record RecoverStaminaRequest : HttpRequest<RecoverStaminaResponse>;

public sealed class RecoverStaminaResponse : SuccessResponse
{
    public int Stamina { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int RecoverStaminaCount { get; set; }
    public DateTime LastRecoveredTime { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
