namespace Plinth.Devices;

/// <summary>
/// Turns touches into gestures, one per finger, and reads the back key. It doesn't hand touches out: screens take them with
/// <see cref="CaptureGesture"/> until it returns null. Widgets see the same touches, and neither takes them from the other.
/// </summary>
public sealed class TouchDispatcher : Singleton<TouchDispatcher>
{
    public const int PointerMax = 10;
    private const int PoolMax = PointerMax * 3;

    private static readonly List<Gesture> Live = [], Pool = [];
    private static bool _backHeld, _backWasHeld, _backSpent;

    static TouchDispatcher() => World.Resetting += () =>
    {
        Live.Clear();
        Pool.Clear();
        (_backHeld, _backWasHeld, _backSpent, Config) = (false, false, false, new());
    };

    /// <summary>The settings of gestures that begin from now on.</summary>
    public static TouchConfig Config { get; private set; } = new();
    public static float TapRadius => Config.TapRadius;

    /// <summary>All gestures in order of creation.</summary>
    public static IReadOnlyList<Gesture> GestureList => Live;
    public static bool IsTouchBegan => Live.Exists(g => g.Enabled && g.TouchBegan);
    public static bool InTouch => Live.Exists(g => g.Enabled && g.IsTouching);

    /// <summary>The back key was released in this frame, and nothing has used that yet.</summary>
    public static bool BackButtonTouched
    {
        get => _backWasHeld && !_backHeld;
        set => _backWasHeld &= value;
    }

    protected override void OnCreate() => Persist();

    /// <summary>A gesture that has just begun and hasn't been captured yet, or null.</summary>
    public static Gesture? CaptureGesture()
    {
        var found = Live.Find(g => g.Enabled && g.TouchBegan && !g.Captured);
        if (found != null) found.Captured = true;
        return found;
    }

    public static void ReleaseGesture(Gesture? gesture)
    {
        if (gesture != null) gesture.Captured = false;
    }

    /// <summary>Captures every finger that hasn't been captured yet. After a tap the same finger may be back before the tap is forgotten.</summary>
    public static void Capture(Dictionary<int, Gesture> fingers)
    {
        while (CaptureGesture() is { } gesture) fingers[gesture.Id] = gesture;
    }

    /// <summary>Lets go of fingers that have left the screen, or of all.</summary>
    public static void Release(Dictionary<int, Gesture> fingers, bool all = false)
    {
        for (var id = 0; id < PointerMax && fingers.Count > 0; id++)
            if (fingers.TryGetValue(id, out var gesture) && (all || !gesture.Enabled))
            {
                ReleaseGesture(gesture);
                fingers.Remove(id);
            }
    }

    public static bool TryGetTouchPosition(ref Vector3 position)
    {
        var found = Live.Find(g => g.Enabled && g.TouchBegan);
        position = found?.NativeP0 ?? Vector3.Zero;
        return found != null;
    }

    public static void AcceptBackButton() => BackButtonTouched = false;

    /// <summary>Another screen is on top: a key that is held down was meant for the one before.</summary>
    public static void ForgetBackButton() => (_backSpent, _backHeld, _backWasHeld) = (Input.Held("escape"), false, false);

    public static TouchConfig SetConfig(TouchConfig config)
    {
        var old = Config;
        Config = config;
        return old;
    }

    /// <summary>Releases every gesture and starts it again: a finger still down is a new touch for the screen below.</summary>
    public static void Reset()
    {
        foreach (var gesture in Live.ToArray())
        {
            gesture.Captured = false;
            Recycle(gesture);
            gesture.Init();
        }
    }

    /// <summary>Stopped time stops touches too.</summary>
    public static void Tick(float dt)
    {
        if (dt <= 0) return;
        _backSpent &= Input.Held("escape");
        (_backWasHeld, _backHeld) = (_backHeld, Input.Held("escape") && !_backSpent);
        foreach (var gesture in Live.ToArray())
        {
            if (gesture.Done || !gesture.Mark) Recycle(gesture);
            else gesture.Mark = false;
        }

        foreach (var touch in Input.Touches.Take(PointerMax))
        {
            var pointer = default(Pointer);
            pointer.InitWithTouch(touch);
            Feed(dt, pointer);
        }

        foreach (var gesture in Pool) gesture.Delay(dt);
        if (Pool.Count > PoolMax) Pool.Clear();
    }

    private static void Feed(float dt, Pointer pointer)
    {
        var gesture = Live.Find(g => g.Id == pointer.Id);
        if (gesture == null)
        {
            gesture = NewGesture(pointer);
        }
        else if (pointer.Phase == TouchPhase.Began)
        {
            if (gesture.Captured)
            {
                gesture.Mark = true;
                return;
            }

            gesture.InitWithPointer(pointer);
        }

        if (gesture.Touch(dt, pointer)) gesture.Mark = true;
        else End(gesture);
    }

    /// <summary>A tap close to one that is waiting in the pool goes on counting from it.</summary>
    private static void End(Gesture gesture)
    {
        gesture.Done = true;
        if (!gesture.Tapped) return;
        foreach (var earlier in Pool.Where(g => g.Tapped && Vector3.Distance(g.TargetP1, gesture.TargetP1) < TapRadius))
        {
            gesture.TapCount = earlier.TapCount + 1;
            earlier.Init();
        }
    }

    private static Gesture NewGesture(Pointer pointer)
    {
        var gesture = Pool.Find(g => !g.Tapped && !g.Captured);
        if (gesture == null)
        {
            gesture = new(pointer, Config);
        }
        else
        {
            Pool.Remove(gesture);
            gesture.InitWithPointer(pointer);
        }

        Live.Add(gesture);
        return gesture;
    }

    private static void Recycle(Gesture gesture)
    {
        gesture.Done = true;
        gesture.Enabled = false;
        Live.Remove(gesture);
        Pool.Add(gesture);
    }
}
