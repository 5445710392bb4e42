using Nexa;

namespace Client.Scripts.IAP;

/// <summary>Buys gems. Its end doesn't depend on the screen that began it.</summary>
public sealed partial class Purchaser : Singleton<Purchaser>
{
    public enum PurchaseStateE { Idle, Pending, Succeeded, Failed }

    private static readonly PerWorld<Purchases> Now = new(() => new());

    public static List<GetBuyGemListResponse.GemShopListParam> DisplayList => Now.Value.DisplayList;
    public static bool IsInitialized => NotBuilt.Answer(false);
    public static PurchaseStateE PurchaseState { get => Now.Value.State; set => Now.Value.State = value; }
    /// <summary>That all went well is told once only.</summary>
    public static bool PurchaseCompleteShowOnce { get => Now.Value.CompleteShowOnce; set => Now.Value.CompleteShowOnce = value; }
    /// <summary>Told whether the shop has to be built anew.</summary>
    public static Func<bool, int>? UpdateUI { get => Now.Value.UpdateUI; set => Now.Value.UpdateUI = value; }

    public static void InitializePurchasing(GetBuyGemListResponse.GemShopListParam[] products) => NotBuilt.Answer();

    /// <summary>False when the product can't be bought now.</summary>
    public static bool BuyProductID(string productId, ref string failureText) => NotBuilt.Answer(false);
    public static void SetProcessingUI(bool processing) => NotBuilt.Answer();
    public static void PushStateDialog(StateStack s, string? stringId, object?[]? argv) => NotBuilt.Answer();
    public static void PushStateDialogPurchaseFailure(StateStack s) => NotBuilt.Answer();

    private sealed class Purchases
    {
        public readonly List<GetBuyGemListResponse.GemShopListParam> DisplayList = [];
        public PurchaseStateE State;
        public bool CompleteShowOnce;
        public Func<bool, int>? UpdateUI;
    }
}
