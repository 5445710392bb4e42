using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Exist_Master, Not_Enough_Item, Already_Stamina_Max)]
public sealed record UseItemRequest(long ItemId, int Count) : HttpRequest<UseItemResponse>;

public sealed class UseItemResponse : SuccessResponse
{
    public int Stamina { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public DateTime LastRecoveredTime { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
