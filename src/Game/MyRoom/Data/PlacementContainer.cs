using Nexa;

namespace Client.Scenes.Menus;

/// <summary>
/// Layouts: the one to build, the saved ones, and that of a visited player. One file per subject: Layouts (their form on the wire), Requests.
/// </summary>
public sealed partial class PlacementContainer
{
    /// <summary>A saved layout.</summary>
    public sealed class MySetContent
    {
        public long MySetId { get; init; }
        public int Index { get; init; }
        public string Name { get; set; } = "";
        public List<FieldObjectData> Contents { get; set; } = [];
    }

    /// <summary>A visited room, and its owner.</summary>
    public sealed record OtherContent(UserInfoContainer.Content UserInfo, List<FieldObjectData> Contents);

    public List<FieldObjectData> Contents { get; private set; } = [];
    public List<MySetContent> MySetContents { get; } = [];
    public OtherContent? OtherContents { get; private set; }
    /// <summary>The player's own room has come from the server: only then may it be saved.</summary>
    public bool HasOwn { get; private set; }

    public MySetContent? SetAt(int index) => MySetContents.Find(set => set.Index == index);

    /// <summary>False when there is no such layout.</summary>
    public bool UpdateContentsFromMySet(long mySetId)
    {
        if (MySetContents.Find(set => set.MySetId == mySetId) is not { } set) return false;
        Contents = [.. set.Contents.Select(c => new FieldObjectData(c))];
        return true;
    }

    public bool UpdateContentsFromOther()
    {
        if (OtherContents == null) return false;
        Contents = [.. OtherContents.Contents];
        return true;
    }

    public void ClearContents()
    {
        Contents = [];
        MySetContents.Clear();
        (OtherContents, HasOwn, _kept, _wanted) = (null, false, null, null);
    }

    private void Take(GetMyRoomResponse answer)
    {
        Contents = MakeContentsFromForAPI(answer.UserMyRoom);
        MySetContents.Clear();
        MySetContents.AddRange((answer.UserMySetList ?? []).Select(set => new MySetContent
        {
            MySetId = set.MySetId,
            Index = set.Index,
            Name = set.SetName,
            Contents = MakeContentsFromForAPI(set),
        }));
        (HasOwn, _kept, _wanted) = (true, MakeForAPIFromContents(Contents), null);
    }
}
