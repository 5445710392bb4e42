using Client.DataModel;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>In somebody else's room. Nothing can be taken there, and nothing is saved.</summary>
public sealed partial class LayerMyRoomTop
{
    private IEnumerator CoVisit(StateStack s, UserInfoContainer.Content owner)
    {
        if (Containers.Placement.UpdateContentsFromOther())
        {
            _talk!.RemoveGroup();
            BuildShell();
            Model!.ResetRoom(!_icons!.IsVisitMode);
            _view!.SetDir(ViewController.ViewDir.Front);
            Model.BuildAndPlacementOtherRoomFieldObjects(_objectRoot!);
            SetPresentIcon(false);
            _icons.SetVisitMode(owner);
            SetSpeakers();
        }

        _icons!.OpenTopGroup();
        PushStateFadeIn(s, Fade);
        yield return null;
    }

    private StateStackResult StateReturnMyRoom_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            PushStateFadeOut(s, Fade, false);
            return StateStackResult.Yield;
        }

        Model!.ResetRoom(false);
        _talk!.Clear();
        _icons!.SetVisitMode(null);
        _view!.SetDir(ViewController.ViewDir.Front);
        s.Swap(CoBuildOwn(s));
        return StateStackResult.Yield;
    }

    private StateStackResult StateSendOnGood_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            GameData.RemoveApiResponse(GameData.ApiKeyOfPostMyRoomGood);
            SharedStateDelegates.PushStateRequestPostMyRoomGoodApi(s, _icons!.VisitUserContent?.FriendId ?? 0);
            return StateStackResult.Yield;
        }

        var reply = s.Reply;
        s.Pull();
        if (reply != 0) MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        // A refused like leaves the plate as it is.
        else if (GameData.Answer<PostMyRoomGoodResponse>() is { } answer)
        {
            _icons!.UpdateOtherGoodCount(answer.GoodCount);
            foreach (var figure in Model!.ObjManager.CharaList) figure.Laugh();
        }

        return StateStackResult.Yield;
    }

    private StateStackResult StateSendRequestFriend_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            SharedStateDelegates.PushStateRequestRequestFriend(s, _icons!.VisitUserContent?.FriendId ?? 0);
            return StateStackResult.Yield;
        }

        var (reply, error) = (s.Reply, (ErrorCode)s.Error);
        s.Pull();
        if (reply != 0) MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        else if (error == ErrorCode.None) _icons!.UpdateFriendRequest();
        // He asked first, and it was accepted meanwhile.
        else if (error == ErrorCode.Already_Friends) _icons!.UpdateFriended();
        return StateStackResult.Yield;
    }
}
