using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventTopButtonId { None, RollDice, RollSpDice, Exchange, Story, Progress, BossEvent, Info, NormalFightIcon, Back }

/// <summary>What lies over the board: counts, the die, and the ways to all that belongs to it. Files: Arrival, Roll, Landing, Fights.</summary>
public sealed partial class LayerSeasonEventTop : LayerMenuBase<ModelSeasonEvent>
{
    private const float Fade = 0.15f, Counts = 0.5f;
    private const string Sounds = "seasonevent";

    private readonly Clicked<LayerSeasonEventTopButtonId> _clicked = new();

    [Scene] private Label? _titleLabel, _periodLabel, _nextLabel, _cardsLabel, _tokenLabel, _diceLabel, _dieTimeLabel, _feverLabel;
    [Scene] private Image? _tokenImage;
    [Scene] private UIGauge? _gauge;
    [Scene] private Badge? _storyBadge;
    [Scene] private ClearStill? _picture;
    [Scene] private SceneObject? _feverSign, _bossEvent, _bossTalk;
    [Scene] private Transform? _normalFightIcon, _die;

    /// <summary>A hand points at the die until it's rolled for the first time. Nothing else answers then.</summary>
    [Scene] private SeasonEventTutorialInstruction? _firstRoll;

    private bool _isTeaching;
    private SeasonEventParcel? _arrival;
    private long _tokensShown;
    private bool _isOnTheWay;

    /// <summary>Lies behind the figure.</summary>
    [Scene] private Canvas? _upper;
    [Scene] private BoardStage Stage { get; set; } = null!;
    /// <summary>Nothing moves, and no button is pressed.</summary>
    public bool IsIdle => Interactable && _clicked.Id == LayerSeasonEventTopButtonId.None && Fsm.CurrentProcess == StateIdle_;
    /// <summary>The last press of the die has ended in a roll.</summary>
    public bool HasRolled { get; private set; }

    private Square Here => Model!.Board[Model.Square];

    /// <param name="argv">The event's model, and the parcel that it was entered with.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _arrival = argv.SafeGetElementAt(1) as SeasonEventParcel;
        Model!.Way = _arrival?.MenuTransitionData;
        Model.MenuHeader?.Show(isSimple: false);
        CueManager.AddCueSheetWithCueSheetName(Sounds);
        Fsm.Init(StateIdle_);
        Fsm.Push(CoArrive(Fsm));
        PushStateFadeIn(Fsm, Fade);
        Fsm.Push(CoLoad(Fsm));
        EventDoor.PushStateEnter(Fsm, Model);
    }

    protected override Camera? CameraOf(Canvas canvas) => canvas.Object == Stage.Object || canvas == _upper ? Stage.Sky : base.CameraOf(canvas);

    public override void Reset()
    {
        base.Reset();
        _picture?.Clear();
        SetModel(null);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
    }

    [SceneCall] public void OnClickedButton(string name) => _clicked.Take(name, Interactable);

    private StateStackResult StateIdle_(StateStack s)
    {
        ShowDice();
        if (_isTeaching && _clicked.Id != LayerSeasonEventTopButtonId.RollDice) return StateStackResult.Yield;
        if (_clicked.Id == LayerSeasonEventTopButtonId.None)
        {
            if (!MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        SoundManager.PlayCommon(_clicked.Id switch { LayerSeasonEventTopButtonId.Back => "cancel", LayerSeasonEventTopButtonId.Exchange => "decide_small", _ => "select" });
        switch (_clicked.Id)
        {
            case LayerSeasonEventTopButtonId.RollDice: s.Push(CoRoll(s, isChosen: false)); break;
            case LayerSeasonEventTopButtonId.RollSpDice: s.Push(CoRoll(s, isChosen: true)); break;
            case LayerSeasonEventTopButtonId.Exchange: s.Push(CoExchange(s)); break;
            case LayerSeasonEventTopButtonId.Story: s.Push(CoStories(s)); break;
            case LayerSeasonEventTopButtonId.Progress: Open(s, "SeasonEvent_Progress"); break;
            case LayerSeasonEventTopButtonId.BossEvent: s.Push(CoBossFight(s)); break;
            case LayerSeasonEventTopButtonId.Info: MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, Model.Screens.Bundle, Model.Screens.Information, true, true, Model.ResultDialog, Model.UICamera, Model.EventId); break;
            case LayerSeasonEventTopButtonId.NormalFightIcon: s.Push(CoFight(s)); break;
            case LayerSeasonEventTopButtonId.Back when Model!.Way != null: PushStateTransition(s, Model.Way, TransitionCheck.All); break;
            case LayerSeasonEventTopButtonId.Back: MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home, new(MenuScenes.Home)); break;
        }

        return StateStackResult.Yield;
    }

    private void Open(StateStack s, string screen, params object?[] more) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, Model.Screens.Bundle, screen, true, true, [Model.ResultDialog, Model.UICamera, Model, .. more]);

    private IEnumerator CoExchange(StateStack s)
    {
        Model!.MenuTransitionData = null;
        PushStateExchange(s, EventHelper.GetEventCategoryId(MenuDefines.GetMenuSceneNames(Model.CurrentMenuScene), Model.EventId));
        yield return null;
        Model.Tokens = EventHelper.CreateItemCount(Model.TokenId);
        ShowTokens();
        // The stall has its own tune.
        ShowFever();
    }

    private IEnumerator CoStories(StateStack s)
    {
        GameData.SetLastSeasonEventStoryIndex(Model!.StoryInfoRecords.Count(story => story.IsBrowsed) - 1);
        _storyBadge?.SetNumber(0);
        Open(s, Model.Screens.Story);
        yield return null;
    }

    /// <summary>Everything at once, without a motion.</summary>
    private void Show()
    {
        var model = Model!;
        _titleLabel?.Text = GameData.GetLocalizedText(model.EventRecord?.EventNameId ?? "");
        _tokenImage?.Sprite = GameData.ItemIdToSprite(model.TokenId, true);
        _storyBadge?.SetNumber(model.StoryInfoRecords.Count(story => story.IsBrowsed) - 1 - GameData.GetLastSeasonEventStoryIndex());
        _picture?.Setup(model);
        _tokensShown = model.Tokens;
        ShowTokens();
        ShowLaps();
        ShowCards();
        ShowDice();
        ShowFight();
        ShowFever();
        ShowBoss();
    }

    private void ShowLaps() => _periodLabel?.Text = GameData.GetLocalizedTextWithFormat("SEASON_EVENT_PERIOD", EventDates.Text(Model!.EventRecord?.EndDate), Model.Laps, Model.CountToday(0));

    private void ShowCards()
    {
        var model = Model!;
        _cardsLabel?.Text = $"{model.Owned}/{model.AllCards}";
        _gauge?.SetValue(model.AllCards > 0 ? (float)model.Owned / model.AllCards : 0);
        _nextLabel?.Text = (model.CardsToStory, model.AllCards - model.Owned) switch
        {
            ( > 0 and var cards, _) => GameData.GetLocalizedText("SEASON_EVENT_NEXT_STORY", cards),
            (_, > 0 and var cards) => GameData.GetLocalizedText("SEASON_EVENT_NEXT_BOSS", cards),
            _ => GameData.GetLocalizedText(model.ClearBossEvent ? "SEASON_EVENT_NEXT_NONE" : "SEASON_EVENT_NEXT_FIGHT"),
        };
    }

    private void ShowTokens()
    {
        var from = _tokensShown;
        _tokensShown = Model!.Tokens;
        Tween.Run(this, from, _tokensShown, from == _tokensShown ? 0 : Counts, Ease.OutQuad, count => _tokenLabel?.Text = $"{(long)count:N0}");
    }

    private void ShowDice()
    {
        var model = Model!;
        _diceLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_DICE", model.Dice);
        _dieTimeLabel?.Text = model.NextDie is { } wait ? GameData.GetLocalizedTextWithFormat("SEASON_EVENT_NEXT_DIE", (int)wait.TotalHours, wait.Minutes) : "";
    }

    private void ShowFight()
    {
        GameHelper.SetActive(_normalFightIcon, Model!.Fight != 0);
        _normalFightIcon?.AnchoredPosition = new(Stage.At(BoardStage.Place(Model.Square) + new Vector3(0, 3.6f, 0)), 0);
    }

    private void ShowFever()
    {
        GameHelper.SetActive(_feverSign, Model!.IsFever);
        _feverLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_FEVER", Model.FeverTimeRate);
        Stage.SetFever(Model.IsFever);
        var record = Model.EventRecord;
        var tune = (Model.IsFever ? record?.FeverBGM : record?.BGM) ?? "";
        if (tune != "") MusicManager.RequestPlay(Sounds, tune, CueingType.Cliff, 0.25f);
    }

    private void ShowBoss()
    {
        GameHelper.SetActive(_bossEvent, Model!.IsBossWaiting);
        GameHelper.SetActive(_bossTalk, Model.IsBossWaiting);
    }

    private static void Play(string cue) => SoundManager.Play(Sounds, cue);
}
