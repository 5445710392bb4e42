using Client.Scripts.IAP;
using Nexa;
using Product = Nexa.GetBuyGemListResponse.GemShopListParam;

namespace Client.Scenes.Menus;

/// <summary>Shows what is in it, asks, and buys.</summary>
public sealed partial class LayerMenuGemDialog
{
    private StateStackResult StateShowDetail_(StateStack s)
    {
        var product = (Product)s.Extra!;
        switch (s.Phase++)
        {
            case 0:
                Handle!.SetParam(product);
                MenuStateDelegates.PushStateShowGemItemDialog(s, this, Handle.LayerMap!, Result!, UICamera, GameData.GetLocalizedText(product.Name), Handle, DialogFormat.DefaultL, DialogButtonId.Button1, DialogButtonId.Button1, "GEM_SHOP_LATER", "GEM_SHOP_PURCHASE");
                break;
            case 1 when Result!.ResultDialogButtonId == DialogButtonId.Button2: s.Push(StateBuyGem_, level => level.Extra = product); break;
            default:
                Result!.ResetResult();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private StateStackResult StateBuyGem_(StateStack s)
    {
        var product = (Product)s.Extra!;
        switch (s.Phase++)
        {
            case 0:
                // The answer to an earlier purchase isn't this one's.
                GameData.RemoveApiResponse(GameData.ApiKeyOfBuyGemComplete);
                SharedStateDelegates.PushStateRequestCheckPurchaseApi(s, product.GemShopId);
                break;
            case 1 when s.Reply == 0 && s.Error == 0 && GameData.Answer<CheckPurchaseResponse>()?.PurchaseCheckStatus != 0: Purchaser.PushStateDialog(s, "GEM_SHOP_PURCHASE_LIMIT", null); break;
            case 1 when s.Reply == 0 && s.Error == 0: Pay(product); break;
            case 1 when s.Reply != 0: MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply); break;
            case 2 when Purchaser.PurchaseState is Purchaser.PurchaseStateE.Pending or Purchaser.PurchaseStateE.Succeeded:
                // The purchaser gives the gems, also when nobody waits here any more.
                s.Phase = 2;
                break;
            case 2 when Purchaser.PurchaseState == Purchaser.PurchaseStateE.Failed:
                Purchaser.PurchaseState = Purchaser.PurchaseStateE.Idle;
                Purchaser.SetProcessingUI(false);
                Purchaser.PushStateDialogPurchaseFailure(s);
                break;
            case 2:
                if (GameData.Answer<BuyGemCompleteResponse>()?.ItemTradeList is { Length: > 0 } trades)
                    ShowItems(s, [.. trades.Select(trade => new ItemDialogRecord(trade.Type, trade.ObjectId, (int)trade.Count))], GameData.GetLocalizedText("GEM_SHOP_THANKS"), GameData.GetLocalizedText("GEM_SHOP_THANKS_BODY"), "DIALOG_BUTTON_OK");
                break;
            default:
                Result!.ResetResult();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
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

    private void ShowItems(StateStack s, List<ItemDialogRecord> items, string title, string body, params string[] buttons) => MenuStateDelegates.PushStateShowItemDialog(
        s, this, Handle!.LayerMap!, Result!, UICamera, items, Handle.ItemKit, Handle.Header, title, body, DialogButtonId.Button1, DialogButtonId.None, isBlackFrame: false, [.. buttons.Select(id => GameData.GetLocalizedText(id))]);
}
