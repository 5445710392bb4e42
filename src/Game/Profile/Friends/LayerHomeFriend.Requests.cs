using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Asking, answering, parting, visiting. Each change is confirmed first; then the lists are read anew.</summary>
public sealed partial class LayerHomeFriend
{
    public enum DialogType { Request, Approve, Decline, Remove }

    private const int Declines = 0, Approves = 1;

    /// <summary>Asked once: the answer isn't kept for the next question.</summary>
    private bool TakeConfirmed()
    {
        var confirmed = Model!.ResultDialogButtonId == DialogButtonId.Button2;
        Model.ResultDialog.ResetResult();
        return confirmed;
    }

    private StateStackResult SqStateRequest(StateStack s)
    {
        var record = SearchView.GetRecordAt(s.Index) as FriendRecord<SearchUserResponse.FriendListParam>;
        return Flow(s, record, [record?.Data!], "HOME_FRIEND_REQUEST_DIALOG_BODY", FriendSortType.LastLogin, DialogType.Request,
            () => SharedStateDelegates.PushStateRequestRequestFriend(s, record!.Who.FriendId),
            error =>
            {
                PushStateFetchLists(s);
                if (error == 0)
                {
                    record!.SetRequested();
                    MenuStateDelegates.PushStateShowDialog(s, this, Model!, "FRIEND_REQUEST_SENT");
                }
                else if (error == (int)ErrorCode.Already_Friends) record!.SetAlreadyFriends();
                else s.Push(SqStateRestoreSerchTab);
            });
    }

    private StateStackResult SqStateFriendApprove(StateStack s) => Answer(s, "HOME_FRIEND_APPROVE_DIALOG_BODY", DialogType.Approve, Approves, "FRIEND_REQUEST_APPROVED");
    private StateStackResult SqStateFriendDecline(StateStack s) => Answer(s, "HOME_FRIEND_DECLINE_DIALOG_BODY", DialogType.Decline, Declines, "FRIEND_REQUEST_DECLINED");

    private StateStackResult Answer(StateStack s, string body, DialogType kind, int propriety, string done)
    {
        var record = AwaitingView.GetRecordAt(s.Index) as FriendRecord<gv.FriendData>;
        return Flow(s, record, [record?.Data!], body, SortTypeOfAwaitingList, kind,
            () => SharedStateDelegates.PushStateRequestApproveFriend(s, record!.Who.FriendId, propriety),
            error =>
            {
                PushStateFetchLists(s);
                if (error != 0) return;
                // His card is gone at once, not only when the lists have come.
                Renew(AwaitingView, SetupDisplayAwaitingList);
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, done);
            });
    }

    private StateStackResult SqStateRemoveFromFriend(StateStack s)
    {
        var leaving = GetCheckedRecords<GetFriendListResponse.FriendListParam>(FriendView);
        return Flow(s, leaving.FirstOrDefault(), leaving, "HOME_FRIEND_REMOVE_DIALOG_BODY", SortTypeOfFriendList, DialogType.Remove,
            () => SharedStateDelegates.PushStateRequestRemoveFriend(s, [.. leaving.Select(friend => friend.FriendId).Reverse().Distinct()]),
            error =>
            {
                ToggleFriendManagement_();
                s.Push(SqStateGetAPIAndDisprayFriendList);
                if (error == 0) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "FRIEND_REMOVED");
            });
    }

    /// <summary>Asks, sends, and tells what came of it. Whoever the row no longer holds isn't asked about.</summary>
    private StateStackResult Flow<T>(StateStack s, object? about, List<T> people, string body, FriendSortType sort, DialogType kind, Action send, Action<int> done) where T : class
    {
        switch (s.Phase++)
        {
            case 0 when about == null: s.Pull(); break;
            case 0:
                SoundManager.PlayCommon("select");
                PushDialogWithUserData(s, people, body, sort, kind);
                break;
            case 1 when TakeConfirmed(): send(); break;
            case 1: s.Pull(); break;
            case 2 when s.Reply != 0: MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply); break;
            case 2:
                var error = s.Error;
                s.Pull();
                done(error);
                break;
        }

        return StateStackResult.Yield;
    }

    private void PushStateFetchLists(StateStack s)
    {
        s.Push(SqStateGetAPIAndAwaitingList);
        s.Push(SqStateGetAPIAndDisprayFriendList);
    }

    private void PushDialogWithUserData<T>(StateStack s, List<T> people, string body, FriendSortType sort, DialogType kind) where T : class
    {
        string cancel = GameData.GetLocalizedText("DIALOG_BUTTON_CANCEL"), part = GameData.GetLocalizedText("HOME_FRIEND_REMOVE") + "@1!";
        MenuStateDelegates.PushStateAddSceneLayerSequence(
            s, this, Model!.LoadedLayerMap, HomeBundle, "Home_FriendRequestDialog", true, true,
            Model.ResultDialog, Model.UICamera, "確認", GameData.GetLocalizedText(body), people, true, DialogButtonId.Button1, kind == DialogType.Remove ? (string[])[cancel, part] : [cancel], Model.SpritePool, sort, kind);
    }

    /// <summary>The room's scene finds whom it shows in the server's answer.</summary>
    private StateStackResult SqStateVisitFriend_(StateStack s)
    {
        var friend = (FriendView.GetRecordAt(FriendIndex) as FriendRecord)?.Who;
        switch (s.Phase++)
        {
            case 0 when !TutorialConditions.IsSceneOpend(TutorialScene.MyRoom):
                s.Pull();
                PushStateLocked(s, TutorialScene.MyRoom);
                break;
            case 0 when friend == null || !MenuStateDelegates.IsBuilt(MenuScenes.MyRoom): s.Pull(); break;
            case 0: SharedStateDelegates.PushStateRequestVisitMyRoomApi(s, friend.FriendId); break;
            case 1 when s.Reply != 0: MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply); break;
            case 1 when s.Error == 0: MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.MyRoom, null); break;
            default:
                GameData.RemoveApiResponse(GameData.ApiKeyOfVisitMyRoom);
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }
}
