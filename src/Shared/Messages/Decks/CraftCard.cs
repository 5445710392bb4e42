using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Over_Limit_Possession, Not_Enough_Coin, Not_Enough_Material, Recipe_Mismatch)]
public sealed record CraftCardRequest(long[] CardId, long[] CraftId) : HttpRequest<CraftCardResponse>;

public sealed class CraftCardResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
