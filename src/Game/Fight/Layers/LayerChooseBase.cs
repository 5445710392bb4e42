namespace Client.Scenes.Fight;

/// <summary>
/// A question over the board. It opens, waits for the player, answers through one of its callbacks, and closes.
/// A new one says what it shows (<see cref="Open"/>), what touches mean (<see cref="Choose"/>) and what the answer is when time is up.
/// </summary>
public abstract partial class LayerChooseBase : LayerFightBase, IShowsCopies
{
    private const float FadeInSeconds = 0.38f, FadeOutSeconds = 0.3f;

    [Scene] public Group? CanvasGroup;
    /// <summary>Holds the panel with a card's details, above everything else.</summary>
    [Scene] public Transform? Body;
    [Scene] public Label? CaptionLabel, CancelLabel;
    [Scene] public Button? CancelButton;
    /// <summary>The ability that asks.</summary>
    [Scene] public UIAbilityInfoWithChoose? Info;

    private bool _timerUsed;

    /// <summary>The answer was given during an animation; the screen only has to close.</summary>
    protected bool Answered { get; set => PassesTouches |= field = value; }

    public CardCopies Copies { get; } = new();
    /// <summary>Null if the rules ask.</summary>
    public AbilityContext? Ability { get; protected set; }
    /// <summary>Null: there must be an answer.</summary>
    public Action? OnCancelDelegate { get; protected set; }
    public bool IsCancelable => OnCancelDelegate != null;
    /// <summary>The number of the card that comes next replaces {0}.</summary>
    public string CaptionTemplate { get; protected set; } = "";

    /// <summary>The screen itself shows both totals of the current battle.</summary>
    public virtual bool ShowsDuel => false;

    protected abstract UnitInfoMode InfoMode { get; }
    protected virtual bool CancelsWhenTimeIsUp => IsCancelable;
    protected virtual bool CancelsWhenDisconnected => false;

    /// <summary>Fills the screen before it becomes visible.</summary>
    protected abstract void Open();
    /// <summary>Reads one tick of the player's input. True: the answer has been given.</summary>
    protected abstract bool Choose(StateStack s);
    /// <summary>Answers for a player who didn't choose in time.</summary>
    protected abstract void Resolve();
    /// <summary>Cleans up what <see cref="Open"/> has made besides copies of cards.</summary>
    protected virtual void Close() { }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (Context != null) (_lastSerialNoP1, _lastSerialNoP2) = (Context.P1.LatestSerialNo, Context.P2.LatestSerialNo);
        GameHelper.SetActive(this, true);
        Begin();
    }

    public override void SetModel(SceneModel? model)
    {
        base.SetModel(model);
        Copies.SetModel(Model);
    }

    public override void Reset()
    {
        base.Reset();
        Copies.Clear();
        SetModel(null);
        Begin();
    }

    public override void OnTickFrame() => Copies.Tick(Dt, base.OnTickFrame);

    /// <summary>What a tap does everywhere: it shows a card's details, or puts them away.</summary>
    protected void BrowseTapped(CardNodes? card) => BrowseTapped(card, InfoMode);

    protected void BrowseTapped(CardNodes? card, UnitInfoMode mode)
    {
        if (Tapped) Copies.Toggle(card, mode);
    }

    private void Begin()
    {
        _timerUsed = Answered = false;
        SetAlpha(0);
        Fsm.Init(CoStateExit());
        Fsm.Push(SqStateIdle);
        Fsm.Push(CoStateInit());
    }

    private IEnumerator CoStateInit()
    {
        Open();
        InitLayerContext();
        yield return CoFade(FadeInSeconds, (t, _) => t);
        ShowBoard(false);
        _timerUsed = Context!.TurnPlayer.IsTimerCountDown;
        Context.TurnPlayer.ResumeCountDown();
    }

    /// <summary>The same order on all screens: connection, judgement, time, cancel, and only then the player's choice.</summary>
    protected StateStackResult SqStateIdle(StateStack s)
    {
        if (Answered)
        {
            s.Pull();
            return StateStackResult.Yield;
        }

        if (Model!.DisconnectedFromRooms && !CancelsWhenDisconnected)
        {
            s.Swap(SqStateDisconnectIdle);
            return StateStackResult.Yield;
        }

        if (Model.DisconnectedFromRooms) OnCancelDelegate?.Invoke();
        else if (Context!.HasJudged) { }
        else if (Context.HasTimedOut && !CancelsWhenTimeIsUp) Resolve();
        else if (Context.HasTimedOut || Model.SelectedMenuButtonId == MenuButtonId.Cancel && IsCancelable) OnCancelDelegate?.Invoke();
        else if (!Choose(s)) return StateStackResult.Yield;
        s.Pull();
        return StateStackResult.Yield;
    }

    private IEnumerator CoStateExit()
    {
        if (!_timerUsed) Context!.TurnPlayer.PauseCountDown(true);
        PassesTouches = true;
        Close();
        Copies.Clear();
        Copies.HidePanel();
        FieldButton?.HideViewButton();
        Info?.Setup(Model!, null, 0);
        Model!.ActiveAbilityInfo();
        Model.EnqueueOverlay(default);
        ShowBoard(true);
        yield return CoFade(FadeOutSeconds, (t, before) => MathF.Min(before, 1 - t));
        var model = Model;
        PullLayer();
        model.SetFocusLayer(null);
    }

    /// <summary>Cards don't inherit the screen's fade, so each gets it separately.</summary>
    private IEnumerator CoFade(float seconds, Func<float, float, float> alpha)
    {
        var cards = Object.All<ICanvasAlphaSyncer>(Reach.Below, hidden: true);
        for (var t = 0f; ; t = Math.Clamp(t + Dt / seconds, 0, 1))
        {
            SetAlpha(alpha(t, 1));
            foreach (var card in cards) card.SetCanvasAlpha(alpha(t, card.GetCanvasAlpha()));
            yield return null;
            if (t >= 1) yield break;
        }
    }

    private void SetAlpha(float value)
    {
        if (CanvasGroup != null) CanvasGroup.Alpha = value;
    }
}
