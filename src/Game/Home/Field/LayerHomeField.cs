using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

public enum LayerHomeFieldEventId { None, NextSceneTransition, ParcelTransition }

/// <summary>
/// The place with the figures, below all tabs; it lives as long as the scene. It takes the camera from tab to tab and opens the tab's
/// screen over itself. Only the top screen ticks, but <see cref="OnFrame"/> always runs: that is how it notices where a tab sends it.
/// One file per subject: Entry, Ahead, Camera.
/// </summary>
public sealed partial class LayerHomeField : LayerHomeBase
{
    private const string Sounds = "home";

    [Scene] private HomeCharacterManager? _characters;
    private bool _doTalk = true;

    public LayerHomeFieldEventId EventId { get; private set; }

    /// <summary>Whether a touched figure answers.</summary>
    public bool DoTalk => _doTalk && !Guide.IsStepRunning && Model != null && _characters != null && !_characters.IsTalking
        && !(Model.CurrentTopScene == HomeTopScene.Home && _characters.StatusFriendFight) && _timeline != null && !_timeline.Playing;

    public void SetDoTalk(bool doTalk) => _doTalk = doTalk;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeField>(s, from, "Home_Field");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        HomeCharacterManager = _characters;
        CueManager.Register(Sounds, Sounds + ".acb");
        GameHelper.SetActive(this, true);
        Fsm.Init(StateIdle_);
        Fsm.Push(CoEnter(Fsm));
        Fsm.Push(StatePrepare_);
        PushStateFadeOut(Fsm, 0.15f, false);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        CueManager.Unregister(Sounds);
    }

    public override void DoInput()
    {
        EventId = !Interactable ? LayerHomeFieldEventId.None
            : StoppedTimeline && !IsLoadingAhead ? LayerHomeFieldEventId.NextSceneTransition
            : Model!.Parcel != null ? LayerHomeFieldEventId.ParcelTransition
            : LayerHomeFieldEventId.None;
        if (EventId == LayerHomeFieldEventId.None) base.DoInput();
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
        if (Model != null && Model.ShouldTalk)
        {
            _characters?.StartTalk(Model.NextScene);
            Model.ShouldTalk = false;
        }

        EventId = LayerHomeFieldEventId.None;
    }

    protected override Camera? CameraOf(Canvas canvas) => canvas.InSpace ? Model?.MainCamera : Model?.UICamera;

    protected override void OnFrame()
    {
        LoadAhead();
        ExpectNear();
        TurnWhereTapped();
        if (Model != null && Model.HomeTransitionTrigger && ModelHome.SceneOf(Model.HomeTopParcel?.Contents) is { } tab) TransitionTopParcel_(tab);
        Shine();
    }

    [SceneCall]
    private void OnTouchedCharacter()
    {
        if (DoTalk) _characters!.StartTalk(Model!.NextScene);
        else if (_doTalk && Model != null) _characters?.Flinch(Model.NextScene);
    }

    private void TransitionTopParcel_(MenuScenes scene)
    {
        Model!.NextScene = scene;
        MoveCamera(Model.PrevScene, scene, Model.DoTransitionAnimation);
        Model.PrevScene = scene;
        _characters?.ShowCharacter(scene);
        _characters?.SkipTalk();
        Model.HomeTransitionTrigger = false;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (EventId == LayerHomeFieldEventId.ParcelTransition)
        {
            // The contents are taken out first: if they stayed in the model, they would open again.
            var contents = Model!.Parcel?.Contents;
            Model.Parcel = null;
            PushStateTransitionSubScene(s, contents);
        }
        else if (EventId == LayerHomeFieldEventId.NextSceneTransition)
        {
            StoppedTimeline = false;
            Model!.CurrentTopScene = MenuScenesToTopScene(Model.NextScene);
            if (Model.CurrentTopScene != HomeTopScene.None) Trail.Current.Tab = Model.CurrentTopScene;
            PushStateTransition_(s, Model.CurrentTopScene);
        }

        return StateStackResult.Yield;
    }

    /// <summary>Opens the tab's screen once the camera has arrived. The only destination that isn't a tab is the room, which has its own scene.</summary>
    private void PushStateTransition_(StateStack s, HomeTopScene tab)
    {
        if (ScreenOf(tab) is not { } screen)
        {
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.MyRoom, new(new MyRoomParcel()));
            PushStateFadeOut(s, DoorSeconds, false);
            _characters?.SkipTalk();
            return;
        }

        OpenTab(s, this, screen, Model!.HomeTopParcel?.Contents);
        _characters?.PushStateChangeTalkCharacter(s, tab);
        Model.MenuFooter?.SetSelectedButton(tab);
        if (tab == HomeTopScene.Home) _characters?.SetStatusFriendFight(LayerHomeTop.Invitation != null);
        if (tab == HomeTopScene.Fight) Model.HomeTopParcel = null;
    }
}
