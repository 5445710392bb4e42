using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Friends in their street, and the players at the door who want to become friends.</summary>
public sealed partial class LayerHomeFriend
{
    public enum SearchOrderType { Ascending, Descending, MAX }

    [Scene] private Label? _friendCountText, _awaitingCountText;
    [Scene] private Button? _friendRemoveButton;
    /// <summary>What is shown in management mode, and what is hidden.</summary>
    [Scene] private SceneObject[] _managing = [], _looking = [];
    /// <summary>Guests stand in the open door; without any it is shut.</summary>
    [Scene] private EmblemFigure[] _guests = [];
    [Scene] private SceneObject[] _somebodyWaits = [], _nobodyWaits = [];
    /// <summary>The arrows that show whether the list is sorted up or down.</summary>
    [Scene] private Transform[] _orderMarks = [];

    public SearchOrderType SearchOrder { get; private set; }
    public FriendSortType SortTypeOfFriendList { get; private set; }
    public FriendSortType SortTypeOfAwaitingList { get; private set; }
    /// <summary>Friends are being ticked for removal.</summary>
    public bool IsReleaseFriend { get; private set; }

    /// <summary>The data of all ticked rows, the last one first.</summary>
    public static List<T> GetCheckedRecords<T>(CircularViewerMenu view) where T : class =>
        [.. view.Records.OfType<FriendRecord<T>>().Where(record => record.RemoveChecked && record.Data != null).Select(record => record.Data!).Reverse()];

    public void SetupDisplayFriendList()
    {
        if (GameData.GetApiResponse(GameData.ApiKeyOfGetFriendList) is not GetFriendListResponse { ResultCode: ErrorCode.None } response) return;
        Fill(TabId.Friend, response.FriendList, SortTypeOfFriendList, (friend, i) =>
            new FriendRecord<GetFriendListResponse.FriendListParam>(i, friend, FriendEntityType.Registered, SortTypeOfFriendList, Model!.SpritePool)
            {
                ButtonVisitClickedDelegate = OnButtonVisitClicked,
            });
        _friendCountText?.Text = GameData.GetLocalizedTextWithFormat("HOME_FRIEND_COUNT", response.FriendList.Length, GameData.GetFriendMaxCount());
    }

    public void SetupDisplayAwaitingList()
    {
        if (GameData.GetApiResultCode(GameData.ApiKeyOfGetFriendRequestList) != 0) return;
        var waiting = gv.Instance?.FriendRequestList ?? [];
        Fill(TabId.Awaiting, waiting, SortTypeOfAwaitingList, (friend, i) =>
            new FriendRecord<gv.FriendData>(i, friend, FriendEntityType.Awaiting, SortTypeOfAwaitingList, Model!.SpritePool)
            {
                ButtonApproveClickedDelegate = OnButtonApproveClicked,
                ButtonDeclineClickedDelegate = OnButtonDeclineClicked,
            });
        var form = waiting.Count switch { 0 => "_NONE", 1 => "_ONE", _ => "" };
        _awaitingCountText?.Text = GameData.GetLocalizedTextWithFormat("HOME_FRIEND_WAITING" + form, waiting.Count);
        foreach (var some in _somebodyWaits) GameHelper.SetActive(some, waiting.Count > 0);
        foreach (var none in _nobodyWaits) GameHelper.SetActive(none, waiting.Count == 0);
        for (var i = 0; i < _guests.Length; i++) _guests[i].Show(waiting.ElementAtOrDefault(i % GuestsAtDoor)?.Emblem ?? 0);
    }

    private const int GuestsAtDoor = 2;

    private IEnumerator SqStateGetAPIAndDisprayFriendList(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetFriendListApi);
        Renew(FriendView, SetupDisplayFriendList);
    }

    private IEnumerator SqStateGetAPIAndAwaitingList(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetFriendRequestListApi);
        Renew(AwaitingView, SetupDisplayAwaitingList);
        var waiting = gv.Instance?.FriendRequestCount ?? 0;
        if (waiting == 0 || CurrentTabId != TabId.Awaiting) AwaitingBadge?.SetNumber(waiting);
    }

    private static void Renew(CircularViewerMenu view, Action fill) => view.KeepPlace(() =>
    {
        view.ClearRecords();
        fill();
    });

    /// <summary>A list that is already filled is only sorted again.</summary>
    private void Fill<T>(TabId tab, IReadOnlyList<T> people, FriendSortType sort, Func<T, int, FriendRecord> record)
    {
        var (view, empty) = (Contents[(int)tab].ScrollView!, Contents[(int)tab].EmptyLabel);
        FriendRecord[] records = view.Records.Count > 0 ? [.. view.Records.Cast<FriendRecord>()] : [.. people.Select(record)];
        records = [.. Sorted(records, sort, SearchOrder == SearchOrderType.Ascending)];
        for (var i = 0; i < records.Length; i++)
        {
            records[i].SetSortType(sort);
            records[i].SetDataIndex(i);
        }

        view.SetRecords(records);
        GameHelper.SetActive(empty, records.Length == 0);
    }

    /// <summary>Logins are sorted by the time that has passed since, so the latest one comes first.</summary>
    public static IEnumerable<FriendRecord> Sorted(IEnumerable<FriendRecord> records, FriendSortType sort, bool ascending)
    {
        DateTime Key(FriendRecord record) => sort == FriendSortType.LastLogin ? record.Who.LastLoginDate : record.Who.FriendRegDate;
        return ascending == (sort == FriendSortType.LastLogin) ? records.OrderByDescending(Key) : records.OrderBy(Key);
    }

    [SceneCall]
    private void OnSortOrderChanged()
    {
        if (!Interactable) return;
        SoundManager.PlayCommon("select");
        SearchOrder = SearchOrder == SearchOrderType.Ascending ? SearchOrderType.Descending : SearchOrderType.Ascending;
        foreach (var mark in _orderMarks) mark.LocalScale = new(1, SearchOrder == SearchOrderType.Ascending ? 1 : -1, 1);
        SetupDisplayFriendList();
        SetupDisplayAwaitingList();
    }

    [SceneCall]
    private void OnFriendListSortTypeChanged(int index)
    {
        SoundManager.PlayCommon("select");
        SortTypeOfFriendList = index == 0 ? FriendSortType.LastLogin : FriendSortType.Approved;
        SetupDisplayFriendList();
    }

    [SceneCall]
    private void OnAwaitingListSortTypeChanged(int index)
    {
        SoundManager.PlayCommon("select");
        SortTypeOfAwaitingList = index == 0 ? FriendSortType.LastLogin : FriendSortType.Reqested;
        SetupDisplayAwaitingList();
    }

    private void ToggleFriendManagement_()
    {
        IsReleaseFriend = !IsReleaseFriend;
        foreach (var shown in _managing) GameHelper.SetActive(shown, IsReleaseFriend);
        foreach (var hidden in _looking) GameHelper.SetActive(hidden, !IsReleaseFriend);
        foreach (var record in FriendView.Records.Cast<FriendRecord>())
            record.SetItemType(IsReleaseFriend ? FriendEntityType.Removal : FriendEntityType.Registered);
    }
}
