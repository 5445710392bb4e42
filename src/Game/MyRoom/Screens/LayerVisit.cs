using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Whose room to visit: a friend's, that of a player found by a search, or a random one. If the wish needs no choice, it is never seen.</summary>
public sealed class LayerVisit : LayerMenuButtons<ModelMyRoom, LayerVisit.ButtonId>
{
    private const long AnyRoom = -1;

    /// <summary>How the server searches for players.</summary>
    public enum SearchType { Id = 0, Name = 4 }

    public enum TabId { Friend, Search, MAX }

    public enum ButtonId { None, TabFriend, TabSearch, SearchId, SearchName, Search, Random, Back }

    [Scene] private SceneObject? _body, _searchBar;
    [Scene] private CircularViewerMenu? _friends, _found;
    [Scene] private SceneObject[] _tabMarks = [], _modeMarks = [];
    [Scene] private Label? _emptyLabel;
    [Scene] private TextField? _inputField;

    private VisitWish _wish = new(false, true);
    private TabId _tab;
    private SearchType _mode = SearchType.Name;
    /// <summary>The search whose results the list shows, whatever is in the field now.</summary>
    private (SearchType Mode, string Text) _shown;
    private bool _moreWanted;

    private MyRoomContainers Containers => Model!.MyRoomContainers;
    private UserInfoContainer People => Containers.UserInfo;
    private CircularViewerMenu Viewer => (_tab == TabId.Friend ? _friends : _found)!;

    public static Answer Open(StateStack s, IOpener from, VisitWish wish) => WayIn.Screen<LayerVisit>(s, from, "MyRoom_Visit", wish);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _wish = argv?.ElementAtOrDefault(1) as VisitWish ?? new(false, true);
        var chooses = !_wish.IsRandom && !_wish.IsFriend;
        GameHelper.SetActive(_body, chooses);
        Fsm.Init(StateIdle_);
        if (chooses)
        {
            _inputField?.Text = "";
            _found?.SetRecords([]);
            PushStateShow(Fsm);
            Fsm.Push(SqStateSetupFriendList(Fsm));
        }
        else
        {
            Fsm.Push(CoVisit(Fsm, _wish.IsRandom ? AnyRoom : GameData.Answer<VisitMyRoomResponse>()?.FriendData?.FriendId ?? 0));
        }

        if (_wish.IsFromMyRoom) Containers.Placement.PushStatePlacementUpdateApi(Fsm, Model!.ObjManager.List);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _friends?.Tick();
        _found?.Tick();
        _moreWanted = false;
    }

    /// <summary>The Enter key searches. A player who only leaves the field wants something else.</summary>
    [SceneCall] private void OnEndEdited() => OnClickedButton(nameof(ButtonId.Search));
    [SceneCall] private void OnTailShow() => _moreWanted = _tab == TabId.Search && People.Page < People.MaxPage;

    private StateStackResult StateIdle_(StateStack s)
    {
        var tapped = Viewer.GetRecordAt(Viewer.SelectedIndex) as VisitUserInfoRecord;
        if (tapped != null) Visit(s, tapped.Content.FriendId);
        else if (_moreWanted) s.Push(SqStateSearch(s, People.Page + 1));
        else if (Clicked.Id == ButtonId.None) PushStateClickedBars(s);
        else Act(s, Clicked.Id);
        return StateStackResult.Yield;
    }

    private void Act(StateStack s, ButtonId button)
    {
        if (button is not (ButtonId.Search or ButtonId.Random)) SoundManager.Play("myroom", button == ButtonId.Back ? "cancel_myroom" : "select_myroom");
        switch (button)
        {
            case ButtonId.TabFriend: ShowTab(TabId.Friend); break;
            case ButtonId.TabSearch: ShowTab(TabId.Search); break;
            case ButtonId.SearchId: SetupSearchMode(SearchType.Id); break;
            case ButtonId.SearchName: SetupSearchMode(SearchType.Name); break;
            case ButtonId.Search: BeginSearch(s); break;
            case ButtonId.Random: Visit(s, AnyRoom); break;
            case ButtonId.Back: PushStateClose(s); break;
        }
    }

    private void Visit(StateStack s, long friendId)
    {
        SoundManager.Play("myroom", "select_myroom");
        s.Push(CoVisit(s, friendId));
    }

    private void ShowTab(TabId tab)
    {
        _tab = tab;
        for (var i = 0; i < _tabMarks.Length; i++) GameHelper.SetActive(_tabMarks[i], i == (int)tab);
        GameHelper.SetActive(_friends, tab == TabId.Friend);
        GameHelper.SetActive(_found, tab == TabId.Search);
        GameHelper.SetActive(_searchBar, tab == TabId.Search);
        if (tab == TabId.Search) SetupSearchMode(_mode);
        else ShowEmpty(_friends!, "MYROOM_VISIT_NOFRIENDS");
    }

    private void ShowEmpty(CircularViewerMenu list, string word)
    {
        _emptyLabel?.Text = GameData.GetLocalizedText(word);
        GameHelper.SetActive(_emptyLabel, list.Records.Count == 0);
    }

    private void SetupSearchMode(SearchType mode)
    {
        if (mode != _mode) _inputField?.Text = "";
        _mode = mode;
        for (var i = 0; i < _modeMarks.Length; i++) GameHelper.SetActive(_modeMarks[i], i == (mode == SearchType.Id ? 0 : 1));
        if (_inputField != null) (_inputField.Kind, _inputField.Placeholder) = mode == SearchType.Id
            ? (TextKind.Whole, GameData.GetLocalizedText("HOME_FRIEND_ID_SEARCH_PLACEHOLDER"))
            : (TextKind.Text, GameData.GetLocalizedText("HOME_FRIEND_NAME_SEARCH_PLACEHOLDER"));
        ShowWhatToWrite();
    }

    private void ShowWhatToWrite() => ShowEmpty(_found!, _mode == SearchType.Id ? "MYROOM_VISIT_SEARCH_ID_BLANK" : "MYROOM_VISIT_SEARCH_NAME_BLANK");

    private IEnumerator SqStateSetupFriendList(StateStack s)
    {
        People.PushReceiveFriendList(s);
        yield return null;
        _friends!.SetRecords([.. People.Contents.Select(SetupAddRecord)]);
        ShowTab(TabId.Friend);
    }

    private void BeginSearch(StateStack s)
    {
        var text = _inputField?.Text ?? "";
        if (text == "") return;
        SoundManager.PlayCommon("select");
        if (LayerHomeFriend.SearchFault(_mode == SearchType.Id, text) is { } fault)
        {
            _found!.SetRecords([]);
            ShowWhatToWrite();
            MenuStateDelegates.PushStateShowDialog(s, this, fault);
            return;
        }

        _shown = (_mode, text.Trim());
        s.Push(SqStateSearch(s, 1));
    }

    private IEnumerator SqStateSearch(StateStack s, int page)
    {
        People.PushReceiveSearchUser(s, (int)_shown.Mode, _shown.Text, page);
        yield return null;
        CircularRecordMenu[] rows = [.. People.Contents.Select(SetupAddRecord)];
        if (page > 1) _found!.AppendRecordsAndSetRect(rows);
        else _found!.SetRecords(rows);
        ShowEmpty(_found!, "MYROOM_VISIT_SEARCH_NOBODY");
        if (page > 1 || rows.Length > 0) yield break;
        MenuStateDelegates.PushStateShowDialog(s, this, LayerHomeFriend.NobodyFound(_shown.Mode == SearchType.Id, _shown.Text));
        yield return null;
    }

    private VisitUserInfoRecord SetupAddRecord(UserInfoContainer.Content who) => new(who, Model!.SpritePool) { PrefabKey = nameof(VisitUserInfo) };

    /// <summary>Goes to a room, which lights up again when it is furnished. If its owner can't be found, everything stays as it was.</summary>
    private IEnumerator CoVisit(StateStack s, long friendId)
    {
        Containers.Placement.ReceiveOtherContents(s, friendId);
        yield return null;
        if (Containers.Placement.OtherContents is { } other)
        {
            Containers.LoadOtherPlacementAssets(s);
            yield return null;
            PushStateFadeOut(s, 0.15f, false);
            yield return null;
            Model!.ResFromLayer.SetResponce(ResponseFromLayer.Type.Visit, other.UserInfo);
        }
        else if (friendId == AnyRoom)
        {
            ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_VISIT_DIALOG_RANDOM_NOT_FOUND");
            yield return null;
        }

        if (_body?.Active == true && Containers.Placement.OtherContents == null) yield break;
        PushStatePullLayer(s);
        yield return null;
    }
}
