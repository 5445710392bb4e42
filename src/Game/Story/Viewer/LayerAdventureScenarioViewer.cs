using Client.Scenes.Menus;
using Plinth.Media.Middleware;
using Scenario;
using ButtonId = Client.Scenes.Adventure.LayerAdventureScenarioViewerButtonId;

namespace Client.Scenes.Adventure;

public enum LayerAdventureScenarioViewerButtonId { None, Menu, Sound, Skip, Auto, Log }

/// <summary>Plays a story from its first line to where it leads. One file per subject: Loading, Skip, End.</summary>
public sealed partial class LayerAdventureScenarioViewer : LayerMenuButtons<ModelAdventure, LayerAdventureScenarioViewerButtonId>
{
    public const string MenuButtonsAnimatorParam = "IsOpen";
    private const string Opened = "IdleOfOpen", Closed = "IdleOfClose";

    [Scene] public ScenarioStarter AdvEngineStarter { get; private set; }
    [Scene] public ScenarioEngine AdvEngine { get; private set; }
    [Scene] public SceneObject? ManagersRoot { get; private set; }
    [Scene] public Animator? MenuButtonsAnimator { get; private set; }
    [Scene] public SceneObject? HeaderObject { get; private set; }
    [Scene] public UGuiToggleImage? AutoButtonImage { get; private set; }
    [Scene] public SceneObject? LogButton { get; private set; }
    [Scene] public SceneObject? SkipButton { get; private set; }
    [Scene] private Label? _titleLabel;
    [Scene] private SceneObject? _away, _leave;

    public LayerAdventureScenarioViewerButtonId ClickedId => Clicked.Id;
    public IAdventureData CurrentData => Model!.SceneMode == AdventureMode.MainStory ? ModelAdventure.MainStoryData! : Model.OtherAdventureData!;
    public bool IsCurrentChapterTutorial => Model!.SceneMode == AdventureMode.MainStory && ModelAdventure.MainStoryData is { Series: 1, Chapter: 0 };
    public string ScenarioAssetBundleName => CurrentData.GetScenarioAssetBundleName();
    public string ScenarioAssetName => CurrentData.GetScenarioAssetName();

    private bool IsOpen => MenuButtonsAnimator?.State.Is(Opened) == true;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerAdventureScenarioViewer>(s, from, "Adventure_ScenarioViewer");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        GameHelper.SetActive(this, true);
        CueManager.AddCueSheetWithCueSheetName("story");
        if (Model!.SceneMode == AdventureMode.MainStory) Fsm.Init(StateMainStoryEnd_(Fsm));
        else Fsm.Init(StateOtherStoryEnd_);
        Fsm.Push(StateIdle_);
        // The cover lifts as the first place folds up.
        PushStateFadeIn(Fsm, 0.15f);
        if (Model.UILoading != null) Fsm.Push(Model.UILoading.CoHide(Model.RootTask));
        Fsm.Push(CoPlayStart());
        Fsm.Push(StateInit_(Fsm));
        Fsm.Push(StateScenarioLoader_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        ModelAdventure.SkipTargetNo = 0;
    }

    public override void OnTickFrame()
    {
        if (!Interactable) Clicked.Clear();
        base.OnTickFrame();
    }

    protected override Camera? CameraOf(Canvas canvas) => ScenarioEngine.CameraOf(canvas, base.CameraOf(canvas));

    private StateStackResult StateIdle_(StateStack s)
    {
        if (AdvEngine.Ended)
        {
            VoiceManager.DetachAnalyzer();
            s.Pull();
            return StateStackResult.Yield;
        }

        if (ModelAdventure.ShowLogButton)
        {
            ModelAdventure.ShowLogButton = false;
            GameHelper.SetActive(LogButton, true);
        }

        GameHelper.SetActive(_away, IsOpen);
        if (!MayClick(ClickedId)) return StateStackResult.Yield;
        SoundManager.PlayCommon("decide_small");
        switch (ClickedId)
        {
            case ButtonId.Menu: MenuButtonsAnimator!.Set(MenuButtonsAnimatorParam, !IsOpen); break;
            case ButtonId.Sound: s.Push(CoSoundOption(s)); break;
            case ButtonId.Skip:
                AdvEngine.Config.AutoPage = false;
                s.Push(StateSkip_(s));
                break;
            case ButtonId.Auto:
                AutoButtonImage?.SetToggle(ModelAdventure.IsAuto = AdvEngine.Config.AutoPage = !AdvEngine.Config.AutoPage);
                break;
            case ButtonId.Log:
                AdvEngine.Ui = UiStatus.Backlog;
                s.Push(StateWaitCloseLog_);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The menu's buttons only work while it is open.</summary>
    private bool MayClick(LayerAdventureScenarioViewerButtonId id) => id switch
    {
        ButtonId.None => false,
        ButtonId.Skip => true,
        ButtonId.Menu => IsOpen || MenuButtonsAnimator?.State.Is(Closed) == true,
        _ => IsOpen,
    };

    private StateStackResult StateWaitCloseLog_(StateStack s)
    {
        if (AdvEngine.Ended || AdvEngine.Ui == UiStatus.Default) s.Pull();
        return StateStackResult.Yield;
    }

    private IEnumerator CoSoundOption(StateStack s)
    {
        if (!AdvEngine.Ended)
        {
            AdvEngine.Config.AutoPage = false;
            LayerAdventureSoundOption.Open(s, this);
            yield return null;
        }

        AdvEngine.Config.AutoPage = ModelAdventure.IsAuto;
    }
}
