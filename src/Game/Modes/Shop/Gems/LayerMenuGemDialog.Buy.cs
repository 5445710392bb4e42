using Client.Scripts.IAP;
using Nexa;
using Product = Nexa.GetBuyGemListResponse.GemShopListParam;

namespace Client.Scenes.Menus;

/// <summary>Shows what is in a product, asks, and buys.</summary>
public sealed partial class LayerMenuGemDialog
{
    private IEnumerator StateShowDetail_(StateStack s, Product product)
    {
        Handle!.SetParam(product);
        var answer = MenuStateDelegates.PushStateShowGemItemDialog(s, this, Handle);
        yield return null;
        if (answer.Button == DialogButtonId.Button2) yield return StateBuyGem_(s, product);
    }

    private IEnumerator StateBuyGem_(StateStack s, Product product)
    {
        // The answer to an earlier purchase mustn't be taken for this one's.
        GameData.RemoveApiResponse(GameData.ApiKeyOfBuyGemComplete);
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestCheckPurchaseApi(level, product.GemShopId));
        if (s.Error == 0 && GameData.Answer<CheckPurchaseResponse>()?.PurchaseCheckStatus != 0) Purchaser.PushStateDialog(s, "GEM_SHOP_PURCHASE_LIMIT", null);
        else if (s.Error == 0) yield return CoPay_(s, product);
        yield return null;
    }

    private IEnumerator CoPay_(StateStack s, Product product)
    {
        Pay(product);
        // The purchaser gives the gems, also when nobody waits here any more.
        while (Purchaser.PurchaseState is Purchaser.PurchaseStateE.Pending or Purchaser.PurchaseStateE.Succeeded) yield return null;
        if (Purchaser.PurchaseState == Purchaser.PurchaseStateE.Failed)
        {
            Purchaser.PurchaseState = Purchaser.PurchaseStateE.Idle;
            Purchaser.SetProcessingUI(false);
            Purchaser.PushStateDialogPurchaseFailure(s);
        }
        else if (GameData.Answer<BuyGemCompleteResponse>()?.ItemTradeList is { Length: > 0 } trades)
        {
            LayerMenuItemDialog.Open(
                s, this, [.. trades.Select(trade => new ItemDialogRecord(trade.Type, trade.ObjectId, (int)trade.Count))],
                DialogTexts.ToRead("GEM_SHOP_THANKS", "GEM_SHOP_THANKS_BODY"));
        }
    }

    private static void Pay(Product product)
    {
        (Purchaser.PurchaseState, Purchaser.FailureReason) = (Purchaser.PurchaseStateE.Pending, StoreFailure.Unknown);
        Purchaser.SetProcessingUI(true);
        var failure = "";
        if (Purchaser.BuyProductID(product.ProductId, ref failure)) return;
        Log.Warn(failure);
        Purchaser.PurchaseState = Purchaser.PurchaseStateE.Failed;
    }
}
