using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Fetching and saving rooms.</summary>
public sealed partial class PlacementContainer
{
    private const long AnyRoom = -1;
    /// <summary>The room as the server has it, and as it should be.</summary>
    private ContentsForAPI? _kept, _wanted;

    private bool IsSaved => _wanted == null || _wanted.Equals(_kept);

    /// <summary>Fetches the player's own room with all saved layouts. If that fails, the game goes back to its title.</summary>
    public void Receive(StateStack s) => s.Push(CoReceive(s));

    /// <summary>Fetches another player's room, unless it has already been requested; -1: a random one.</summary>
    public void ReceiveOtherContents(StateStack s, long friendId) => s.Push(CoReceiveOther(s, friendId));

    /// <summary>
    /// Saves the live room silently, while the player goes on. A layout equal to the last one kept isn't sent again, so nobody waits on the way out.
    /// </summary>
    public void Save(IEnumerable<FieldObject> things)
    {
        if (!HasOwn) return;
        Contents = [.. things.SelectMany(t => t.MakeData())];
        _wanted = MakeForAPIFromContents(Contents);
        if (IsSaved || !ApiReceiver.IsDone(GameData.ApiKeyOfUpdateMyRoom)) return;
        var request = new StateStack();
        request.Push(CoSave(request));
        ApiReceiver.AddRequest(GameData.ApiKeyOfUpdateMyRoom, request);
    }

    /// <summary>Waits for the last save when the player leaves, who gets a message if it fails.</summary>
    public void PushStatePlacementUpdateApi(StateStack s, IEnumerable<FieldObject> things)
    {
        Save(things);
        if (!IsSaved) s.Push(CoFlush(s));
    }

    /// <summary>Saves the room as it is now into a slot.</summary>
    public void PushStateSaveSet(StateStack s, IEnumerable<FieldObject> things, int index, string name)
    {
        var layout = MakeForAPIFromContents(things.SelectMany(t => t.MakeData()));
        (layout.MySetId, layout.Index, layout.SetName) = (SetAt(index)?.MySetId ?? 0, index, name);
        PushStateUpdateApi(s, layout);
    }

    /// <summary>An empty slot has no name.</summary>
    public void PushStateRenameSet(StateStack s, int index, string name) => PushChange(s, SetAt(index), layout => layout.SetName = name);
    public void PushStateDeleteSet(StateStack s, int index) => PushChange(s, SetAt(index), layout => layout.DeleteMySet = true);

    private void PushChange(StateStack s, MySetContent? set, Action<ContentsForAPI> change)
    {
        if (set == null) return;
        var layout = MakeForAPIFromContents(set.Contents);
        (layout.MySetId, layout.Index, layout.SetName) = (set.MySetId, set.Index, set.Name);
        change(layout);
        PushStateUpdateApi(s, layout);
    }

    private IEnumerator CoReceive(StateStack s)
    {
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetMyRoom);
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetMyRoomApi);
        if (GameData.Answer<GetMyRoomResponse>() is { } answer) Take(answer);
        else MenuStateDelegates.PushStateTransition(s, "Title");
    }

    private IEnumerator CoReceiveOther(StateStack s, long friendId)
    {
        OtherContents = null;
        var key = friendId == AnyRoom ? GameData.ApiKeyOfVisitMyRoomRandom : GameData.ApiKeyOfVisitMyRoom;
        if (friendId == AnyRoom || GameData.Answer<VisitMyRoomResponse>() == null)
        {
            GameData.RemoveApiResponse(key);
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestVisitMyRoomApi(level, friendId));
        }

        var any = friendId == AnyRoom;
        RoomRow? room = any ? GameData.Answer<VisitMyRoomRandomResponse>()?.UserMyRoom : GameData.Answer<VisitMyRoomResponse>()?.UserMyRoom;
        PlayerRow? owner = any ? GameData.Answer<VisitMyRoomRandomResponse>()?.FriendData : GameData.Answer<VisitMyRoomResponse>()?.FriendData;
        GameData.RemoveApiResponse(key);
        if (owner == null) yield break;

        var who = UserInfoContainer.Content.Of(owner);
        OtherContents = new(who, MakeContentsFromForAPI(room));
        // Whether the owner is a friend already: without an answer they count as a stranger.
        SharedStateDelegates.PushStateRequestGetFriendRequestSentListApi(s);
        yield return null;
        SharedStateDelegates.PushStateRequestGetFriendListApi(s);
        yield return null;
        var isFriend = GameData.Answer<GetFriendListResponse>()?.FriendList?.Any(f => f.FriendId == who.FriendId) == true;
        var isAsked = GameData.Answer<GetFriendRequestSentListResponse>()?.FriendId?.Contains(who.FriendId) == true;
        who.FriendState = isFriend ? UserInfoContainer.FriendState.Friend
            : isAsked ? UserInfoContainer.FriendState.Requested
            : UserInfoContainer.FriendState.None;
    }

    /// <summary>Saves until nothing is left to save, including changes made meanwhile. After a failure the next edit, or the way out, tries again.</summary>
    private IEnumerator CoSave(StateStack s)
    {
        while (!IsSaved)
        {
            var layout = _wanted!;
            SharedStateDelegates.PushStateRequestUpdateMyRoomApi(s, layout, foreground: false);
            yield return null;
            if (s.Error != 0) yield break;
            _kept = layout;
        }
    }

    private IEnumerator CoFlush(StateStack s)
    {
        while (!ApiReceiver.IsDone(GameData.ApiKeyOfUpdateMyRoom)) yield return null;
        if (IsSaved) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestUpdateMyRoomApi(level, _wanted!));
        if (s.Error == 0) _kept = _wanted;
    }

    private void PushStateUpdateApi(StateStack s, ContentsForAPI layout) => s.Push(CoSendSet(s, layout));

    private IEnumerator CoSendSet(StateStack s, ContentsForAPI layout)
    {
        GameData.RemoveApiResponse(GameData.ApiKeyOfUpdateMySet);
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestUpdateMySetApi(level, layout));
        if (GameData.Answer<UpdateMySetResponse>() is not { } answer) yield break;
        MySetContents.RemoveAll(set => set.Index == layout.Index);
        if (!answer.IsDelete && answer.UserMySet is { } kept)
            MySetContents.Add(new() { MySetId = kept.MySetId, Index = layout.Index, Name = layout.SetName, Contents = MakeContentsFromForAPI(kept) });
    }
}
