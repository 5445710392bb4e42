using System.Text.Json;
using Server.Common;
using Product = Nexa.GetBuyGemListResponse.GemShopListParam;

namespace Client.Scripts.IAP;

/// <summary>
/// Buys gems: the store takes the payment, the game's server gives the gems, and only then the payment is confirmed to the store.
/// Everything after a payment runs by itself, whichever screen is open. One file per subject: Finish, Failures.
/// </summary>
public sealed partial class Purchaser : Singleton<Purchaser>, IStoreListener
{
    public enum PurchaseStateE { Idle, Pending, Succeeded, Failed }

    /// <summary>A screen that was requested.</summary>
    public enum SubscriptionLayer { None, Info, Shop }

    private static readonly PerWorld<Purchases> Now = new(() => new());

    /// <summary>Called just before a purchase is confirmed.</summary>
    public static Action<StorePurchase>? OnPurchaseSucceed { get => Now.Value.OnSucceed; set => Now.Value.OnSucceed = value; }
    public static bool IsInitialized => Now.Value.IsOpen;
    public static StateStack State => Now.Value.State;
    /// <summary>What the store knows, and what the shop shows.</summary>
    public static List<Product> DataList => Now.Value.DataList;
    public static List<Product> DisplayList => Now.Value.DisplayList;
    /// <summary>Called with true if the shop has to be rebuilt.</summary>
    public static Func<bool, int>? UpdateUI { get => Now.Value.UpdateUI; set => Now.Value.UpdateUI = value; }
    public static SubscriptionLayer RequestSubscriptionLayer { get => Now.Value.Requested; set => Now.Value.Requested = value; }
    /// <summary>Why the store couldn't be opened; -1: it could.</summary>
    public static int InitFailureReason { get => Now.Value.InitFailure; private set => Now.Value.InitFailure = value; }
    public static bool PurchaseCompleteShown { get => Now.Value.CompleteShown; private set => Now.Value.CompleteShown = value; }
    /// <summary>Shows the dialog for completed purchases only once.</summary>
    public static bool PurchaseCompleteShowOnce { get => Now.Value.CompleteShowOnce; set => Now.Value.CompleteShowOnce = value; }
    public static PurchaseStateE PurchaseState { get => Now.Value.Step; set => Now.Value.Step = value; }
    public static int PurchasesRestored { get => Now.Value.Restored; private set => Now.Value.Restored = value; }
    /// <summary>Whether the daily pass was active when the last purchase was reported.</summary>
    public static bool PrevActiveDailyPass { get => Now.Value.HadPass; private set => Now.Value.HadPass = value; }

    private static IStore Store => Now.Value.Store ??= (IStore?)Loop.Host.Service(typeof(IStore)) ?? new LocalStore();

    /// <summary>After each start and each reset, the next login opens the store again, which delivers payments that the server doesn't know about.</summary>
    internal static void Forget() => Now.Value = new();

    /// <summary>Opens the store with these products. If it's already open, only the lists are updated.</summary>
    public static void InitializePurchasing(Product[] products)
    {
        DataList.Clear();
        DisplayList.Clear();
        UpdateGemList(products);
        if (IsInitialized || Instance == null) return;
        Store.Open(
        [
            .. from product in DataList
               let type = (StoreProductType)product.ProductType
               where type is StoreProductType.Consumable or StoreProductType.NonConsumable
               select new StoreProduct(product.ProductId, type),
        ], Instance);
    }

    public static void UpdateGemList(IEnumerable<Product> products)
    {
        var (count, stock) = (DisplayList.Count, GetLimitedStockCount(DisplayList));
        DataList.Clear();
        DisplayList.Clear();
        // Products that are restocked next month are shown as sold out.
        DataList.AddRange(products.Where(product => !product.IsStockLimited || product.IsStockResetMonthly || product.StockCount > 0));
        DisplayList.AddRange(DataList);
        UpdateUI?.Invoke(PrevActiveDailyPass != (gv.Instance?.My?.IsActiveDailyPass == true)
            || DisplayList.Count != count || GetLimitedStockCount(DisplayList) != stock);
    }

    public static int GetLimitedStockCount(IEnumerable<Product> products) =>
        products.Where(product => product.IsStockLimited).Sum(product => product.StockCount);

    /// <summary>False when the product can't be bought now.</summary>
    public static bool BuyProductID(string productId, ref string failureText)
    {
        if (!IsInitialized)
        {
            (failureText, FailureReason) = ("BuyProductID FAIL. Not initialized.", StoreFailure.PurchasingUnavailable);
            return false;
        }

        var isForSale = Store.IsForSale(productId);
        if (isForSale == true)
        {
            Store.Buy(productId);
            return true;
        }

        var reason = isForSale == null ? "not found." : "not available for purchase.";
        (failureText, FailureReason) = ($"BuyProductID: FAIL. Not purchasing product {productId}, {reason}", StoreFailure.ProductUnavailable);
        return false;
    }

    /// <summary>Reports a payment to the server.</summary>
    public static bool BuyGemComplete(StateStack? s, StorePurchase? purchase, bool foreground)
    {
        if (s == null || purchase == null) return false;
        PrevActiveDailyPass = gv.Instance?.My?.IsActiveDailyPass == true;
        SharedStateDelegates.PushStateRequestBuyGemCompleteApi(s, null, purchase.TransactionId, Payload(purchase.Receipt), foreground);
        return true;
    }

    public static void ConfirmPendingPurchase(StorePurchase? purchase)
    {
        if (purchase == null || !IsInitialized) return;
        OnPurchaseSucceed?.Invoke(purchase);
        Store.Confirm(purchase);
    }

    /// <summary>Requests payments that were left over. They are delivered like any others.</summary>
    public static void RestorePurchases()
    {
        if (!IsInitialized) return;
        PurchasesRestored = 0;
        Store.Restore(() => PurchasesRestored++);
    }

    public static void SetProcessingUI(bool processing)
    {
        SystemUI.SetConnectingEnabled(processing);
        SystemUI.SetMaskEnabled(processing);
    }

    public static bool CheckRequestSubscriptionLayer(ref string assetBundleName, ref string sceneName)
    {
        if (RequestSubscriptionLayer == SubscriptionLayer.None) return false;
        (assetBundleName, sceneName) = RequestSubscriptionLayer == SubscriptionLayer.Shop
            ? ("scenes/home/common", "Home_GemShop")
            : ("scenes/home/option", "Home_SubscriptionInfoDialog");
        RequestSubscriptionLayer = SubscriptionLayer.None;
        return true;
    }

    public void OnStoreOpened() => Now.Value.IsOpen = true;
    public void OnStoreFailed(int reason) => InitFailureReason = reason;

    /// <summary>Takes a payment, even one left over from an earlier run. Subscriptions are handled by the store itself.</summary>
    public bool OnPaid(StorePurchase purchase)
    {
        var isNew = PurchaseState == PurchaseStateE.Pending;
        PurchaseState = PurchaseStateE.Succeeded;
        if (purchase.Product.Type == StoreProductType.Subscription)
        {
            ConfirmPendingPurchase(purchase);
            return true;
        }

        State.Push(StateFinishBuyGem_(State, purchase, isNew));
        return false;
    }

    public void OnPurchaseFailed(string productId, StoreFailure reason) =>
        (PurchaseState, FailureReason, StoreSpecificError) = (PurchaseStateE.Failed, reason, Store.LastError);

    protected override void OnFrame()
    {
        if (!PurchaseEnd.IsGone) State.Tick();
    }

    private static string Payload(string receipt)
    {
        try
        {
            using var json = JsonDocument.Parse(receipt);
            return json.RootElement.TryGetProperty("Payload", out var payload) ? payload.GetString() ?? "" : "";
        }
        catch (JsonException)
        {
            return "";
        }
    }

    private sealed class Purchases
    {
        public readonly StateStack State = new();
        public readonly List<Product> DataList = [], DisplayList = [];
        public IStore? Store;
        public bool IsOpen, CompleteShown, CompleteShowOnce, HadPass;
        public PurchaseStateE Step;
        public SubscriptionLayer Requested;
        public int InitFailure = -1, Restored, StoreError = 33;
        public StoreFailure Failure = StoreFailure.Unknown;
        public Action<StorePurchase>? OnSucceed;
        public Func<bool, int>? UpdateUI;
    }
}
