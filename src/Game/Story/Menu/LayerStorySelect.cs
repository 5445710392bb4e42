using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.Story;

public enum LayerStorySelectEventId
{
    None, ItemDetails, EpisodeSelectEntity, DifficulityChange,
    GemShop = 100, StaminaRecovery,
    MenuHome = 200, MenuFightReception, MenuCard, MenuMyRoom, MenuShop,
    ChapterSelectPrevPage = 302, ChapterSelectNextPage,
}

/// <summary>A chapter's small theatre, and below it its episodes as letters. One file per subject: Chapters, Rewards, Preparation.</summary>
public sealed partial class LayerStorySelect : LayerMenuBase<ModelStory>
{
    private const int Normal = 1, Hard = 2;

    [Scene] private Label? _selectChapterLabel;
    [Scene] private CircularViewer? _chapterViewer;
    [Scene] private CircularViewerMenu? _episodeViewer;
    [Scene] private Button? _difficulityButton, _chapterSelectPrevPage, _chapterSelectNextPage;
    [Scene] private UGuiToggleImage? _difficulityToggleImage;
    [Scene] private SceneObject? _hardLockIcon, _clearIcon, _completeIcon, _fade;
    [Scene] private ChapterEventPanel? _chapterEventPanel;
    [Scene] public Atlas? SleeveSpriteAtlas, PlaymatSpriteAtlas;

    public LayerStorySelectEventId EventedId { get; set; }
    public long SelectedObjectId { get; set; }
    public int SelectedEpisodeIndex { get; set; } = 1;
    public bool IsTutorialEpisode => Model!.AdventureData is { Series: 1, Chapter: 0 };
    public int CurrentStamina => StaminaHelper.GetStamina();
    public int CurrentChapter => _chapterViewer!.CurrentPage - Offset;

    /// <summary>The first series begins with chapter 0, the others with 1.</summary>
    private int Offset => Model!.AdventureData.Series == 1 ? 1 : 0;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerStorySelect>(s, from, new("Story_Select", "Story_Top"));

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CueManager.AddCueSheetWithCueSheetName("story");
        foreach (var atlas in new[] { SleeveSpriteAtlas, PlaymatSpriteAtlas })
            if (atlas != null) Model!.SpritePool.AddSprites(atlas.All());
        Model!.MenuHeader?.Show(false);
        Fsm.Init(StateIdle_);
        Fsm.Push(StateCheckTransitionToHome_);
        Fsm.Push(StateOpenedChapter_);
        Fsm.Push(StateGetEpisodeReward_);
        MenuStateDelegates.PushStateSeasonChange(Fsm);
        PushStateFadeIn(Fsm, 0.15f);
        Fsm.Push(StateInit_);
        GameHelper.SetActive(_fade, Model.StoryIdsOpenedJustBefore is { Length: > 0 } || ModelStory.GetItemRecords.Count > 0);
    }

    public override void Reset()
    {
        base.Reset();
        ReleaseGesture();
        _chapterViewer?.SetRecords([]);
        _episodeViewer?.SetRecords([]);
        SetModel(null);
    }

    public override void DoInput()
    {
        ReleaseGesture();
        if (!Interactable)
        {
            EventedId = 0;
            Model?.MenuFooter?.ResetClickedId();
            return;
        }

        if (EventedId == 0) EventedId = Pending();
        CaptureGesture();
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
        _chapterViewer?.OnUpdate(Gestures);
        _chapterEventPanel?.OnUpdate(Gestures);
        _episodeViewer?.Tick();
        (EventedId, SelectedObjectId) = (0, 0);
        Model?.MenuHeader?.ResetClickedId();
        Model?.MenuFooter?.ResetClickedId();
    }

    /// <summary>The story menu is already open.</summary>
    public override bool PushStateStory(StateStack s) => false;

    [SceneCall]
    public void OnClickedButton(string id)
    {
        if (Interactable && EventedId == 0) EventedId = ModelMenuBase.ConvertStringToEnum<LayerStorySelectEventId>(id);
    }

    [SceneCall]
    public void OnClickedItemThumbnail(long objectId)
    {
        if (Interactable && EventedId == 0 && SelectedObjectId == 0) (SelectedObjectId, EventedId) = (objectId, LayerStorySelectEventId.ItemDetails);
    }

    /// <summary>The first event found in header, footer, theatre or list.</summary>
    private LayerStorySelectEventId Pending()
    {
        var (header, footer) = (Model!.MenuHeader?.GetClickedId() ?? 0, Model.MenuFooter?.GetClickedId() ?? 0);
        if (header != 0) return (LayerStorySelectEventId)header;
        if (footer != 0) return (LayerStorySelectEventId)footer;
        if (_chapterViewer?.EventedId is ScrollPagingEventId.PrevPage or ScrollPagingEventId.NextPage) return (LayerStorySelectEventId)_chapterViewer.EventedId;
        if (_chapterEventPanel?.HasEvented == true) return (LayerStorySelectEventId)_chapterEventPanel.GetEventedId();
        if (_episodeViewer?.IsSelected != true) return 0;
        SelectedEpisodeIndex = _episodeViewer.SelectedIndex;
        return LayerStorySelectEventId.EpisodeSelectEntity;
    }

    private StateStackResult StateInit_(StateStack s)
    {
        SystemUI.ResetMask();
        SetChapterViewer();
        SetEpisodeViewer();
        SetDifficulityButton();
        GameHelper.SetActive(this, true);
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (s.Began)
        {
            GameHelper.SetActive(_fade, false);
            if (Model!.StoryIdClearedJustBefore != 0)
                (_episodeViewer!.Records.FirstOrDefault(row => row.PrefabKey == Newest)?.Entity as UIEpisodeSelectEntity)?.Arrive();
        }

        switch (EventedId)
        {
            case LayerStorySelectEventId.None: break;
            case LayerStorySelectEventId.ItemDetails:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, SelectedObjectId, isBlackFrame: true);
                break;
            case LayerStorySelectEventId.EpisodeSelectEntity: Choose(s, _episodeViewer!.GetRecordAt(SelectedEpisodeIndex) as EpisodeSelectRecord); break;
            case LayerStorySelectEventId.DifficulityChange:
                SoundManager.PlayCommon("select");
                ChangeDifficulity(s);
                break;
            case LayerStorySelectEventId.ChapterSelectPrevPage when _chapterViewer!.CurrentPage > 1: Turn(s, forwards: false); break;
            case LayerStorySelectEventId.ChapterSelectNextPage when _chapterViewer!.CurrentPage < _chapterViewer.MaxPage: Turn(s, forwards: true); break;
            case LayerStorySelectEventId.ChapterSelectPrevPage or LayerStorySelectEventId.ChapterSelectNextPage: break;
            default:
                var id = (int)EventedId;
                s.Push(StateUpdateEpisode_);
                PushStateClickedMenuHeader(s, id);
                PushStateClickedMenuFooter(s, id);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>A closed episode leads to the quests, where the grade that it needs is raised.</summary>
    private void Choose(StateStack s, EpisodeSelectRecord? episode)
    {
        if (episode == null) return;
        if (episode.IsClose)
        {
            s.Push(StateUpdateEpisode_);
            PushStateClickedMenuHeader(s, (int)MenuHeaderButtonId.FightersQuest);
            return;
        }

        SoundManager.PlayCommon("select");
        Model!.AdventureData.Episode = episode.Episode;
        if (IsTutorialEpisode) TutorialEpisodes.PushStateBegin(s, this, Model.AdventureData, Episode);
        else s.Push(StatePreparationAdventure_(s));
    }

    private StateStackResult StateUpdateEpisode_(StateStack s)
    {
        foreach (var record in _episodeViewer!.Records) (record.Entity as UIEpisodeSelectEntity)?.UpdateReleasedState();
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateCheckTransitionToHome_(StateStack s)
    {
        s.Pull();
        if (TutorialConditions.GetRunStep(TutorialScene.Home) != 0) PushStateClickedMenuFooter(s, (int)MenuFooterButtonId.Home);
        return StateStackResult.Yield;
    }
}
