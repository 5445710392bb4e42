using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The way in from home, from a fight or from a story: the board is laid out again from the server's answer.</summary>
public sealed partial class LayerSeasonEventTop
{
    [Scene] private Label? _titleLabel;
    [Scene] private Image? _tokenImage;
    /// <summary>The canvas behind the figure.</summary>
    [Scene] private Canvas? _upper;

    /// <summary>The player was here a moment ago: the sheet is already open.</summary>
    private bool _isOnTheWay;

    [Scene] private BoardStage Stage { get; set; } = null!;

    private SquareEntity Here => Stage.SquareEntityDic[Model!.BoardMovePointIndex];

    public static Answer Open(StateStack s, IOpener from, SeasonEventParcel parcel) => WayIn.Screen<LayerSeasonEventTop>(s, from, "SeasonEvent_Top", parcel);

    /// <param name="argv">The event's model, and the parcel that it was entered with.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as SeasonEventParcel;
        if (Handle != null) (Model!.EventId, Model.MTransitionData) = (Handle.SeasonEventId, Handle.MenuTransitionData);
        Model!.MenuHeader?.Show(isSimple: false);
        Fsm.Init(StateIdle_);
        Fsm.Push(StateArrival_(Fsm));
        PushStateFadeIn(Fsm, Fade);
        Fsm.Push(StateSeasonEvent_(Fsm));
        EventDoor.PushStateEnter(Fsm, Model);
    }

    public override void Reset()
    {
        base.Reset();
        _clearStill?.Clear();
        Stage.PlayerModel.Reset();
        SetModel(null);
    }

    protected override Camera? CameraOf(Canvas canvas) => canvas.Object == Stage.Object || canvas == _upper ? Stage.Sky : base.CameraOf(canvas);

    /// <summary>Another event's board is laid out in place of this one.</summary>
    public override void PushStateTransition(StateStack s, MenuTransitionData? data, TransitionCheck transitionCheck)
    {
        if (data?.MenuScene == MenuScenes.SeasonEvent && data.Parcel?.Open<SeasonEventParcel>() is { } parcel && parcel.SeasonEventId != Model!.EventId)
        {
            Model.MenuTransitionData = null;
            s.Push(StateChangeSeasonEvent_(s, parcel));
        }
        else
        {
            base.PushStateTransition(s, data, transitionCheck);
        }
    }

    private IEnumerator StateChangeSeasonEvent_(StateStack s, SeasonEventParcel parcel)
    {
        PushStateFadeOut(s, Fade, isPullLayer: false);
        yield return null;
        _clearStill?.Clear();
        _progressCardGet?.ClearStill.Clear();
        Initialize([Model, parcel]);
    }

    private IEnumerator StateSeasonEvent_(StateStack s)
    {
        var model = Model!;
        CueManager.AddCueSheetWithCueSheetName(SeasonEventDefines.CueSheetName);
        if (model.EventRecord?.CueSheet is { Length: > 0 } voice) CueManager.AddCueSheetWithCueSheetName(voice);
        // A fight's tokens are added before the player's eyes.
        model.GetTokenCount = Handle?.TokenCount ?? 0;
        model.EventToken = Math.Max(0, model.EventToken - model.GetTokenCount);
        // A new story is told before the board is seen.
        if (Handle is not { StoryId: > 0 } && model.NextStory() is { } story)
        {
            if (story.SubCondition == 0) GameData.SetLastSeasonEventStoryIndex(0);
            EventStories.PushStatePlay(s, model, story.StoryId, isFirst: true);
            yield return null;
        }

        PushStateLoadAssetBundle_(s);
        yield return null;
        CreateMap_();
        Stage.PutBoss(model.IsBossWaiting ? model.ObjectPool.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(model.FigureSkin)) : null);
        SetStoryClearStatus_(Handle is { StoryId: > 0 } ? model.StoryInfoRecords.Find(record => record.StoryId == Handle.StoryId) as StoryInfoRecord : null);
        DisableBossCutIn = model.IsBossWaiting && StoryPrizeActionStatus != StoryPrizeActionStatusType.CutInBossFight;
        Stage.StandUp(DisableBossCutIn ? 1 : 0);
        _isOnTheWay = Handle is { StoryId: > 0 } or { TokenCount: > 0 } or { IsSkipStartFever: true };
        if (!_isOnTheWay) Stage.Close();
        Show();
        SystemUI.ResetMask();
        TransitionController.SetWaiting(false);
    }

    /// <summary>Loads the board's bundles, unless they are already loaded.</summary>
    private void PushStateLoadAssetBundle_(StateStack s)
    {
        var (model, pool) = (Model!, Model!.ObjectPool);
        MenuStateDelegates.PushStateBundleLoader<SceneObject>(
            s, [PieceName], static _ => PlayerModel.ModelAssetName, pool.ContainsPrefab,
            (name, figure) => pool.AddPrefab(figure, name), pool.Object.GetOrAdd<OpenBundles>().Keep);
        MenuStateDelegates.PushStateBundleLoader<Texture>(
            s, [model.PictureName(false), model.PictureName(true)], static name => name[(name.LastIndexOf('/') + 1)..],
            model.TextureMap.ContainsKey, (name, picture) => model.TextureMap.Add(name, picture));
        if (model.IsBossWaiting) MenuStateDelegates.PushStateFigureLoader(s, [model.FigureSkin], pool);
        MenuStateDelegates.PushStateAtlasLoader(s, [SeasonEventDefines.SeasonEventIdToSquareAssetName(model.EventId)]);
    }

    private string PieceName => GameData.MyRoomCharacterIdToModel3DAssetBundleName(Model!.EventRecord?.MyRoomCharalId ?? 0);

    /// <summary>Puts the squares in their places, and the figure on one of them. A square whose cards are all won shows tokens.</summary>
    private void CreateMap_()
    {
        var model = Model!;
        var squares = (GameData.SeasonEventMapGroupTable?.Records ?? []).Where(row => row.SeasonEventId == model.EventId);
        Stage.CreateMap_(squares, GameData.GetSpriteAtlas(SeasonEventDefines.SeasonEventIdToSquareAssetName(model.EventId)));
        Stage.PlayerModel.Initialize(model.ObjectPool.GetPrefab(PieceName), model.EventId);
        Stage.PlayerModel.Stand(BoardStage.Place(model.BoardMovePointIndex), BoardStage.Place(NextMovePointIndex_));
        foreach (var square in Stage.SquareEntityDic.Values)
            if (square.DefaultSquareType == SquareType.SpecialCard) ShowSpecialCard(square);
            else if (square.DefaultSquareType == SquareType.NormalCard && model.CheckGetAllNormalCard()) square.ChangeSquareFromToken();
    }

    /// <summary>Shows everything at once, without animation.</summary>
    private void Show()
    {
        var model = Model!;
        _titleLabel?.Text = GameData.GetLocalizedText(model.EventRecord?.EventNameId ?? "");
        _tokenImage?.Sprite = GameData.ItemIdToSprite(model.TokenId, true);
        _clearStill?.Setup(model);
        _tokensShown = model.EventToken;
        UpdateTokenCount_();
        UpdateStoryBadge();
        UpdateLapCount();
        UpdateProgressNavigation();
        UpdateDiceCount_();
        ActiveFightIcon();
        ActiveBossButton(DisableBossCutIn);
        // A fever that begins now is only shown when the board can be seen.
        if (model.CheckFeverTime && _isOnTheWay) SetFeverState_(startFever: false);
        else PlayBgm_();
    }

    /// <summary>Shows what has happened in the meantime, one thing after the other.</summary>
    private IEnumerator StateArrival_(StateStack s)
    {
        var model = Model!;
        var early = LayerSeasonEventTopButtonId.None;
        Interactable = !_isOnTheWay && IsNothingNew;
        if (!_isOnTheWay) yield return Stage.CoUnfold(() => (early = Clicked.Id) != LayerSeasonEventTopButtonId.None);
        Interactable = false;
        if (model.FeverState == FeverTimeState.Wait) yield return StateFeverStart_(s);
        else if (model.CheckFeverTime && Stage.FeverEffect.Rate == 0) StartFever_();
        if (Handle is { StoryId: > 0 }) yield return StatePrizeDialog_(s, Handle.StoryId);
        if (model.GetTokenCount > 0) yield return StateWinFight_();
        yield return StateCheckReleaseStory_(s);
        if (Handle is { IsStoryList: true }) yield return StateAddStory_(s);
        else yield return StatePrologueTipsView_(s);
        Interactable = true;
        if (early == LayerSeasonEventTopButtonId.None) yield break;
        Act(s, early);
        yield return null;
    }

    /// <summary>There is nothing new to show: taps count while the sheet is still opening.</summary>
    private bool IsNothingNew => Model!.FeverState != FeverTimeState.Wait && Model.NextStory() == null
        && Model.GetTipsStepFlag.HasFlag(TipsStepFlag.Prologue | TipsStepFlag.FirstNormalDice);
}
