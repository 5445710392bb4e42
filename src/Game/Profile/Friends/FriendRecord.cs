using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What a row offers.</summary>
public enum FriendEntityType { Search, Awaiting, Removal, Requested, Registered, AlreadyFriends, Approval, Decline, Simple }

/// <summary>What a list is sorted by, and the date that its rows show.</summary>
public enum FriendSortType { LastLogin, Approved, Reqested }

/// <param name="index">The row's index in its list.</param>
public delegate void OnFriendButtonClicked(long index);

/// <summary>Another player in a list, whichever of the server's answers they come from.</summary>
public abstract class FriendRecord : CircularRecordMenu
{
    public int DataIndex { get; private set; }
    public FriendEntityType ItemType { get; private protected set; }
    public FriendSortType SortType { get; private set; }
    /// <summary>Ticked for removal. It stays ticked while the row is out of sight, until the management mode ends.</summary>
    public bool RemoveChecked { get; set; }
    public SpritePool? SpritePool { get; private protected set; }

    public OnFriendButtonClicked? ButtonRequestClickedDelegate { get; init; }
    public OnFriendButtonClicked? ButtonApproveClickedDelegate { get; init; }
    public OnFriendButtonClicked? ButtonDeclineClickedDelegate { get; init; }
    public OnFriendButtonClicked? ButtonVisitClickedDelegate { get; init; }

    public abstract gv.FriendData Who { get; }
    public abstract string ShownName { get; }

    private protected FriendRecord(int index, FriendEntityType itemType, FriendSortType sortType, SpritePool? spritePool) =>
        (DataIndex, ItemType, SortType, SpritePool) = (index, itemType, sortType, spritePool);

    public void SetDataIndex(int index) => DataIndex = index;
    public void SetSortType(FriendSortType sortType) => SortType = sortType;
    public void SetRequested() => SetItemType(FriendEntityType.Requested);
    public void SetAlreadyFriends() => SetItemType(FriendEntityType.AlreadyFriends);

    public void SetItemType(FriendEntityType itemType)
    {
        (ItemType, RemoveChecked) = (itemType, false);
        ShowAgain();
    }

    /// <summary>The visible row, if there is one.</summary>
    public void ShowAgain() => (Entity as UIFriendListItem)?.SetAppearance(this);
}

/// <typeparam name="T">The server's data about a player: friends, requests and search results each have their own type.</typeparam>
public sealed class FriendRecord<T>(int index, T data, FriendEntityType itemType, FriendSortType sortType, SpritePool? spritePool)
    : FriendRecord(index, itemType, sortType, spritePool), IDisposable where T : class
{
    public T? Data { get; private set; } = data;

    public override gv.FriendData Who { get; } = data switch
    {
        gv.FriendData friend => friend,
        FriendRow row => gv.Friend(row),
        _ => new(),
    };

    /// <summary>A player without a name is shown by number, except for friends.</summary>
    public override string ShownName => Who.Name == "" && Data is not gv.FriendData ? $"{Who.FriendId}" : Who.Name;

    public void Dispose() => (Data, SpritePool) = (null, null);
}
