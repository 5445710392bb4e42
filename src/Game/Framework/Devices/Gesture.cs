namespace Plinth.Devices;

public enum GestureMode
{
    Invalid = -1,
    None,
    Began,
    Press,
    Release,
    Drag,
    Flick,
    Swipe,
    LongTap,
    Tap,
}

/// <summary>One touch as the dispatcher sees it. Pixels of the screen, z 0.</summary>
public struct Pointer
{
    public int Id;
    public TouchPhase Phase;
    public Vector3 Position;

    public void Init(int id, TouchPhase phase, Vector3 position) => (Id, Phase, Position) = (id, phase, position);
    public void InitWithTouch(Touch touch) => Init(touch.Id, touch.Phase, new(touch.Position, 0));
}

/// <summary>What one finger does. Screens capture it, read it in later frames and let it go once it isn't <see cref="Enabled"/> any more.</summary>
public sealed partial class Gesture
{
    public GestureMode Mode { get; private set; }
    public int Id { get; private set; }
    public bool Done { get; private set; }
    public bool Enabled { get; private set; }
    public bool Captured { get; private set; }
    public float TouchTimer { get; private set; }
    public float ModeTimer { get; private set; }
    /// <summary>1 for a single tap, 2 for a double one.</summary>
    public int TapCount { get; private set; }
    public Vector3 NativeP0 { get => NotBuilt.Answer(Vector3.Zero); set => NotBuilt.Answer(); }
    public Vector3 NativeP1 { get => NotBuilt.Answer(Vector3.Zero); set => NotBuilt.Answer(); }
    public Vector3 P0 => NativeP0;
    public Vector3 P1 => NativeP1;
    public Vector3 TargetP0 => NotBuilt.Answer(Vector3.Zero);
    public Vector3 TargetP1 { get => NotBuilt.Answer(Vector3.Zero); set => NotBuilt.Answer(); }
    public float Magnitude { get; private set; }
    public Vector3 InitialDir { get; private set; }
    public float MoveDelta { get; private set; }
    public float MaxDistance { get; private set; }

    public bool TouchBegan => Mode == GestureMode.Began;
    public bool Released => Mode is GestureMode.Release or GestureMode.Tap;
    public bool IsTouching => Mode is GestureMode.Began or GestureMode.Press or GestureMode.Drag or GestureMode.LongTap;
    public bool IsDragging => Mode == GestureMode.Drag;
    public bool Tapped => Mode == GestureMode.Tap;
    public bool LongTapped => Mode == GestureMode.LongTap;
    public bool Flicked => Mode == GestureMode.Flick;

    /// <summary>How far the drag goes the way of <paramref name="v"/>: 1 exactly, -1 against it, 0 while it is shorter than <paramref name="m"/>.</summary>
    public float Dot(Vector3 v, float m) => NotBuilt.Answer(0f);

    /// <summary>Distance and direction count from here on.</summary>
    public void ResetP0(Vector3 position) => NotBuilt.Answer();
}
