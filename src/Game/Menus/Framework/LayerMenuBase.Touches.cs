using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>Fingers on the screen. All screens of a scene share the touches that they have caught.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    public Dictionary<int, Gesture> Gestures => Model?.Gestures ?? [];
    public GestureMode GestureMode => First?.Mode ?? GestureMode.None;
    public bool Touched => GestureMode == GestureMode.Began;
    public bool Dragging => GestureMode == GestureMode.Drag;

    public Vector2 TouchStartPos => Flat(First?.P0);
    public Vector2 TouchCurrentPos => Flat(First?.P1);
    /// <summary>Where the first finger came down, and where it is now, relative to the canvas's centre.</summary>
    public Vector2 TouchStartCanvasPos => OnCanvas(First?.TargetP0);
    public Vector2 TouchCurrentCanvasPos => OnCanvas(First?.TargetP1);

    private Gesture? First => Gestures.GetValueOrDefault(0);

    public void CaptureGesture() => TouchDispatcher.Capture(Gestures);

    /// <summary>Lets go of fingers that have left the screen.</summary>
    public void ReleaseGesture() => TouchDispatcher.Release(Gestures);

    public void ForceReleaseGesture() => TouchDispatcher.Release(Gestures, all: true);

    /// <param name="position">In pixels of the screen.</param>
    /// <param name="penetrate">Also looks below the topmost object.</param>
    public T? GetUIComponentAtPosition<T>(Vector2 position, bool penetrate) where T : class =>
        RaycastAll(position).Take(penetrate ? int.MaxValue : 1).Select(hit => hit.Object.Get<T>()).FirstOrDefault(EngineObject.Alive);

    private static Vector2 Flat(Vector3? place) => place is { } p ? new(p.X, p.Y) : Vector2.Zero;

    private static Vector2 OnCanvas(Vector3? place) => place == null ? Vector2.Zero : Flat(place - Director.TargetScreenSize / 2);
}
