using Plinth.Devices;

namespace Client.Scenes.Fight;

/// <summary>A screen of the fight. While it has the player's attention it follows one finger, and knows what is under it.</summary>
public abstract class LayerFightBase : SceneLayer<ModelFight>
{
    public FightContext? Context { get; private set; }
    public Gesture? Gesture { get; private set; }
    /// <summary>It needs no more input: touches are meant for the board again.</summary>
    public bool PassesTouches { get; protected set; }

    public bool Tapped => Gesture?.Tapped == true;
    public bool IsDragging => Gesture?.IsDragging == true;
    public bool IsTouching => Gesture?.IsTouching == true;
    public bool TouchBegan => Gesture?.TouchBegan == true;
    public bool LongTapped => Gesture?.LongTapped == true;
    public bool Flicked => Gesture?.Flicked == true;
    public bool TouchEnded => Gesture?.Released != false;

    /// <summary>The drag goes up or down, even at a slant: only one within 30° of horizontal goes sideways.</summary>
    protected bool IsUpright => MathF.Abs(Gesture?.Dot(Vector3.UnitY, 25) ?? 0) >= 0.5f;
    /// <summary>The finger is on a card's details, which have buttons and texts of their own.</summary>
    protected bool IsTouchingPanel => Touched?.Object.All<FightWidget>(Reach.Above).Count > 0;
    protected bool IsTouchingButton => Touched?.Object.All<Button>(Reach.Above).Count > 0;
    /// <summary>The topmost graphic under the finger.</summary>
    protected Graphic? Touched => Finger is { } at ? RaycastAll(at).FirstOrDefault().Graphic : null;

    private Vector2? Finger => Gesture == null ? null : new(Gesture.P1.X, Gesture.P1.Y);

    public override void Initialize(object?[]? argv)
    {
        PassesTouches = false;
        base.Initialize(argv);
    }

    public override void SetModel(SceneModel? model)
    {
        base.SetModel(model);
        if (Model != null) Context = Model.Context;
    }

    protected override Camera? CameraOf(Canvas canvas) => Model?.MenuCamera;

    public override void Reset()
    {
        base.Reset();
        ReleaseGesture();
    }

    public override void OnTickFrame()
    {
        CaptureGesture();
        base.OnTickFrame();
        UpdateGesture();
    }

    public BehaviourProxy? GetProxyAtNativePosition(Vector2 position) => GetComponentAtScreenPosition<BehaviourProxy>(position);
    public CardNodes? GetCardNodesAtNativePosition(Vector2 position) => BoardTouch.Card(GetProxyAtNativePosition(position));
    public CircleController? GetCircleAtNativePosition(Vector2 position) => BoardTouch.Circle(GetProxyAtNativePosition(position));
    public CardNodes? GetFieldCardAtNativePosition(Vector2 position) => BoardTouch.FieldCard(GetProxyAtNativePosition(position));

    public BehaviourProxy? GetProxyAtNativePosition() => Finger is { } at ? GetProxyAtNativePosition(at) : null;
    public CardNodes? GetCardNodesAtNativePosition() => BoardTouch.Card(GetProxyAtNativePosition());
    public CircleController? GetCircleAtNativePosition() => BoardTouch.Circle(GetProxyAtNativePosition());
    public CardNodes? GetFieldCardAtNativePosition() => BoardTouch.FieldCard(GetProxyAtNativePosition());

    [SceneCall] public void OnMenuButtonClicked(MenuButtonId value) => Model?.OnMenuButtonClicked(value);

    /// <summary>Hides the board behind an opaque screen, where it can't be seen anyway.</summary>
    protected void ShowBoard(bool shown)
    {
        GameHelper.SetActive(Model?.MainCamera, shown);
        GameHelper.SetActive(Model?.UICamera, shown);
    }

    /// <summary>The place of a dragged card, from the screen's centre. It stays on the screen.</summary>
    /// <param name="lift">How far above the finger, in heights of a card.</param>
    /// <param name="lowest">The lowest place, in heights of a card.</param>
    protected Vector3 PlaceAtFinger(float lift, float lowest = 0)
    {
        var (card, screen, at) = (FightDefines.CardSize, Director.TargetScreenSize, Gesture!.TargetP1);
        return new(Math.Clamp(at.X, card.X / 2, screen.X - card.X / 2) - screen.X / 2, Math.Clamp(at.Y + lift * card.Y, lowest * card.Y, screen.Y - card.Y / 2) - screen.Y / 2, 0);
    }

    private void CaptureGesture()
    {
        if (Model != null && Model.FocusedLayer == this && Gesture == null && !PassesTouches) Gesture = TouchDispatcher.CaptureGesture();
    }

    private void UpdateGesture()
    {
        if (Model == null) return;
        var hasFocus = Model.FocusedLayer == null || Model.FocusedLayer == this;
        if (!hasFocus || Gesture is { Done: true } or { Captured: false }) ReleaseGesture();
    }

    protected void ReleaseGesture()
    {
        if (Gesture != null) TouchDispatcher.ReleaseGesture(Gesture);
        Gesture = null;
    }
}
