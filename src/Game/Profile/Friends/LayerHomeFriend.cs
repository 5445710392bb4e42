using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum HomeFriendButtonId
{
    None,
    Close = 101,
    FriendToggle = 121, FriendRemove,
    TabFriend = 201, TabAwaiting, TabSearch,
    Request = 301, Approve, Decline, Visit,
    Search = 3001, ModeID, ModeName, TailShow, CopyID,
}

/// <summary>
/// Friends, players who want to be friends, and everybody else in town.
/// One file per subject: Lists, Search, Requests.
/// </summary>
public sealed partial class LayerHomeFriend : LayerMenuBase<ModelHome>
{
    public enum TabId { Friend, Awaiting, Search, MAX }

    /// <summary>One of the three tabs.</summary>
    public sealed class WindowContent
    {
        public SceneObject? Root;
        /// <summary>The light on its button.</summary>
        public SceneObject? Tab;
        public CircularViewerMenu? ScrollView;
        public Label? EmptyLabel;
    }

    private readonly Clicked<HomeFriendButtonId> _clicked = new();

    [Scene] public WindowContent[] Contents = [new(), new(), new()];
    [Scene] public Badge? AwaitingBadge;
    [Scene] public Label? FriendIdLabel;

    /// <summary>The newly opened list may have changed since it was read: other players keep asking and answering.</summary>
    private bool _isOld;
    private CircularViewerMenu? _chosenFrom;
    private long _chosen;

    public TabId CurrentTabId { get; private set; }
    /// <summary>The index of the player whose button was tapped last. The list may have been read again since then; -1: no longer in it.</summary>
    public int FriendIndex => _chosenFrom?.Records.FindIndex(record => record is FriendRecord friend && friend.Who.FriendId == _chosen) ?? -1;

    private CircularViewerMenu FriendView => Contents[(int)TabId.Friend].ScrollView!;
    private CircularViewerMenu AwaitingView => Contents[(int)TabId.Awaiting].ScrollView!;
    private CircularViewerMenu SearchView => Contents[(int)TabId.Search].ScrollView!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _inputField?.Limit = MenuDefines.WordSearchCharacterLimit;
        SearchView.OnTailShow.Add(() => _clicked.Take(HomeFriendButtonId.TailShow, Interactable));
    }

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeFriend>(s, from, "Home_Friend");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (Interactable, _isOld) = (false, false);
        _clicked.Clear();
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(CoFetchLists(Fsm));
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        ForceReleaseGesture();
        RequestShowTab(TabId.Friend);
        FriendView.ClearRecords();
        AwaitingView.ClearRecords();
        ClearSearch();
        AwaitingBadge?.SetNumber(0);
    }

    public override void OnTickFrame()
    {
        ReleaseGesture();
        if (!Interactable) _clicked.Clear();
        // Changing the tab doesn't wait for the server.
        if (_clicked.Id is >= HomeFriendButtonId.TabFriend and <= HomeFriendButtonId.TabSearch)
        {
            ChangeTab(_clicked.Id - HomeFriendButtonId.TabFriend + TabId.Friend);
            _clicked.Clear();
        }

        foreach (var content in Contents) content.ScrollView?.Tick();
        base.OnTickFrame();
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel) => CloseFor(s, parcel);

    [SceneCall] public void OnClickedButton(string id) => _clicked.Take(id, Interactable);

    private StateStackResult StateInit_(StateStack s)
    {
        SystemUI.SetConnectingEnabled(true);
        RequestShowTab(CurrentTabId);
        SetSearchMode(SearchMode);
        FriendIdLabel?.Text = $"{gv.Instance?.My?.FriendId:000,000,000}";
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (s.Began) SystemUI.SetConnectingEnabled(false);
        _friendRemoveButton?.Interactable = GetCheckedRecords<Nexa.GetFriendListResponse.FriendListParam>(FriendView).Count > 0;
        // A tap made while the lists were being read counts now.
        var clicked = _clicked.Id;
        _clicked.Clear();
        switch (clicked)
        {
            case HomeFriendButtonId.None when _isOld:
                _isOld = false;
                s.Push(CurrentTabId == TabId.Awaiting ? SqStateGetAPIAndAwaitingList(s) : SqStateGetAPIAndDisprayFriendList(s));
                break;
            case HomeFriendButtonId.None: PushStateClickedBars(s); break;
            case HomeFriendButtonId.Close when !IsReleaseFriend: Close(s); break;
            case HomeFriendButtonId.Close or HomeFriendButtonId.FriendToggle: // the way back first leaves the management mode
                SoundManager.PlayCommon("select");
                ToggleFriendManagement_();
                break;
            case HomeFriendButtonId.FriendRemove: s.Push(SqStateRemoveFromFriend(s)); break;
            case HomeFriendButtonId.Request: s.Push(SqStateRequest(s)); break;
            case HomeFriendButtonId.Approve: s.Push(SqStateFriendApprove(s)); break;
            case HomeFriendButtonId.Decline: s.Push(SqStateFriendDecline(s)); break;
            case HomeFriendButtonId.Visit:
                SoundManager.PlayCommon("select");
                s.Push(CoVisit(s));
                break;
            case HomeFriendButtonId.Search:
                SoundManager.PlayCommon("select");
                s.Push(SqStateSearch(s));
                break;
            case HomeFriendButtonId.ModeID: ChangeSearchMode(SearchType.Code); break;
            case HomeFriendButtonId.ModeName: ChangeSearchMode(SearchType.Name); break;
            case HomeFriendButtonId.TailShow when Page < MaxPage: s.Push(SqStateNextPageSearch(s, Page + 1)); break;
            case HomeFriendButtonId.CopyID:
                SoundManager.PlayCommon("decide_small");
                Device.Clipboard = $"{gv.Instance?.My?.FriendId}";
                MenuStateDelegates.PushStateShowDialog(s, this, "PROFILE_FRIEND_ID_COPIED");
                break;
        }

        return StateStackResult.Yield;
    }

    private void Close(StateStack s)
    {
        SoundManager.PlayCommon("cancel");
        _inputField?.Text = "";
        PushStateClose(s);
    }

    private void ChangeTab(TabId tab)
    {
        if (tab == CurrentTabId) return;
        if (IsReleaseFriend) ToggleFriendManagement_();
        SoundManager.PlayCommon("select");
        RequestShowTab(tab);
        _isOld = tab != TabId.Search;
        if (tab == TabId.Awaiting) AwaitingBadge?.SetNumber(0);
    }

    private void RequestShowTab(TabId tab)
    {
        CurrentTabId = tab;
        for (var i = 0; i < Contents.Length; i++)
        {
            GameHelper.SetActive(Contents[i].Root, i == (int)tab);
            GameHelper.SetActive(Contents[i].Tab, i == (int)tab);
        }
    }

    // The rows' actions: the first tap of a frame counts.
    private void OnButtonVisitClicked(long index) => Choose(HomeFriendButtonId.Visit, FriendView, index);
    private void OnButtonRequestClicked(long index) => Choose(HomeFriendButtonId.Request, SearchView, index);
    private void OnButtonApproveClicked(long index) => Choose(HomeFriendButtonId.Approve, AwaitingView, index);
    private void OnButtonDeclineClicked(long index) => Choose(HomeFriendButtonId.Decline, AwaitingView, index);

    private void Choose(HomeFriendButtonId action, CircularViewerMenu view, long index) => Choose(action, view, index, view);

    /// <param name="action">What to do.</param>
    /// <param name="view">The list in which the player was tapped.</param>
    /// <param name="index">The player's row there.</param>
    /// <param name="list">The list in which the player is looked up afterwards.</param>
    private void Choose(HomeFriendButtonId action, CircularViewerMenu view, long index, CircularViewerMenu list)
    {
        if (_clicked.Id != HomeFriendButtonId.None) return;
        (_chosenFrom, _chosen) = (list, (view.GetRecordAt((int)index) as FriendRecord)?.Who.FriendId ?? 0);
        _clicked.Take(action, Interactable);
    }
}
