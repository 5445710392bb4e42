using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class ProfileDeeds
{
    [Deed] private static void ChangeName(StateStack s) => SharedStateDelegates.PushStateRequestChangeNameApi(s, Wishes.Text("Juniper", "Moss", "An idiot"));
    [Deed] private static void ChangeComment(StateStack s) => SharedStateDelegates.PushStateRequestChangeCommentApi(s, Wishes.Text("Hello!", "One more?", ""));
    [Deed]
    private static void ChangeTitle(StateStack s) =>
        SharedStateDelegates.PushStateRequestChangeConfigApi(s, [1], [Wishes.Of(Me.UserTitleList?.Select(title => title.TitleId))]);
    [Deed]
    private static void ChangeEmblem(StateStack s) =>
        SharedStateDelegates.PushStateRequestChangeConfigApi(s, [2], [Wishes.Of(Me.UserEmblemList?.Select(emblem => emblem.EmblemId))]);
    [Deed]
    private static void ChangeHomeSkin(StateStack s) =>
        SharedStateDelegates.PushStateRequestChangeHomeSkinApi(s, Wishes.Of(Me.UserHomeSkinList?.Select(skin => skin.HomeSkinId)));
    [Deed] private static void CheckNgWord(StateStack s) => SharedStateDelegates.PushStateRequestCheckNgWordApi(s, Wishes.Text("Fern", "You idiot"));
    [Deed(trades: true)] private static void ReceiveEmblem(StateStack s) => SharedStateDelegates.PushStateRequestReceiveEmblemApi(s);
    [Deed] private static void GetOldSeasonList(StateStack s) => SharedStateDelegates.PushStateRequestGetOldSeasonListApi(s);
}
