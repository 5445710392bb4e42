using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Already_Finished_Event, Not_Enough_Gem, Not_Enough_Pack)]
public sealed record DrawGachaRequest(long GachaId, long Count, long GachaCostId) : HttpRequest<DrawGachaResponse>;

public sealed class DrawGachaResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    /// <summary>The drawn cards; the next three lists are parallel to this one.</summary>
    public long[] CardId { get; set; }
    public bool[] IsNew { get; set; }
    public bool[] IsSpPromotion { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }
    public bool[] IsMaterial { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
