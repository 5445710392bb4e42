using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>
/// An area that reads the gestures of its screen: it finds out whether a finger came down here, and calls a handler for what the finger does.
/// A finger that moves here clicks nothing.
/// </summary>
public class UIEventPanel : Component
{
    private static readonly Dictionary<int, Gesture> None = [];
    private List<Hit> _hits = [];

    /// <summary>Off: only touches whose topmost hit is this panel count.</summary>
    [Scene] public bool IsPenetrate = true;

    public IReadOnlyDictionary<int, Gesture> Gestures { get; private set; } = None;
    /// <summary>The current finger came down here.</summary>
    public bool TouchedPanel { get; protected set; }

    private Gesture? First => Gestures.GetValueOrDefault(0);
    public GestureMode GestureMode => First?.Mode ?? GestureMode.None;
    public bool GestureDone => First?.Done ?? true;
    public bool Touched => GestureMode == GestureMode.Began;
    public bool Touching => !GestureDone;
    public bool Dragging => GestureMode == GestureMode.Drag;
    public Vector2 TouchStartPos => First is { } g ? new(g.P0.X, g.P0.Y) : default;
    public Vector2 TouchCurrentPos => First is { } g ? new(g.P1.X, g.P1.Y) : default;

    protected virtual void OnTouched() { }
    protected virtual void OnDrag() { }
    protected virtual void OnPress() { }
    /// <summary>Called before each of the four below.</summary>
    protected virtual void OnEndDrag() { }
    protected virtual void OnTap() { }
    protected virtual void OnLongTap() { }
    protected virtual void OnFlick() { }
    protected virtual void OnSwipe() { }
    protected virtual void OnRelease() { }

    protected override void OnCreate()
    {
        Object.GetOrAdd<SwipeArea>();
        // Gaps between its widgets can be touched, too.
        if (Object.Get<Graphic>() == null) Object.Add<TouchArea>();
    }

    /// <summary>Called once a frame, with the screen's gestures.</summary>
    public virtual void OnUpdate(IReadOnlyDictionary<int, Gesture>? gestures)
    {
        if (gestures == null) return;
        Gestures = gestures;
        if (Touched && Group.Unlocked(Object))
        {
            var panel = GetUIComponentAtPosition<UIEventPanel>(TouchCurrentPos, IsPenetrate);
            if (panel == null) return;
            TouchedPanel |= panel == this;
        }

        if (!TouchedPanel) return;
        if (Touching) Follow();
        else LetGo();
    }

    /// <summary>Leaves what the current finger does to something else.</summary>
    public void Forgo() => TouchedPanel = false;

    private void Follow()
    {
        switch (GestureMode)
        {
            case GestureMode.Began: OnTouched(); break;
            case GestureMode.Press: OnPress(); break;
            case GestureMode.Drag: OnDrag(); break;
            case GestureMode.LongTap: OnLongTap(); break;
        }
    }

    /// <summary>A gesture that was taken away no longer has a mode, but its drag still ends.</summary>
    private void LetGo()
    {
        TouchedPanel = false;
        OnEndDrag();
        switch (GestureMode)
        {
            case GestureMode.Release: OnRelease(); break;
            case GestureMode.Flick: OnFlick(); break;
            case GestureMode.Swipe: OnSwipe(); break;
            case GestureMode.Tap: OnTap(); break;
        }
    }

    public void RaycastAll(Vector2 point) => _hits = Input.HitsAt(point);

    /// <summary>The topmost panel under a point, if it is a <typeparamref name="T"/>. Without <paramref name="penetrate"/> nothing may cover it.</summary>
    public T? GetUIComponentAtPosition<T>(Vector2 point, bool penetrate) where T : class
    {
        RaycastAll(point);
        foreach (var hit in penetrate ? _hits : _hits.Take(1))
        {
            if (hit.Object.Get<T>() is T found) return found;
            if (hit.Object.Get<UIEventPanel>() != null) return null;
        }

        return null;
    }
}
