using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>The finger that the procedures read, and what is under it.</summary>
public sealed partial class SceneFight
{
    public Gesture? Gesture { get; private set; }
    public bool DragEnabled = true;
    public bool LongTapEnable = true;
    /// <summary>Dropped by the last drag.</summary>
    public CardNodes? DroppedCard;

    public bool TouchBegan => Gesture?.TouchBegan == true;
    public bool IsTouching => Gesture?.IsTouching == true;
    public bool IsDragging => Gesture?.IsDragging == true;
    public bool Tapped => Gesture?.Tapped == true;
    public bool LongTapped => Gesture?.LongTapped == true;
    public bool Flicked => Gesture?.Flicked == true;
    public bool TouchEnded => Gesture?.Released != false;

    public CardNodes? SelectedCard { get => Model!.SelectedCard; set => Model!.SelectCard(value); }
    public CardNodes? DraggingCard { get => Model!.DraggingCard; set => Model!.DragCard(value); }
    public CardNodes? BrowsingCard { get => Model!.BrowsingCard; set => Model!.BrowseCard(value, UnitInfoMode.Default); }
    public CardNodes? MemorizedCard { get => Model!.MemorizedCard; set => Model!.MemorizeCard(value); }
    public CardNodes? AimedCard { get => Model!.AimedCard; set => Model!.AimCard(value); }
    public CircleController? DroppedCircle { get => Model!.DroppedCircle; set => Model!.DropCircle(value); }

    public bool IsMenuButtonClicked(MenuButtonId id) => Model!.SelectedMenuButtonId == id;

    /// <summary>What is there on the board. A screen above it that is already fading is ignored.</summary>
    public BehaviourProxy? GetProxyAtNativePosition(Vector2 position) => IsFading
        ? RaycastAll(position).Find(hit => !hit.Object.All<SceneLayerBase>(Sixfold.Engine.Reach.Above).Contains(Model!.FocusedLayer!)).Graphic?.Object.Get<BehaviourProxy>()
        : GetComponentAtScreenPosition<BehaviourProxy>(position);

    public CardNodes? GetCardNodesAtNativePosition(Vector2 position) => BoardTouch.Card(GetProxyAtNativePosition(position));
    public CircleController? GetCircleAtNativePosition(Vector2 position) => BoardTouch.Circle(GetProxyAtNativePosition(position));
    public CardNodes? GetFieldCardAtNativePosition(Vector2 position) => BoardTouch.FieldCard(GetProxyAtNativePosition(position));

    public BehaviourProxy? GetProxyAtNativePosition() => Finger is { } at ? GetProxyAtNativePosition(at) : null;
    public CardNodes? GetCardNodesAtNativePosition() => Finger is { } at ? GetCardNodesAtNativePosition(at) : null;
    public CircleController? GetCircleAtNativePosition() => Finger is { } at ? GetCircleAtNativePosition(at) : null;
    public CardNodes? GetFieldCardAtNativePosition() => Finger is { } at ? GetFieldCardAtNativePosition(at) : null;

    /// <summary>
    /// What a finger aimed at. The camera may have moved since: on the board it is what was there then; panels and the hand stay in their places.
    /// </summary>
    private BehaviourProxy? GetMeant(Vector3 finger)
    {
        var at = new Vector2(finger.X, finger.Y);
        var proxy = GetProxyAtNativePosition(at);
        var isOnBoard = proxy == null || BoardTouch.Circle(proxy) != null;
        var camera = Model!.CameraControl;
        return isOnBoard && camera != null ? GetProxyAtNativePosition(camera.Follow(at, Model.MainCamera!)) : proxy;
    }

    private Vector2? Finger => Gesture == null ? null : new(Gesture.P1.X, Gesture.P1.Y);
    /// <summary>A tap there is for the button alone, and doesn't close the hand.</summary>
    private bool IsOnButton => Finger is { } at && RaycastAll(at).FirstOrDefault().Graphic?.Object.All<Button>(Sixfold.Engine.Reach.Above).Count > 0;
    private bool IsOnPanel => Finger is { } at && RaycastAll(at).FirstOrDefault().Graphic?.Object.All<UIUnitInfo>(Sixfold.Engine.Reach.Above).Count > 0;
    private bool HasFocus => Model!.FocusedLayer is var layer && (layer == null || layer == this) || IsFading;
    private bool IsFading => Model!.FocusedLayer is LayerFightBase { PassesTouches: true };

    private void CaptureGesture()
    {
        if (HasFocus && Gesture == null) Gesture = TouchDispatcher.CaptureGesture();
    }

    private void UpdateGesture()
    {
        if (!HasFocus || Gesture is { Done: true } or { Captured: false }) ReleaseGesture();
    }

    private void ReleaseGesture()
    {
        if (Gesture != null) TouchDispatcher.ReleaseGesture(Gesture);
        Gesture = null;
        _finger.EndTouch();
    }

    private void UpdateCamera()
    {
        if (!IsMenuButtonClicked(MenuButtonId.Camera)) return;
        SoundManager.PlayCommon("decide_small");
        Model!.ToggleCameraAngle();
        Model.Explain(Model.CameraControl?.IsMustOrtho == true ? InterfaceInfo.Told_Overlook : InterfaceInfo.Told_Follow);
    }
}
