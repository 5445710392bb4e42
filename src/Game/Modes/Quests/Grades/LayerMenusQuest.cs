using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerMenusQuestButtonId { None, Close, Receive, AllReceive, Jump, GradeUpEnd, GradeUpRewardDetail, ItemDetail, Missions }

/// <summary>
/// The quests that raise the fighter grade: at the top the next grade as a seal that fills up, below it what can be received, what is open, what is done.
/// One file per subject: Receive, Grade (the seal), GradeUp.
/// </summary>
public sealed partial class LayerMenusQuest : LayerQuestListBase<LayerMenusQuestButtonId>
{
    public const int QuestTypeFighters = 1;

    [Scene] private CircularViewerMenu? _questScrollView;
    [Scene] private Button? _allReceiveButton;
    /// <summary>"FadeOut" hides the list while it changes.</summary>
    [Scene] private Animator? _fadeAnimator;

    private int _clickedIndex;

    /// <summary>The quests in the order shown.</summary>
    public List<QuestInfoRecord> QuestInfoRecordList { get; private set; } = [];
    /// <summary>Received quests as of the last list but one, and as of the last one: the seal rises between them.</summary>
    public int CompletionFightersQuestsBefore { get; private set; }
    public int CompletionFightersQuests { get; private set; }
    /// <summary>All quests of the grade are received.</summary>
    public bool CanFgGradeUp { get; private set; }

    private static bool IsNeedRunTutorial
    {
        get
        {
            Guide.SetupStep(TutorialScene.FightersQuest);
            return Guide.IsStepRunning;
        }
    }

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerMenusQuest>(s, from, "Menus_Quest", false);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle_);
        if (IsNeedRunTutorial) Fsm.Push(StateTutorial_(Fsm));
        PushStateShow(Fsm);
        Fsm.Push(StateGetQuestList_(Fsm));
        Fsm.Push(CoLoadAssets_());
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        ForceReleaseGesture();
        SetModel(null);
        _questScrollView?.SetRecords([]);
        QuestInfoRecordList = [];
        CompletionFightersQuests = 0;
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
        _questScrollView?.Tick();
    }

    public override void DoInput()
    {
        ReleaseGesture();
        if (!Interactable) Clicked.Clear();
        else if (Clicked.Id == LayerMenusQuestButtonId.None && _questScrollView!.IsSelected) SelectClickedId();
        base.DoInput();
        if (!Guide.CheckClicked(Clicked.Id)) Clicked.Clear();
    }

    public void OnClickedItemThumbnail(long id) => Clicked.Take(LayerMenusQuestButtonId.ItemDetail, id, Interactable);

    /// <summary>A tap anywhere on a row does whatever can be done with the quest.</summary>
    private void SelectClickedId()
    {
        _clickedIndex = _questScrollView!.SelectedIndex;
        if (QuestInfoRecordList.ElementAtOrDefault(_clickedIndex) is not { } quest) return;
        if (!quest.IsCleared && quest.JumpId > 0) Clicked.Take(LayerMenusQuestButtonId.Jump);
        else if (quest.CanReceive) Clicked.Take(LayerMenusQuestButtonId.Receive);
    }

    /// <summary>Lists the quests. Those received since the last list stay at the top until the next one.</summary>
    public void SetQuestList(List<gv.UserQuest> questList, int fg)
    {
        var before = QuestInfoRecordList.ToDictionary(quest => quest.QuestId, quest => quest.IsRecieved);
        var quests = (from server in questList
                      where server.QuestType == QuestTypeFighters
                      let row = GameData.QuestTable?[server.QuestId]
                      where row != null
                      let wasReceived = before.GetValueOrDefault(server.QuestId, true)
                      select new QuestInfoRecord(server, row, Model!.GetItemKit(), OnClickedItemThumbnail, wasReceived)).ToArray();
        var fresh = quests.Where(quest => quest is { IsCleared: true, IsRecievedBefore: false }).ToArray();
        var past = quests.Where(quest => quest is { IsCleared: true, IsRecievedBefore: true }).ToArray();
        (CompletionFightersQuestsBefore, CompletionFightersQuests) = (CompletionFightersQuests, past.Length);
        QuestInfoRecordList =
            [.. QuestInfoRecord.Sorted(fresh), .. QuestInfoRecord.Sorted(quests.Where(quest => !quest.IsCleared)), .. QuestInfoRecord.Sorted(past)];
        CanFgGradeUp = quests.Length > 0 && past.Length + fresh.Count(quest => quest.IsRecieved) == quests.Length;
        if (DebugOptions.ListsAllThings) QuestInfoRecordList = OneForEachWay();
        _questScrollView?.SetRecords(QuestInfoRecordList);
        GameHelper.SetActive(_allReceiveButton, quests.Length > 0);
        if (_allReceiveButton != null) _allReceiveButton.Interactable = QuestInfoRecordList.Exists(quest => quest.CanReceive);
        SetFightersGrade(fg);
    }

    /// <summary>For developers: one quest for each place that quests lead to.</summary>
    private List<QuestInfoRecord> OneForEachWay() =>
        [.. (GameData.QuestTable?.Records ?? [])
            .Select(quest => new QuestInfoRecord(null, quest, Model!.GetItemKit(), OnClickedItemThumbnail, isRecievedBefore: true))
            .Where(quest => quest.JumpId > 0)
            .DistinctBy(quest => quest.JumpId)
            .OrderBy(quest => quest.JumpId)];

    private StateStackResult StateInit_(StateStack s)
    {
        Interactable = true;
        if (Guide.IsStepRunning) Guide.HideSubStepInstruction();
        CueManager.AddCueSheetWithCueSheetName("result");
        s.Pull();
        return StateStackResult.Yield;
    }

    protected override void ShowQuests()
    {
        SetQuestList(gv.Instance?.UserQuestList ?? [], gv.Instance?.My?.Fg ?? 0);
        UpdateFgGauge(animation: false);
        _questScrollView?.ApplyResetContent();
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        // The player has received the last quest earlier, but left before the grade was raised.
        if (s.Began && CanFgGradeUp)
        {
            s.Push(StateFightersGradeGradeUp_(s, null, []));
            return StateStackResult.Yield;
        }

        var clicked = Clicked.Id;
        if (clicked == LayerMenusQuestButtonId.Close) SoundManager.PlayCommon("cancel");
        else if (clicked is not (LayerMenusQuestButtonId.None or LayerMenusQuestButtonId.GradeUpEnd or LayerMenusQuestButtonId.GradeUpRewardDetail))
            SoundManager.PlayCommon("select");
        switch (clicked)
        {
            case LayerMenusQuestButtonId.None: PushStateClickedBars(s); break;
            case LayerMenusQuestButtonId.Close: PushStateClose(s); break;
            case LayerMenusQuestButtonId.Receive: s.Push(CoReceiveQuestReward_(s, [QuestInfoRecordList[_clickedIndex].QuestId])); break;
            case LayerMenusQuestButtonId.AllReceive:
                s.Push(CoReceiveQuestReward_(s, [.. QuestInfoRecordList.Where(quest => quest.CanReceive).Select(quest => quest.QuestId)]));
                break;
            case LayerMenusQuestButtonId.Jump: Jump(s, QuestInfoRecordList[_clickedIndex]); break;
            case LayerMenusQuestButtonId.Missions:
                Model!.MenuTransitionData = new(new Parcel(new MissionParcel()));
                PushStateClose(s);
                break;
            case LayerMenusQuestButtonId.GradeUpRewardDetail: ShowGradeReward(s); break;
            case LayerMenusQuestButtonId.ItemDetail: TellReward(s, Clicked.About, isBlackFrame: true); break;
        }

        return StateStackResult.Yield;
    }
}
