using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.FightResult;

/// <summary>
/// What a fight was worth. Players see this thousands of times, so it is a joy at first and never in the way. Each kind of fight has its flow, one routine
/// from top to bottom; panels move by <see cref="Pace"/>. One file per subject: Buttons, Fighter, Ranked, Opponent, Story, ClanEvent, Retry, Exit.
/// </summary>
public sealed partial class LayerFightResultTop : LayerMenuBase<ModelFightResult>
{
    private const float Fade = 0.15f, Alone = 110;
    /// <summary>The height of a row below the figure. Without a row, that much more of the figure can be seen.</summary>
    private const float Band = 84;

    private readonly List<string> _ownAtlases = [];

    [Scene] public ResultPace Pace = null!;
    [Scene] private FighterStage? _stage;
    [Scene] private Label? _wordLabel, _turnsLabel, _scoreLabel;
    /// <summary>The panels' parent, and the ground behind them; then the panels' templates.</summary>
    [Scene] private Transform? _resultLayoutGroup, _horizon;
    [Scene] private SceneObject? _resultPartsDropItem, _resultPartsQuickDropItem, _resultPartsMission, _resultPartsShp;

    /// <summary>The way back to a season's event.</summary>
    public SeasonEventParcel? Handle { get; private set; }
    public ResultFightResponse Answer => Model!.ResultData!;
    public ResultFightRequestApiData Record => Model!.FightData!;
    public SettingData Settings => ModelFightResult.GetFightSettingData()!;

    /// <summary>A quick fight has no statistics, so its kind is taken from the settings.</summary>
    private FightType Type => Settings.IsQuickFight ? Settings.FightType : ModelFightResult.GetCollectedFightData()?.FightType ?? Settings.FightType;
    /// <summary>After a fight with a friend, the friend is shown; after all others, the player's own figure.</summary>
    private long Figure => Type == FightType.Character ? GameData.ClanIdToDefaultCharacterFightSkinId(Settings.P2!.ClanId) : Settings.P1!.SkinId;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="way">The way back to a season's event.</param>
    public static Answer Open(StateStack s, IOpener from, SeasonEventParcel? way) => WayIn.Screen<LayerFightResultTop>(s, from, "FightResult_Top", way);

    /// <param name="argv">The scene's model, and the way back to a season's event.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as SeasonEventParcel;
        CueManager.AddCueSheetWithCueSheetName("result");
        _isLast = false;
        Fsm.Init(StateIdle_);
        Fsm.Push(Flow());
        if (IsAgainstSomebody) GetSubSm(0).Push(StateCollationOpponentId_(GetSubSm(0)));
        PushStateFadeIn(Fsm, Fade);
        Fsm.Push(StateInit_);
        MenuStateDelegates.PushStateFigureLoader(Fsm, [Figure], Model!.ObjectPool);
        MenuStateDelegates.PushStateAtlasLoader(Fsm, ["emblems", "honours", "clanicon", "skin"], _ownAtlases);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
        _deaf -= Clock.Delta;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var atlas in _ownAtlases) GameData.RemoveSpriteAtlas(atlas);
    }

    /// <summary>Shows the first picture. Nothing has moved yet.</summary>
    private StateStackResult StateInit_(StateStack s)
    {
        SystemUI.ResetMask();
        TransitionController.SetWaiting(false);
        var hasWon = Record.isWin && !IsDisputed;
        GameData.SetRewardShopTournament(!Settings.IsQuickFight && Type == FightType.Shop && hasWon);
        // A friend smiles kindly at a player who has lost.
        _stage?.Show(Model!.ObjectPool, Figure, hasWon ? "pleased" : Type == FightType.Character ? "smile" : "sad");
        _stage?.Figure?.StaysInMood = true;
        _wordLabel?.Text = GameData.GetLocalizedText(hasWon ? "FIGHT_RESULT_WON" : IsDisputed ? "FIGHT_RESULT_DISPUTED" : "FIGHT_RESULT_LOST");
        _turnsLabel?.Text = Settings.IsQuickFight ? ""
            : GameData.GetLocalizedText(IsDisputed ? "FIGHT_RESULT_DISPUTED_NOTE" : "FIGHT_RESULT_TURNS", Record.turnCount);
        var score = ModelFightResult.GetCollectedFightData()?.GivenOppoDamage * UIDamageScore.WorthOf(Settings);
        _scoreLabel?.Text = Settings.IsQuickFight || Type != FightType.ElementalEvent ? "" : GameData.GetLocalizedText("FIGHT_RESULT_SCORE", score);
        _horizon?.AnchoredPosition = new(0, Type is FightType.Character or FightType.ClanEvent ? 0 : -Band, 0);
        ShowBonds();
        s.Pull();
        return StateStackResult.Yield;
    }

    private IEnumerator Flow() => (Type, Settings.IsQuickFight) switch
    {
        (FightType.Rank, _) => StateShowRankFightResult_(Fsm),
        (FightType.Shop or FightType.ShopSenior, _) => StateShowShopTournamentResult_(Fsm),
        (FightType.Character, true) => StateShowQuickCharacterFightResult_(Fsm),
        (FightType.Character, false) => StateShowCharacterFightResult_(Fsm),
        (FightType.ClanEvent, true) => StateShowQuickClanEventResult_(Fsm),
        (FightType.ClanEvent, false) => StateShowClanEventResult_(Fsm),
        (FightType.Story, _) => StateShowStoryResult_(Fsm),
        (FightType.ElementalEvent, true) => StateShowQuickElementalEventResult_(Fsm),
        (FightType.ElementalEvent, false) => StateShowElementalEventResult_(Fsm),
        (FightType.SeasonQualifying or FightType.SeasonFinalGame, _) => StateShowSeasonEventResult_(Fsm),
        _ => CoShowSeasonPointsOnly(Fsm),
    };

    /// <summary>Shows what every fight brings.</summary>
    private IEnumerator CoShowSeasonPointsOnly(StateStack s)
    {
        yield return CoSeasonPoints(alone: true);
        yield return CoWaitForButton(s, FightResultButtonId.OkButton);
    }

    private IEnumerator CoSeasonPoints(bool alone = false)
    {
        var points = Part<UIResultPartsShp>(_resultPartsShp, alone);
        points.SetUp(this);
        yield return points.StartAcquisitionShpCountUp();
        yield return points.StartRewardAcquisitionEffect();
        _isLast = true;
    }

    /// <param name="template">The part's template, whose place it takes.</param>
    /// <param name="alone">No other part is above it, so it moves up: all the way if there is a row below the figure.</param>
    private T Part<T>(SceneObject? template, bool alone = false) where T : Component
    {
        var part = World.Copy(template!, _resultLayoutGroup);
        var strip = Type is FightType.Character or FightType.ClanEvent || (_fightPartnerInfo != null && _fightPartnerInfo.Active);
        if (alone) part.Transform.AnchoredPosition = part.Transform.AnchoredPosition with { Y = strip ? 0 : -Alone };
        GameHelper.SetActive(part, true);
        return part.Get<T>()!;
    }
}
