using Nexa;

namespace Sixfold.Game.Debug;

internal static class LetterDeeds
{
    [Deed] private static void GetPresentList(StateStack s) => SharedStateDelegates.PushStateRequestGetPresentListApi(s);
    [Deed] private static void GetReceivedPresentList(StateStack s) => SharedStateDelegates.PushStateRequestGetReceivedPresentListApi(s);
    [Deed(trades: true)] private static void CallAutoExchange(StateStack s) => SharedStateDelegates.PushStateRequestCallAutoExchangeApi(s);

    /// <summary>Takes one letter, all of them, or one twice, from the last list.</summary>
    [Deed(trades: true)]
    private static void ReceivePresent(StateStack s)
    {
        long[] known = [.. GameData.Answer<GetPresentListResponse>()?.UserPresentList?.Select(present => present.PresentId) ?? []];
        SharedStateDelegates.PushStateRequestReceivePresentApi(s, Chance.Decide.Int(0, 3) == 0 ? known : [Wishes.Of(known), Wishes.Of(known)]);
    }
}
