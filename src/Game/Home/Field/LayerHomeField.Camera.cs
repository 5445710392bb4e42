using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The camera's way from tab to tab: from the old view over a middle one to the new one.</summary>
public sealed partial class LayerHomeField
{
    private const float DoorSeconds = 0.3f, PassedLight = 0.25f;

    [Scene] private TimelinePlayer? _timeline;
    [Scene] private HomeCameraParams? _views;
    [Scene] private HomeAnimationControlBehaviour? _flight;

    /// <summary>The camera has stopped, and the tab hasn't been opened yet.</summary>
    public bool StoppedTimeline { get; private set; }
    /// <summary>The flight ends at the room's door, which opens meanwhile.</summary>
    public bool IsMyRoomTransition { get; private set; }

    /// <summary>The room's door has opened: the player can't turn back any more.</summary>
    private bool _isAtDoor;
    /// <summary>How bright each place was when the camera left, and will be when it arrives.</summary>
    private readonly List<(Group Place, float From, float To)> _lights = [];

    public void MoveCamera(MenuScenes from, MenuScenes to, bool animate)
    {
        (IsMyRoomTransition, _isAtDoor) = (to == MenuScenes.MyRoom, false);
        if (IsMyRoomTransition) _doTalk = false;
        if (_views != null && _flight != null && Model?.MainCamera != null)
        {
            if (animate && _timeline?.Playing == true) _flight.Turn(_views.Of(to));
            else _flight.Setup(Model.MainCamera, _views.Of(from), _views.Between(from, to), _views.Of(to));
            _flight.Way = animate ? 0 : HomeAnimationControlBehaviour.End;
            Dim(_views.Of(to));
        }

        Puppet2DTalkAssembler.LoadAhead();
        _timeline?.Pause();
        StoppedTimeline = !animate || _timeline == null;
        if (!StoppedTimeline)
        {
            _timeline!.Time = 0;
            _timeline.Play();
        }

        if (Model != null) Model.DoTransitionAnimation = true;
    }

    /// <summary>
    /// Only the place where the camera arrives gets bright, and not before: several in a row would flash, which is dangerous for people with
    /// photosensitive epilepsy.
    /// </summary>
    private void Dim(HomeView? goal)
    {
        _lights.Clear();
        foreach (var place in Field3D?.All<Group>(Reach.Below) ?? [])
        {
            var isGoal = goal is { } view && MathF.Abs(Quaternion.Dot(place.Transform.Rotation, view.Rotation)) > 0.99f;
            _lights.Add((place, place.Light, isGoal ? 1 : PassedLight));
        }

        Shine();
    }

    /// <summary>Places that the camera leaves get dark at once, so that a player who hurries from tab to tab sees none of them bright on the way.</summary>
    private void Shine()
    {
        var share = (_flight?.Way ?? 0) / HomeAnimationControlBehaviour.End;
        foreach (var (place, from, to) in _lights)
            if (place != null) place.Light = float.Lerp(from, to, to > from ? share * share : MathF.Min(1, 2 * share));
    }

    /// <summary>Changes course if the player taps another tab on the way. If that one is still locked, it says so when the camera has arrived.</summary>
    private void TurnWhereTapped()
    {
        var footer = Model?.MenuFooter;
        // A screen over the tab handles its taps itself.
        if (footer?.HasClicked != true || NextLayer?.NextLayer != null || !(StoppedTimeline || _timeline?.Playing == true) || _isAtDoor || Guide.IsStepRunning)
            return;
        var scene = Model!.GetMenuFooterScene((int)footer.GetClickedId());
        object? parcel = scene switch
        {
            MenuScenes.Home => new HomeTopParcel(),
            MenuScenes.FightReception when TutorialConditions.IsSceneOpend(TutorialScene.FightTop) => new FightTopParcel((RankFightParcel?)null),
            MenuScenes.CardMenu => new CardTopParcel(),
            MenuScenes.OpenPack => new ShopTopParcel(),
            MenuScenes.MyRoom when TutorialConditions.IsSceneOpend(TutorialScene.MyRoom) => new MyRoomParcel(),
            _ => null,
        };
        if (parcel == null) return;
        footer.ResetClickedId();
        if (scene == Model.NextScene) return;
        SoundManager.PlayCommon("decide_small");
        footer.SetSelectedButton(scene);
        Model.GoToTab(new(parcel));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_timeline != null) _timeline.Stopped += () => StoppedTimeline = true;
    }

    private void OpenDoor()
    {
        SoundManager.Play(Sounds, "door");
        foreach (var door in Field3D?.All<Animator>(Reach.Below) ?? []) door.Trigger("Open");
    }

    /// <summary>
    /// The clip calls this when the camera's destination has become clear: to enter the room, it goes through the opening door while the cover falls.
    /// </summary>
    [SceneCall]
    private void OnNear()
    {
        // A screen that has opened over the tab meanwhile stays visible; the door waits.
        if (!IsMyRoomTransition || NextLayer?.NextLayer != null) return;
        _isAtDoor = true;
        OpenDoor();
        TransitionController.FadeOut(DoorSeconds);
    }
}
