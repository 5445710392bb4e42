using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Card)]
public sealed record MaterializeCardRequest(long[] CardId) : HttpRequest<MaterializeCardResponse>;

public sealed class MaterializeCardResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
