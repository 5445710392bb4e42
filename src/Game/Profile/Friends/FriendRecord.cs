using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What a row offers.</summary>
public enum FriendEntityType { Search, Awaiting, Removal, Requested, Registered, AlreadyFriends, Approval, Decline, Simple }

/// <summary>What a list is sorted by, and the date that its rows show.</summary>
public enum FriendSortType { LastLogin, Approved, Reqested }

/// <param name="index">The row's place in its list.</param>
public delegate void OnFriendButtonClicked(long index);

/// <summary>Another player in a list, whichever answer of the server named him.</summary>
public abstract class FriendRecord : CircularRecordMenu
{
    public int DataIndex { get; private set; }
    public FriendEntityType ItemType { get; private protected set; }
    public FriendSortType SortType { get; private set; }
    /// <summary>Ticked, to be removed. It stays while the row is out of sight, until the list is no longer managed.</summary>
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

    /// <summary>The row in sight, if there is one.</summary>
    public void ShowAgain() => (Entity as UIFriendListItem)?.SetAppearance(this);
}

/// <typeparam name="T">What the server tells of somebody: friends, requests and search results have a type each.</typeparam>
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

    /// <summary>A nameless friend has his number.</summary>
    public override string ShownName => Who.Name == "" && Data is not gv.FriendData ? $"{Who.FriendId}" : Who.Name;

    public void Dispose() => (Data, SpritePool) = (null, null);
}
