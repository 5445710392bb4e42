using Nexa;

namespace Client.Scripts.IAP;

/// <summary>From a payment to the gems. Wherever the program ends in between, the next start continues here, and the server gives them only once.</summary>
public sealed partial class Purchaser
{
    /// <summary>These shops show what has been bought themselves.</summary>
    private static readonly string[] Shops = ["Home_GemShop", "Menus_GemDialog"];

    /// <summary>Shows a text. Does nothing without one.</summary>
    public static void PushStateDialog(StateStack? s, string? stringId, object?[]? argv)
    {
        if (!string.IsNullOrEmpty(stringId)) s?.Push(CoTell(stringId, argv));
    }

    public static void PushStateUpdateGemList(StateStack? s) => s?.Push(CoUpdateGemList(s));

    public static void PushStatePurchaseComplete(StateStack s)
    {
        PushStateUpdateGemList(s);
        if (World.Loaded.Any(scene => Shops.Contains(scene.Name)) || (PurchaseCompleteShowOnce && PurchaseCompleteShown)) return;
        PurchaseCompleteShown = true;
        PushStateDialog(s, "GEM_SHOP_DIALOG_BODY_GEM_SHOP_PURCHASE_COMP", null);
    }

    /// <param name="s">The shop's stack.</param>
    /// <param name="purchase">The payment. It's passed on, because another one may arrive while this one is being reported.</param>
    /// <param name="isNew">The player is waiting for it. An old one that the server never accepts must not lead back to the title at every login.</param>
    private static IEnumerator StateFinishBuyGem_(StateStack s, StorePurchase purchase, bool isNew)
    {
        BuyGemComplete(s, purchase, foreground: isNew);
        yield return null;
        if (s.Error == 0)
        {
            if (!SharedStateDelegates.CheckIAPCrashStep(s, 3))
            {
                ConfirmPendingPurchase(purchase);
                SharedStateDelegates.CheckIAPCrashStep(s, 4);
            }

            yield return null;
            PushStatePurchaseComplete(s);
            yield return null;
        }

        SetProcessingUI(false);
        PurchaseState = PurchaseStateE.Idle;
    }

    private static IEnumerator CoUpdateGemList(StateStack s)
    {
        if (GameData.IsLoggedIn) SharedStateDelegates.PushStateRequestGetBuyGemListApi(s);
        yield return null;
        if (GameData.GetApiResponse<GetBuyGemListResponse>(GameData.ApiKeyOfGetBuyGemList) is not { ResultCode: 0 } shop) yield break;
        shop.GemShopList = [.. shop.GemShopList.OrderBy(product => product.GemShopId)];
        UpdateGemList(shop.GemShopList);
    }

    private static IEnumerator CoTell(string stringId, object?[]? argv)
    {
        var notice = SystemUI.Dialog(stringId, argv, null);
        do yield return null;
        while (notice is { Closed: false });
    }
}
