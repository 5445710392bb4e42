using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Item)]
[RefusesSilently(Already_Finished_Clan_Event_Gacha)]
public sealed record DrawClanEventGachaRequest(long ClanEventId, long Count) : HttpRequest<DrawClanEventGachaResponse>;

public sealed class DrawClanEventGachaResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    /// <summary>The drawn cards; the next three lists are parallel to this one.</summary>
    public long[] CardId { get; set; }
    public bool[] IsNew { get; set; }
    public bool[] IsSpPromotion { get; set; }
    public bool[] IsMaterial { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
