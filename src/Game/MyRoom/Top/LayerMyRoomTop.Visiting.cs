using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A visit to another player's room. Nothing can be taken there, and nothing is saved.</summary>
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

    private IEnumerator CoGoHome(StateStack s)
    {
        PushStateFadeOut(s, Fade, false);
        yield return null;
        Model!.ResetRoom(false);
        _talk!.Clear();
        _icons!.SetVisitMode(null);
        _view!.SetDir(ViewController.ViewDir.Front);
        yield return CoBuildOwn(s);
    }

    private IEnumerator CoLike(StateStack s)
    {
        GameData.RemoveApiResponse(GameData.ApiKeyOfPostMyRoomGood);
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestPostMyRoomGoodApi(level, _icons!.VisitUserContent?.FriendId ?? 0));
        // A refused like leaves the plate as it is.
        if (GameData.Answer<PostMyRoomGoodResponse>() is not { } answer) yield break;
        _icons!.UpdateOtherGoodCount(answer.GoodCount);
        foreach (var figure in Model!.ObjManager.CharaList) figure.Laugh();
    }

    private IEnumerator CoBefriend(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestRequestFriend(level, _icons!.VisitUserContent?.FriendId ?? 0));
        // The owner asked first.
        if (s.Error == (int)ErrorCode.Already_Friends || s.Error == 0 && GameData.Answer<RequestFriendResponse>()?.IsFriend == true) _icons!.UpdateFriended();
        else if (s.Error == 0) _icons!.UpdateFriendRequest();
    }
}
