namespace Client.Scenes.Menus;

/// <summary>From gems to coins, with the gem shop beside it.</summary>
public partial class ModelMyRoom
{
    /// <summary>As many coins as the article needs, if there are too few.</summary>
    public void PushStateCoinShopSequence(StateStack s, SceneLayerBase layer, ShopContainer.Content product) => s.Push(CoCoinShop(
        s, layer, (CoinType)product.ConsumptionItemType, product.BuyableCount > 0 ? 0 : Math.Max(0, product.ConsumptionCount - product.ConsumptionPossesionCount)));

    public void PushStateCoinShopSequence(StateStack s, SceneLayerBase layer, CoinType coinType) => s.Push(CoCoinShop(s, layer, coinType, 0));

    private IEnumerator CoCoinShop(StateStack s, SceneLayerBase layer, CoinType coin, long wanted)
    {
        CoinShopHandle handle;
        do
        {
            handle = new(coin, wanted);
            // A coin that nobody sells has no counter.
            if (handle.Record == null) yield break;
            Open(s, layer, "MyRoom_CoinShop", false, true, handle.ResultDialog, UICamera, handle);
            yield return null;
            if (handle.ResultDialog.ResultDialogButtonId != DialogButtonId.Button4) break;
            MenuStateDelegates.PushStateShowGemDialog(s, OpenerFor(layer), null);
            yield return null;
        }
        while (true);

        var count = handle.BuyCount * handle.ProductUnit;
        if (handle.ResultDialog.ResultDialogButtonId != DialogButtonId.Button1 || count <= 0) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestExchangeMyRoomCoin(level, handle.Record.Type, handle.CoinId, count));
        if (s.Error != 0) yield break;
        MenuStateDelegates.PushStateShowItemDialog(s, layer, this, [new(new ModelItem(handle.CoinId, count))], "MYROOM_COINSHOP_COMP", false);
        yield return null;
    }
}
