using Nexa;
using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class FriendDeeds
{
    [Deed] private static void GetFriendRequestSentList(StateStack s) => SharedStateDelegates.PushStateRequestGetFriendRequestSentListApi(s);
    [Deed]
    private static void SearchByName(StateStack s) =>
        SharedStateDelegates.PushStateRequestSearchUserApi(s, 4, [Wishes.Text("Paper", "o", "%")], Wishes.Number(4));
    [Deed] private static void SearchById(StateStack s) => SharedStateDelegates.PushStateRequestSearchUserApi(s, 0, [$"{Wishes.Of(Found)}"], 1);

    [Deed]
    private static void RequestFriend(StateStack s) => SharedStateDelegates.PushStateRequestRequestFriend(s, Wishes.Of(Found));

    [Deed]
    private static void ApprovalFriend(StateStack s) =>
        Change(s, () => SharedStateDelegates.PushStateRequestApproveFriend(
            s, Wishes.Of(Me.FriendRequestList?.Select(friend => friend.FriendId)), Chance.Decide.Int(0, 2)));

    [Deed]
    private static void RemoveFriend(StateStack s) =>
        Change(s, () => SharedStateDelegates.PushStateRequestRemoveFriend(s, [Wishes.Of(Me.FriendList?.Select(friend => friend.FriendId))]));

    private static IEnumerable<long>? Found => GameData.Answer<SearchUserResponse>()?.FriendList?.Select(friend => friend.FriendId);

    /// <summary>The friend screen asks for both lists again. What is pushed last runs first.</summary>
    private static void Change(StateStack s, Action push)
    {
        SharedStateDelegates.PushStateRequestGetFriendRequestListApi(s);
        SharedStateDelegates.PushStateRequestGetFriendListApi(s);
        push();
    }
}
