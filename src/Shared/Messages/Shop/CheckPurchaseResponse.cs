namespace Nexa;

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
