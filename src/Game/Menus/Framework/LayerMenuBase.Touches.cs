using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>Fingers on the screen. All screens of a scene share what they have caught.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    private const int FirstFinger = 0;

    public Dictionary<int, Gesture> Gestures => Model?.Gestures ?? [];
    public GestureMode GestureMode => First?.Mode ?? GestureMode.None;
    public bool Touched => GestureMode == GestureMode.Began;
    public bool Dragging => GestureMode == GestureMode.Drag;
    public Vector2 TouchStartPos => NotBuilt.Answer(Vector2.Zero);
    public Vector2 TouchCurrentPos => NotBuilt.Answer(Vector2.Zero);
    public Vector2 TouchStartCanvasPos => NotBuilt.Answer(Vector2.Zero);
    public Vector2 TouchCurrentCanvasPos => NotBuilt.Answer(Vector2.Zero);

    private Gesture? First => Gestures.GetValueOrDefault(FirstFinger);

    /// <summary>Takes every finger that nobody has taken yet.</summary>
    public void CaptureGesture() => NotBuilt.Answer();
    /// <summary>Lets go of those that have left the screen.</summary>
    public void ReleaseGesture() => NotBuilt.Answer();
    public void ForceReleaseGesture() => NotBuilt.Answer();

    /// <param name="penetrate">Looks beneath the topmost thing too.</param>
    public T? GetUIComponentAtPosition<T>(Vector2 position, bool penetrate) where T : class => NotBuilt.Answer<T>();
}
