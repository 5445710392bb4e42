using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>
/// A scene outside the fight. It loads what its bars need, starts its music, and watches for a new day while nothing else happens.
/// Derived scenes override StateInit and StateIdle; their parcel waits in the model.
/// </summary>
public partial class SceneMenuBase : SceneFrame<ModelMenuBase>, IParcelRecipient, IOpener
{
    private const float MusicFade = 0.25f;
    private static readonly PerWorld<int> Homecomings = new(() => 0);

    [Scene] public bool UseMenuHeader, UseMenuFooter;
    /// <summary>The parent of the bars: over the scene's screens and below its dialogs.</summary>
    [Scene] public Transform? UIParent;

    private SceneLayerBase? _top;

    /// <summary>Lists judder at 30.</summary>
    public SceneMenuBase() => TargetFps = 60;

    Opener IOpener.Opener => Model!.OpenerFor(this);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Model != null) Model.Scene = this;
        SystemUI.SetProcessingIndicatorActive(true);
    }

    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        SceneHelper.UnloadInactiveScenes();
        if (!SharedStateDelegates.PushStateTransitionToBootUp(Fsm, Name)) Initialize(Fsm);
        return true;
    }

    /// <summary>Receives the parcel, after the first tick and before <see cref="StateInit"/>: until then the scene is loading.</summary>
    public virtual void OnReceiveParcel(Parcel? parcel)
    {
        if (Model != null) Model.Parcel = parcel;
    }

    public override void Tick()
    {
        if (_top != TickLayer) ForgetInput();
        Model?.RootTask?.OnEnterFrame();
        base.Tick();
        LiftBars();
        Model?.RootTask?.Tick(Director.DeltaTime);
        Model?.RootTask?.OnLeaveFrame();
        WatchCover();
    }

    /// <summary>What is pushed last runs first: login, guide, loading, StateInit, and from then on StateIdle.</summary>
    protected virtual void Initialize(StateStack s)
    {
        CueManager.TakeSnapshot();
        s.Init(StateIdle);
        s.Push(StateInit);
        if (UseMenuHeader || UseMenuFooter) Model!.Bundles.Add(BarsBundle, new());
        var cue = MenuDefines.MusicOf(Model!.CurrentMenuScene);
        // Players come home more often than anywhere else: each time, its tune starts with the next of its four sections.
        var beginning = Model.CurrentMenuScene == MenuScenes.Home ? Homecomings.Value++ % 4 / 4f : 0;
        if (cue != "") MusicManager.RequestPlay(new("bgm", cue, CueingType.Cliff, MusicFade, 1) { Beginning = beginning });
        SharedStateDelegates.PushStateAssetLoader(s, Model.Bundles, _ => StandBars());
        if (GameData.HasTutorialStoryFinished) TutorialManager.Instance.Prepare(s);
        // Players come from the title; a scene that is opened alone logs in here.
        if (!GameData.IsLoggedIn) s.Push(CoLogin(s));
    }

    private static IEnumerator CoLogin(StateStack s)
    {
        SharedStateDelegates.PushStateLoginSequence(s);
        yield return null;
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
        yield return null;
    }

    protected virtual StateStackResult StateInit(StateStack s)
    {
        s.Pull();
        return StateStackResult.Yield;
    }

    protected virtual StateStackResult StateIdle(StateStack s)
    {
        MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s);
        return StateStackResult.Yield;
    }

    /// <summary>Leaves an online fight room: a player who has gone elsewhere doesn't stay there.</summary>
    protected static void LeaveOnlineRoom()
    {
        var rooms = Director.CommManager;
        if (rooms == null || !rooms.Connected) return;
        rooms.RemovePlayerCustomProperties();
        rooms.Disconnect();
    }

    /// <summary>Removes the scene's own layer, after a fade.</summary>
    protected StateStackResult StatePullLayer(StateStack s)
    {
        if (!s.Began || Model == null) PullLayer();
        return StateStackResult.Yield;
    }

    /// <summary>Whether a new day has begun, which only the home screen greets.</summary>
    protected bool IsDateChangeByForcedHome_() => Model?.CurrentMenuScene != MenuScenes.Home && GameData.IsServerDateChanged;
}
