namespace Plinth.Devices;

/// <summary>
/// Turns touches into gestures, one a finger, and reads the back key. It hands touches to nobody: screens take them with
/// <see cref="CaptureGesture"/> until it answers null. Widgets see the same touches, and neither takes them from the other.
/// </summary>
public sealed class TouchDispatcher : Singleton<TouchDispatcher>
{
    public const int PointerMax = 10;

    public static TouchConfig Config => NotBuilt.Answer(new TouchConfig());
    public static float TapRadius => Config.TapRadius;
    public static bool IsTouchBegan => NotBuilt.Answer(false);
    public static bool InTouch => NotBuilt.Answer(false);

    /// <summary>The back key was released in this frame and nobody has used that yet.</summary>
    public static bool BackButtonTouched { get => NotBuilt.Answer(false); set => NotBuilt.Answer(); }
    public static IReadOnlyList<Gesture> GestureList => NotBuilt.Answer<Gesture[]>([]);

    public static void Tick(float dt) => NotBuilt.Answer();

    /// <summary>A gesture that has just begun and that nobody has taken, or null.</summary>
    public static Gesture? CaptureGesture() => NotBuilt.Answer<Gesture>();
    public static void ReleaseGesture(Gesture? gesture) => NotBuilt.Answer();
    public static bool TryGetTouchPosition(ref Vector3 position) => NotBuilt.Answer(false);
    public static void AcceptBackButton() => BackButtonTouched = false;
    public static void Reset() => NotBuilt.Answer();
    public static TouchConfig SetConfig(TouchConfig config) => NotBuilt.Answer(config);
}
