namespace Client.Scenes.Menus;

/// <summary>The way from gems to coins, with the gem shop beside it.</summary>
public partial class ModelMyRoom
{
    /// <summary>Opens the coin shop, set to the number of coins that the article still needs.</summary>
    public static void PushStateCoinShopSequence(StateStack s, IOpener from, ShopContainer.Content product) => s.Push(CoCoinShop(
        s, from, (CoinType)product.ConsumptionItemType,
        product.BuyableCount > 0 ? 0 : Math.Max(0, product.ConsumptionCount - product.ConsumptionPossesionCount)));

    public static void PushStateCoinShopSequence(StateStack s, IOpener from, CoinType coinType) => s.Push(CoCoinShop(s, from, coinType, 0));

    private static IEnumerator CoCoinShop(StateStack s, IOpener from, CoinType coin, long wanted)
    {
        CoinShopHandle handle;
        Answer answer;
        do
        {
            handle = new(coin, wanted);
            // A coin that nobody sells has no counter.
            if (handle.Record == null) yield break;
            answer = LayerMyRoomCoinShop.Open(s, from, handle);
            yield return null;
            if (answer.Button != DialogButtonId.Button4) break;
            MenuStateDelegates.PushStateShowGemDialog(s, from);
            yield return null;
        }
        while (true);

        if (answer.Button != DialogButtonId.Button1 || handle.ModelItemCoin is not { Count: > 0 } coins) yield break;
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestExchangeMyRoomCoin(level, handle.Record.Type, coins.ObjectId, coins.Count));
        if (s.Error != 0) yield break;
        MenuStateDelegates.PushStateShowItemDialog(s, from, [new(coins)], "MYROOM_COINSHOP_COMP", false);
        yield return null;
    }
}
