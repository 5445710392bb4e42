using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>How coins are exchanged for items.</summary>
public sealed partial class LayerMenuExchange
{
    private void Select(StateStack s, ExchangeRecord record)
    {
        if (record.CurrentStatus == ExchangeRecord.Status.Exchangable) s.Push(StateExchange_(s, record));
        else if (record.CurrentStatus == ExchangeRecord.Status.RequiredItemShortage) s.Push(CoShortage_(s, record));
    }

    /// <summary>Shows what is missing. Gems can be bought at once: a player who returns with enough of them continues with the exchange.</summary>
    private IEnumerator CoShortage_(StateStack s, ExchangeRecord record)
    {
        var (type, id) = ((gv.ItemType)record.ServerData.RequiredItemType, record.ServerData.RequiredItemId);
        if (type is gv.ItemType.GemFree or gv.ItemType.GemPaid)
        {
            MenuStateDelegates.PushStateMissingGemSequence(s, this);
            yield return null;
            if (record.CurrentStatus == ExchangeRecord.Status.Exchangable) yield return StateExchange_(s, record);
            yield break;
        }

        var isKnown = Way() != null;
        var answer = MenuStateDelegates.PushStateShowDialog(
            s, this, isKnown ? "EXCHANGE_SHORTAGE_WAY" : "EXCHANGE_SHORTAGE",
            [new ModelItem((int)type, id, record.ServerData.RequiredCount).NameAndCount, GameData.GetItemPossessionCount(id, (int)type)]);
        yield return null;
        if (isKnown && answer.Button == DialogButtonId.Button2) yield return StateHowToGetItem_(s);
    }

    private IEnumerator StateExchange_(StateStack s, ExchangeRecord record)
    {
        var answer = LayerMenuPrizeMultipleExchange.Open(s, this, record);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestExchangeItemApi(level, record.PrizeExchangeId, answer.Choice));
        var isRefused = s.Error != 0;
        // The shelf is also read after a refusal, because then it has changed.
        s.Push(StateGetExchangeList_(s));
        if (!isRefused && GameData.Answer<ExchangeItemResponse>()?.ItemTradeList is { Length: > 0 } trades) ShowWhatCame(s, trades);
        yield return null;
    }

    private void ShowWhatCame(StateStack s, IEnumerable<ItemTradeRow> trades) => LayerMenuItemDialog.Open(
        s, this, [.. trades.Where(trade => trade.Count > 0).Select(trade => new ItemDialogRecord(trade.Type, trade.ObjectId, (int)trade.Count))],
        DialogTexts.ToRead("EXCHANGE_DIALOG_DONE", "EXCHANGE_DIALOG_BODY2"));
}
