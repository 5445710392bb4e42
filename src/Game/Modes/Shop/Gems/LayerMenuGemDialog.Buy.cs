using System.Security.Cryptography;
using Nexa;
using Product = Nexa.GetBuyGemListResponse.GemShopListParam;

namespace Client.Scenes.Menus;

/// <summary>Shows what is in it, asks, and buys. Play money needs no store: the server completes the purchase at once.</summary>
public sealed partial class LayerMenuGemDialog
{
    private StateStackResult StateBuyGem_(StateStack s)
    {
        var product = (Product)s.Extra!;
        switch (s.Phase++)
        {
            case 0:
                var contents = GameData.PurchaseGroupTable?.Records.Where(thing => thing.PurchaseGroupId == product.PurchaseGroupId).OrderBy(thing => thing.Type) ?? Enumerable.Empty<Client.DataModel.Tables.PurchaseGroupRecord>();
                ShowItems(s, [.. contents.Select(thing => new ItemDialogRecord(thing.Type, thing.ItemId, thing.Count))], GameData.GetLocalizedText(product.Name), GameData.GetLocalizedText(product.Description), "GEM_SHOP_LATER", "GEM_SHOP_PURCHASE");
                break;
            case 1 when Result!.ResultDialogButtonId == DialogButtonId.Button2: SharedStateDelegates.PushStateRequestCheckPurchaseApi(s, product.GemShopId); break;
            case 2 when s.Reply == 0 && s.Error == 0: SharedStateDelegates.PushStateRequestBuyGemCompleteApi(s, "", RandomNumberGenerator.GetHexString(32), product.ProductId); break;
            case 2 or 3 when s.Reply != 0: MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply); break;
            case 3:
                s.Push(StateGetItemList_);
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

    private void ShowItems(StateStack s, List<ItemDialogRecord> items, string title, string body, params string[] buttons) => MenuStateDelegates.PushStateShowItemDialog(
        s, this, Handle!.LayerMap!, Result!, UICamera, items, Handle.ItemKit, Handle.Header, title, body, DialogButtonId.Button1, DialogButtonId.None, isBlackFrame: false, [.. buttons.Select(id => GameData.GetLocalizedText(id))]);
}
