namespace Sixfold.Game.Debug;

internal static class ShopDeeds
{
    [Deed(trades: true)] private static void DrawPack(StateStack s) => SharedStateDelegates.PushStateRequestDrawGachaApi(s, 101, Wishes.Number(3), Wishes.Of([1001, 1002]));
    [Deed(trades: true)] private static void UseTicket(StateStack s) => SharedStateDelegates.PushStateRequestDrawGachaApi(s, 102, Wishes.Number(2), 1004);
    [Deed] private static void GetGachaList(StateStack s) => SharedStateDelegates.PushStateRequestGetGachaListApi(s);
    [Deed] private static void GetGachaProbability(StateStack s) => SharedStateDelegates.PushStateRequestGetGachaProbabilityApi(s, Wishes.Of([101, 102]));
}
