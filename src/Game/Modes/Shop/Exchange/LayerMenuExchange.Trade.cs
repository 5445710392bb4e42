using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Coins for things.</summary>
public sealed partial class LayerMenuExchange
{
    private void Select(StateStack s, ExchangeRecord record)
    {
        if (record.CurrentStatus == ExchangeRecord.Status.Exchangable) s.Push(StateExchange_, level => level.Extra = record);
        else if (record.CurrentStatus == ExchangeRecord.Status.RequiredItemShortage) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "EXCHANGE_SHORTAGE", [GameData.GetItemName((Server.Common.gv.ItemType)record.ServerData.RequiredItemType, record.ServerData.RequiredItemId)]);
    }

    private StateStackResult StateExchange_(StateStack s)
    {
        var record = (ExchangeRecord)s.Extra!;
        switch (s.Phase++)
        {
            case 0:
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, MenusBundle, "Menus_PrizeMultipleExchange", true, true, Model.ResultDialog, Model.UICamera, record,
                    GameData.GetLocalizedText("EXCHANGE_DIALOG_TITLE"), record.ExchangeItemName);
                break;
            case 1 when Model!.ResultDialogButtonId == DialogButtonId.Button2: SharedStateDelegates.PushStateRequestExchangeItemApi(s, record.PrizeExchangeId, Model.ResultDialogSelectId); break;
            case 1: s.Pull(); break;
            case 2 when s.Reply != 0: MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply); break;
            case 2:
                // Also after a refusal: then the shelf isn't what it was.
                s.Push(StateGetExchangeList_);
                if (s.Error == 0 && GameData.Answer<ExchangeItemResponse>()?.ItemTradeList is { Length: > 0 } trades) ShowWhatCame(s, trades);
                break;
            default:
                Model!.ResultDialog.ResetResult();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private void ShowWhatCame(StateStack s, IEnumerable<ItemTradeRow> trades) => MenuStateDelegates.PushStateShowItemDialog(s, this, Model!,
        [.. trades.Where(trade => trade.Count > 0).Select(trade => new ItemDialogRecord(trade.Type, trade.ObjectId, (int)trade.Count))],
        GameData.GetLocalizedText("EXCHANGE_DIALOG_DONE"), GameData.GetLocalizedText("EXCHANGE_DIALOG_BODY2"), DialogButtonId.Button1, DialogButtonId.None, isBlackFrame: false, GameData.GetLocalizedText("DIALOG_BUTTON_OK"));
}
