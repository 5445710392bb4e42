namespace Sixfold.Game.Debug;

internal static class ShopDeeds
{
    [Deed(trades: true)]
    private static void DrawPack(StateStack s) =>
        SharedStateDelegates.PushStateRequestDrawGachaApi(s, 101, Wishes.Number(3), Wishes.Of([1001, 1002]));
    [Deed(trades: true)] private static void UseTicket(StateStack s) => SharedStateDelegates.PushStateRequestDrawGachaApi(s, 102, Wishes.Number(2), 1004);
    [Deed] private static void GetGachaList(StateStack s) => SharedStateDelegates.PushStateRequestGetGachaListApi(s);
    [Deed] private static void GetGachaProbability(StateStack s) => SharedStateDelegates.PushStateRequestGetGachaProbabilityApi(s, Wishes.Of([101, 102]));
    [Deed] private static void GetExchangeList(StateStack s) => SharedStateDelegates.PushStateRequestGetExchangeListApi(s);

    [Deed(trades: true)]
    private static void ExchangeItem(StateStack s) =>
        SharedStateDelegates.PushStateRequestExchangeItemApi(
            s, Wishes.Of(GameData.PrizeExchangeTable!.Records.Select(offer => (long)offer.Id)), Wishes.Number(3));

    [Deed(trades: true)]
    private static void ExchangePackTicket(StateStack s) =>
        SharedStateDelegates.PushStateRequestExchangePackTicketApi(s, 1, Wishes.Number(2));
}
