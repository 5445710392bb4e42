using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Requests, answers, removals, visits. Each change is confirmed first; then the lists are read again.</summary>
public sealed partial class LayerHomeFriend
{
    public enum DialogType { Request, Approve, Decline, Remove }

    private const int Declines = 0, Approves = 1;
    private const DialogButtonId Agreed = DialogButtonId.Button2;

    private IEnumerator SqStateRequest(StateStack s)
    {
        if (SearchView.GetRecordAt(FriendIndex) is not FriendRecord<SearchUserResponse.FriendListParam> { Data: { } who } record) yield break;
        var answer = PushDialogWithUserData(s, [who], "HOME_FRIEND_REQUEST_DIALOG_BODY", FriendSortType.LastLogin, DialogType.Request);
        yield return null;
        if (answer.Button != Agreed) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestRequestFriend(level, who.FriendId));
        if (s.Error == 0)
        {
            var isFriend = GameData.Answer<RequestFriendResponse>()?.IsFriend == true;
            if (isFriend) record.SetAlreadyFriends();
            else record.SetRequested();
            MenuStateDelegates.PushStateShowDialog(s, this, isFriend ? "FRIEND_REQUEST_APPROVED" : "FRIEND_REQUEST_SENT");
            yield return null;
        }
        else if (s.Error == (int)ErrorCode.Already_Friends) record.SetAlreadyFriends();
        else yield return SqStateRestoreSerchTab(s);
        yield return CoFetchLists(s);
    }

    private IEnumerator SqStateFriendApprove(StateStack s) =>
        CoAnswer(s, "HOME_FRIEND_APPROVE_DIALOG_BODY", DialogType.Approve, Approves, "FRIEND_REQUEST_APPROVED");
    private IEnumerator SqStateFriendDecline(StateStack s) =>
        CoAnswer(s, "HOME_FRIEND_DECLINE_DIALOG_BODY", DialogType.Decline, Declines, "FRIEND_REQUEST_DECLINED");

    private IEnumerator CoAnswer(StateStack s, string body, DialogType kind, int propriety, string done)
    {
        if (AwaitingView.GetRecordAt(FriendIndex) is not FriendRecord<gv.FriendData> { Data: { } who }) yield break;
        var answer = PushDialogWithUserData(s, [who], body, SortTypeOfAwaitingList, kind);
        yield return null;
        if (answer.Button != Agreed) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestApproveFriend(level, who.FriendId, propriety));
        if (s.Error == 0)
        {
            // The card disappears at once, not only when the lists have arrived.
            Renew(AwaitingView, SetupDisplayAwaitingList);
            MenuStateDelegates.PushStateShowDialog(s, this, done);
            yield return null;
        }

        yield return CoFetchLists(s);
        if (CurrentTabId == TabId.Search) yield return SqStateRestoreSerchTab(s);
    }

    private IEnumerator SqStateRemoveFromFriend(StateStack s)
    {
        var leaving = GetCheckedRecords<GetFriendListResponse.FriendListParam>(FriendView);
        if (leaving.Count == 0) yield break;
        var answer = PushDialogWithUserData(s, leaving, "HOME_FRIEND_REMOVE_DIALOG_BODY", SortTypeOfFriendList, DialogType.Remove);
        yield return null;
        if (answer.Button != Agreed) yield break;
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestRemoveFriend(level, [.. leaving.Select(friend => friend.FriendId).Reverse().Distinct()]));
        ToggleFriendManagement_();
        if (s.Error == 0)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "FRIEND_REMOVED");
            yield return null;
        }

        yield return SqStateGetAPIAndDisprayFriendList(s);
    }

    private IEnumerator CoFetchLists(StateStack s)
    {
        yield return SqStateGetAPIAndDisprayFriendList(s);
        yield return SqStateGetAPIAndAwaitingList(s);
    }

    private Answer PushDialogWithUserData<T>(StateStack s, List<T> people, string body, FriendSortType sort, DialogType kind) where T : class
    {
        SoundManager.PlayCommon("select");
        // The confirming button says what it does, and is where the finger already is.
        var agree = kind switch
        {
            DialogType.Remove => "HOME_FRIEND_REMOVE",
            DialogType.Approve => "HOME_FRIEND_APPROVAL",
            DialogType.Decline => "HOME_FRIEND_DECLINE",
            _ => "HOME_FRIEND_REQUEST",
        };
        string[] buttons = [GameData.GetLocalizedText("DIALOG_BUTTON_CANCEL"), GameData.GetLocalizedText(agree) + (kind == DialogType.Remove ? "@1!" : "@1")];
        return LayerHomeFriendRequestDialog.Open(
            s, this,
            new()
            {
                Title = GameData.GetFixedText("確認"),
                Body = GameData.GetLocalizedText(body, people.Count),
                BackKey = DialogButtonId.Button1,
                Buttons = buttons,
            },
            people, sort);
    }

    /// <summary>The room's scene finds its owner in the server's answer.</summary>
    private IEnumerator CoVisit(StateStack s)
    {
        if (!TutorialConditions.IsSceneOpend(TutorialScene.MyRoom))
        {
            PushStateLocked(s, TutorialScene.MyRoom);
            yield break;
        }

        if (FriendView.GetRecordAt(FriendIndex) is not FriendRecord { Who: var friend } || !MenuStateDelegates.IsBuilt(MenuScenes.MyRoom)) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestVisitMyRoomApi(level, friend.FriendId));
        if (s.Error == 0)
        {
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.MyRoom);
            yield return null;
        }

        // A player who is still here isn't visiting anybody.
        GameData.RemoveApiResponse(GameData.ApiKeyOfVisitMyRoom);
    }
}
