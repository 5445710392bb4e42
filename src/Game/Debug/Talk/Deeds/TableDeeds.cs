using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

/// <summary>Friends who invite each other to their tables.</summary>
internal static class TableDeeds
{
    [Deed] private static void GetFightableFriendList(StateStack s) => SharedStateDelegates.PushStateRequestGetFightableFriendListApi(s, Room);
    [Deed] private static void GetInviteRoomFightList(StateStack s) => SharedStateDelegates.PushStateRequestGetInviteRoomFightListApi(s);
    [Deed(trades: true)]
    private static void SendInviteRoomFight(StateStack s) =>
        SharedStateDelegates.PushStateRequestSendInviteRoomFight(s, Wishes.Of(Me.FriendList?.Select(friend => friend.FriendId)), Room);
    [Deed(trades: true)]
    private static void DeleteInviteRoomFight(StateStack s) =>
        SharedStateDelegates.PushStateRequestDeleteInviteRoomFight(s, Wishes.Of(Me.InviteRoomFightList?.Select(invitation => invitation.FriendId)));

    private static string Room => $"00000000{Wishes.Number(10)}:0:1.0.0";
}
