using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Invalid_Birthday, Over_Limit_Possession, Not_Exist_Gem_Shop, Invalid_Platform, Not_Buy_Gem_Shop_Over, Not_Update_Daily_Pass)]
public sealed record CheckPurchaseRequest(long GemShopId) : HttpRequest<CheckPurchaseResponse>;

public sealed class CheckPurchaseResponse : SuccessResponse
{
    /// <summary>0: allowed.</summary>
    public int PurchaseCheckStatus { get; set; }
    public int TargetYear { get; set; }
    public int TargetMonth { get; set; }
    public int TargetPrice { get; set; }
    public int PurchaseAmmount { get; set; }
    public int PurchaseLimit { get; set; }
}
