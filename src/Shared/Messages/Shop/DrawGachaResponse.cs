namespace Nexa;

public sealed class DrawGachaResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    /// <summary>The next three are parallel to it.</summary>
    public long[] CardId { get; set; }
    public bool[] IsNew { get; set; }
    public bool[] IsSpPromotion { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }
    public bool[] IsMaterial { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
