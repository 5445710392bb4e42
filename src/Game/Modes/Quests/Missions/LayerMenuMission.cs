using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerMenusMissionButtonId
{
    None, DailyTab, AchievementTab, LimitedTab, AchievementFilter, SelectAchievementFilter, CloseAchievementFilter, Close, Receive, AllReceive,
    Jump, JumpLocked, MissionEnded, ItemDetail,
}

/// <summary>The day's missions, the lasting ones, and those for a limited time. One file per subject: Lists, Receive.</summary>
public sealed partial class LayerMenuMission : LayerQuestListBase<LayerMenusMissionButtonId>
{
    /// <summary>The server's kinds of quests.</summary>
    public enum MissionType { Daily = 2, Achievement, Limited }

    private static readonly MissionType[] Tabs = Enum.GetValues<MissionType>();

    // One for each tab, in that order.
    [Scene] private Button[] _tabs = [], _allReceiveButtons = [];
    [Scene] private Badge[] _badges = [];
    [Scene] private SceneObject[] _tabRoots = [];
    [Scene] private CircularViewerMenu[] _scrollViews = [];
    [Scene] private SceneObject? _limitedTabLockIconImage, _clanSelectObject;
    [Scene] private Label? _dailyResetRemainingTime, _filterClanNameLabel;
    [Scene] private Image? _clanColorImage;
    [Scene] private Atlas? _clanIconSpriteAtlas;
    [Scene] private CircularViewerMenu? _clanNameScrollView;

    public MissionType CurrentTab { get; private set; } = MissionType.Daily;
    public MissionParcel? Handle { get; private set; }
    /// <summary>The tapped row of the tab, and that of the filter.</summary>
    public int ClickedIndex { get; private set; }
    public int ClickedFilterIndex { get; private set; }

    private QuestInfoRecord ClickedQuest => CurrentQuestRecordDictionary[CurrentTab][ClickedIndex];
    private static bool HasLimited => gv.Instance?.UserQuestList?.Exists(quest => quest.QuestType == QuestInfoRecord.EventQuest) == true;

    public static Answer Open(StateStack s, IOpener from, MissionParcel parcel) => WayIn.Screen<LayerMenuMission>(s, from, "Menus_Mission", parcel);

    /// <param name="argv">The model, the parcel.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as MissionParcel;
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(StateGetQuestList_(Fsm));
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        ForceReleaseGesture();
        foreach (var list in _scrollViews) list.SetRecords([]);
        CurrentQuestRecordDictionary.Clear();
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
        foreach (var list in _scrollViews) list.Tick();
        _clanNameScrollView?.Tick();
    }

    public override void DoInput()
    {
        ReleaseGesture();
        var list = _scrollViews[CurrentTab - MissionType.Daily];
        if (!Interactable) Clicked.Clear();
        else if (Clicked.Id == LayerMenusMissionButtonId.None && list.IsSelected) SelectClickedId(list.SelectedIndex);
        else if (Clicked.Id == LayerMenusMissionButtonId.None && _clanNameScrollView?.IsSelected == true)
        {
            ClickedFilterIndex = _clanNameScrollView.SelectedIndex;
            Clicked.Take(LayerMenusMissionButtonId.SelectAchievementFilter);
        }

        base.DoInput();
        if (!Guide.CheckClicked(Clicked.Id)) Clicked.Clear();
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel) => CloseFor(s, parcel);

    public void OnClickedItemThumbnail(long id) => Clicked.Take(LayerMenusMissionButtonId.ItemDetail, id, Interactable);

    private void SelectClickedId(int index)
    {
        ClickedIndex = index;
        if (CurrentQuestRecordDictionary.GetValueOrDefault(CurrentTab)?.ElementAtOrDefault(index) is not { } quest) return;
        if (IsMissionEnded(quest)) Clicked.Take(LayerMenusMissionButtonId.MissionEnded);
        else if (!quest.IsCleared && quest.JumpId > 0) Clicked.Take(quest.IsLocked ? LayerMenusMissionButtonId.JumpLocked : LayerMenusMissionButtonId.Jump);
        else if (quest.CanReceive) Clicked.Take(LayerMenusMissionButtonId.Receive);
    }

    private void SetTab(MissionType tab)
    {
        CurrentTab = tab;
        for (var i = 0; i < Tabs.Length; i++)
        {
            _tabs[i].Selected = Tabs[i] == tab;
            GameHelper.SetActive(_tabRoots[i], Tabs[i] == tab);
        }

        if (tab == MissionType.Achievement) ShowFilter();
    }

    private StateStackResult StateInit_(StateStack s)
    {
        Interactable = true;
        ClickedFilterIndex = 0;
        GameHelper.SetActive(_clanSelectObject, false);
        FillFilter();
        SetTab(Handle?.Tab is { } wanted && (wanted != MissionType.Limited || HasLimited) ? wanted : MissionType.Daily);
        if (Guide.IsStepRunning) Guide.HideSubStepInstruction();
        s.Pull();
        return StateStackResult.Yield;
    }

    protected override void ShowQuests()
    {
        GameHelper.SetActive(_limitedTabLockIconImage, !HasLimited);
        SetMissionList(Tabs);
        // A player who comes because of the badge finds the tab with the reward.
        if (Handle?.IsBack != true && !Guide.IsStepRunning && !HasReward(CurrentTab) && Array.Find(Tabs, HasReward) is var tab and not 0) SetTab(tab);
    }

    private bool HasReward(MissionType tab) => CurrentQuestRecordDictionary[tab].Exists(quest => quest.CanReceive);

    private StateStackResult StateIdle_(StateStack s)
    {
        var clicked = Clicked.Id;
        var tab = clicked is >= LayerMenusMissionButtonId.DailyTab and <= LayerMenusMissionButtonId.LimitedTab
            ? MissionType.Daily + (clicked - LayerMenusMissionButtonId.DailyTab)
            : CurrentTab;
        if (clicked is LayerMenusMissionButtonId.Close or LayerMenusMissionButtonId.CloseAchievementFilter) SoundManager.PlayCommon("cancel");
        else if (clicked is LayerMenusMissionButtonId.AchievementFilter or LayerMenusMissionButtonId.SelectAchievementFilter)
            SoundManager.PlayCommon("decide_small");
        else if (clicked > LayerMenusMissionButtonId.LimitedTab && clicked != LayerMenusMissionButtonId.JumpLocked || tab != CurrentTab)
            SoundManager.PlayCommon("select");
        switch (clicked)
        {
            case LayerMenusMissionButtonId.None: PushStateClickedBars(s); break;
            case LayerMenusMissionButtonId.LimitedTab when tab != CurrentTab && !HasLimited:
                Say(s, "HOME_QUEST_DIALOG_TITLE_OUT_OF_LIMITED_TERM", "HOME_QUEST_DIALOG_BODY_OUT_OF_LIMITED_TERM");
                break;
            case LayerMenusMissionButtonId.DailyTab or LayerMenusMissionButtonId.AchievementTab or LayerMenusMissionButtonId.LimitedTab when tab != CurrentTab:
                SetTab(tab);
                break;
            case LayerMenusMissionButtonId.AchievementFilter:
                GameHelper.SetActive(_clanSelectObject, true);
                FillFilter();
                break;
            case LayerMenusMissionButtonId.SelectAchievementFilter:
                GameHelper.SetActive(_clanSelectObject, false);
                SetMissionList([MissionType.Achievement]);
                SetTab(MissionType.Achievement);
                break;
            case LayerMenusMissionButtonId.CloseAchievementFilter:
            case LayerMenusMissionButtonId.Close when _clanSelectObject?.Active == true: // the way back leads out of the choice first
                GameHelper.SetActive(_clanSelectObject, false);
                break;
            case LayerMenusMissionButtonId.Close: PushStateClose(s); break;
            case LayerMenusMissionButtonId.Receive: PushStateReceiveQuest_(s, [ClickedQuest]); break;
            case LayerMenusMissionButtonId.AllReceive: PushStateReceiveQuest_(s, Receivable()); break;
            case LayerMenusMissionButtonId.Jump:
                Handle?.Tab = CurrentTab;
                Handle?.IsBack = true;
                Jump(s, ClickedQuest);
                break;
            case LayerMenusMissionButtonId.JumpLocked: PushStateLocked(s, ClickedQuest.UnlockFG); break;
            case LayerMenusMissionButtonId.MissionEnded: ShowMissionEndedDialog(s); break;
            case LayerMenusMissionButtonId.ItemDetail: TellReward(s, Clicked.About, isBlackFrame: false); break;
        }

        return StateStackResult.Yield;
    }

    private void Say(StateStack s, string title, string body) =>
        LayerMenuDialog.Open(s, this, DialogTexts.ToRead(title, body));
}
