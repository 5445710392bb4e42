using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>
/// One of the four screens over the home field. What they have in common works the same everywhere; each adds only its own buttons in <see cref="Act"/>.
/// </summary>
/// <typeparam name="TButton">The names of its buttons. Some are handled here: see <see cref="ActAlike"/>.</typeparam>
public abstract class LayerHomeTab<TButton> : LayerHomeBase where TButton : struct, Enum
{
    /// <summary>Seconds for which a tap is kept while the tab still rises or another screen leaves: a quick tap is handled as soon as possible.</summary>
    private const float Moment = 0.5f;
    /// <summary>How dark the cover may be while taps count: players don't aim at what it hides.</summary>
    private const float Dark = 0.5f;
    private const string Banner = "HomeBannerEvent", Locked = "FGLocked";

    private protected readonly Clicked<TButton> Clicked = new();
    private int _seen;
    /// <summary>The player's level for which the tab currently shows what is open.</summary>
    private int _grade;
    private float _kept;
    private bool _isListening;
    private bool _isOpening;

    protected abstract HomeTopScene Tab { get; }
    private static int Grade => gv.Instance?.My?.Fg ?? 0;

    private bool IsTapped => !EqualityComparer<TButton>.Default.Equals(Clicked.Id, default)
        || Model?.MenuHeader?.GetClickedId() is not (null or MenuHeaderButtonId.None)
        || Model?.MenuFooter?.GetClickedId() is not (null or MenuFooterButtonId.None);

    /// <summary>What the tab's own buttons do. The stack's top is the idle state.</summary>
    protected abstract void Act(StateStack s, TButton button);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ShouldTalk = true;
        Clicked.Clear();
        SetPresentBadge();
        GetRecommendedQuest();
        (_seen, _isOpening, _grade) = (Model!.Reader.Version, true, Grade);
        Fsm.Init(StateIdle_);
        PushStateBegin(Fsm);
        Fsm.Push(StateUIAnimation_);
    }

    /// <summary>What happens between the moment when the tab appears and the first tap. What is pushed last runs first.</summary>
    protected virtual void PushStateBegin(StateStack s)
    {
        PushStateCheckTutorial(s);
        PushStateSetHomeBannerList(s);
        s.Push(StateArrive_);
    }

    /// <summary>The visit may have been meant for another screen: it opens first, before any character speaks.</summary>
    private protected StateStackResult StateArrive_(StateStack s)
    {
        s.Pull();
        PushStateFadeIn(s, 0.15f);
        // The contents are taken out first: if they stayed in the model, they would open again.
        var contents = Model!.Parcel?.Contents;
        Model.Parcel = null;
        // While the guide is leading, nothing reopens by itself.
        if (contents is null or MenuScenes || (Guide.IsStepRunning && contents is (DrawersParcel or QuestParcel or MissionParcel)))
            return StateStackResult.Continue;
        ShouldTalk = false;
        PushStateTransitionSubScene(s, contents);
        return StateStackResult.Continue;
    }

    public override void OnTickFrame()
    {
        DoInput();
        if (_seen != Model!.Reader.Version) Refresh();
        HomeBannerController?.Tick(Gestures);
        _isListening = false;
        base.OnTickFrame();
        _kept = _isListening || !IsTapped ? 0 : _kept + Director.RealTime;
        if (_isListening || _kept > Moment) ForgetTaps();
    }

    public override void PushLayer(SceneLayerBase? layer)
    {
        ForgetTaps();
        base.PushLayer(layer);
    }

    public override void DoInput()
    {
        CaptureGesture();
        if (_isOpening && !(TransitionController.ITransition?.GetRatio() > Dark)) Interactable = true;
        if (!Interactable) Clicked.Clear();
        base.DoInput();
        if (!Guide.CheckClicked(Clicked.Id)) Clicked.Clear();
        ReleaseGesture();
    }

    public override void Reset()
    {
        base.Reset();
        ForceReleaseGesture();
        SetModel(null);
    }

    // The button of the current tab only makes its sound.
    public override bool PushStateHome(StateStack s, HomeTopParcel? parcel = null) => Tab != HomeTopScene.Home && base.PushStateHome(s, parcel);
    public override bool PushStateFight(StateStack s, FightTopParcel? parcel = null) => Tab != HomeTopScene.Fight && base.PushStateFight(s, parcel);
    public override bool PushStateCard(StateStack s, CardTopParcel? parcel = null) => Tab != HomeTopScene.Card && base.PushStateCard(s, parcel);
    public override bool PushStateShop(StateStack s, ShopTopParcel? parcel = null) => Tab != HomeTopScene.Shop && base.PushStateShop(s, parcel);

    /// <summary>The banner of an event that isn't open yet says so at once, whatever else was tapped.</summary>
    public override bool OnSelectedHomeBanner(ModelHomeBanner banner)
    {
        if (base.OnSelectedHomeBanner(banner)) return true;
        var isLocked = banner.IsEventBanner && !TutorialConditions.IsSceneOpend(TutorialScene.EventBanner);
        if (isLocked) Clicked.Clear();
        else if (!Interactable || !EqualityComparer<TButton>.Default.Equals(Clicked.Id, default)) return false;
        Clicked.Take(isLocked ? Locked : Banner);
        return true;
    }

    protected override void TransitionOut() => MoveThings("Out", Model!.TopUIAnimators.GetValueOrDefault(Tab));

    protected override void PushStateShowQuestPostProcess(StateStack s)
    {
        _grade = Grade;
        base.PushStateShowQuestPostProcess(s);
    }

    /// <summary>Updates the tab: something has been read in the background.</summary>
    protected virtual void Refresh()
    {
        _seen = Model!.Reader.Version;
        GetRecommendedQuest();
        SetPresentBadge();
        SetupHomeBanner();
    }

    [SceneCall] private void OnClickedButton(string name) => Clicked.Take(name, Interactable);

    private StateStackResult StateUIAnimation_(StateStack s)
    {
        s.Pull();
        if (UIAnimator != null) Model!.TopUIAnimators.TryAdd(Tab, UIAnimator);
        MoveThings("In", UIAnimator);
        return StateStackResult.Continue;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        (_isOpening, _isListening) = (false, true);
        if (s.Began)
        {
            Trail.Current.Forget();
            LayerHomeField?.SetDoTalk(true);
            SpeakAgain();
            // Any screen that was open may have changed what the player should do next.
            GetRecommendedQuest();
            if (SeasonHelper.HasSeasonChanged())
            {
                s.Push(SqStateFightSeasonChange(s));
                return StateStackResult.Yield;
            }
        }

        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        if (_grade != Grade)
        {
            // The tasks were opened over another screen.
            s.Check = false;
            PushStateShowQuestPostProcess(s);
        }
        else if (s.Check)
        {
            s.Check = false;
            PushStateCheckTutorial(s);
        }
        else if (EqualityComparer<TButton>.Default.Equals(Clicked.Id, default))
        {
            if (!ActUnasked(s)) PushStateClickedBars(s);
        }
        else if (!IsClosed(s, $"{Clicked.Id}") && !ActAlike(s, $"{Clicked.Id}"))
        {
            Act(s, Clicked.Id);
        }

        return StateStackResult.Yield;
    }

    private void ForgetTaps()
    {
        Clicked.Clear();
        Model?.MenuHeader?.ResetClickedId();
        Model?.MenuFooter?.ResetClickedId();
    }

    /// <summary>Acts without a tap on a button. False: there was nothing to do.</summary>
    protected virtual bool ActUnasked(StateStack s) => false;

    private bool ActAlike(StateStack s, string button)
    {
        if (button == "NextQuest") button = NextButton;
        if (button is "PresentBox" or "NextQuest" or "Menu") SoundManager.PlayCommon("decide_small");
        // A player who comes back may have unlocked the next step of the tutorial.
        if (button is "PresentBox" or "Mission") s.Check = true;
        switch (button)
        {
            case "Mission": PushStateMission(s, null); return true;
            case "PresentBox": PushStatePresentBox(s, null); return true;
            case "NextQuest": s.Push(StateShowQuest(s)); return true;
            case "Menu": PushStateMenu(s); return true;
            case Banner: PushStateSelectedHomeBanner(s); return true;
            case Locked: PushStateLocked(s, TutorialScene.EventBanner); return true;
            default: return false;
        }
    }
}
