using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Not_Receive_Present, Over_Limit_Possession)]
public sealed record ReceivePresentRequest(long[] PresentIds) : HttpRequest<ReceivePresentResponse>;

public sealed class ReceivePresentResponse : SuccessResponse
{
    public UserPresentListParam[] UserPresentList { get; set; }
    public ReceivePresentListParam[] ReceivePresentList { get; set; }
    public int PresentCount { get; set; }
    public int ReceiveCount { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int AchievedCountFightersQuest { get; set; }
    public int AchievedCountOtherQuest { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }
    /// <summary>A limit has kept some presents in the box.</summary>
    public bool IsOverCount { get; set; }
    /// <summary>Materials that are given for cards beyond the fourth copy.</summary>
    public MaterialInfoParam[] MaterialInfo { get; set; }

    public sealed class UserPresentListParam : PresentRow;
    public sealed class ReceivePresentListParam : ReceivedPresentRow;
    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
    public sealed class MaterialInfoParam : RewardRow;
}
