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

/// <summary>
/// What one finger does. Screens capture it, read it in later frames and let it go once it isn't <see cref="Enabled"/> any more.
/// It keeps mode and positions until it is reused: lists read a flick one frame later.
/// </summary>
public sealed partial class Gesture
{
    private Vector3 _nativeP0, _nativeP1, _targetP1;

    internal Gesture(Pointer pointer, TouchConfig config)
    {
        Config = config;
        InitWithPointer(pointer);
    }

    public TouchConfig Config { get; }
    public GestureMode Mode { get; private set; }
    public int Id { get; private set; }
    public bool Done { get; internal set; }
    public bool Enabled { get; internal set; }
    public bool Captured { get; internal set; }
    /// <summary>Seen alive in the current frame.</summary>
    internal bool Mark { get; set; }
    public float TouchTimer { get; private set; }
    public float ModeTimer { get; private set; }
    /// <summary>1 for a single tap, 2 for a double one.</summary>
    public int TapCount { get; internal set; }

    /// <summary>Where the touch began, in pixels of the screen.</summary>
    public Vector3 NativeP0
    {
        get => _nativeP0;
        set
        {
            _nativeP0 = value;
            TargetP0 = Director.NativeToTargetScreenPosition(value);
            Magnitude = 0;
            InitialDir = Vector3.Zero;
        }
    }

    public Vector3 NativeP1
    {
        get => _nativeP1;
        set
        {
            _nativeP1 = value;
            TargetP1 = Director.NativeToTargetScreenPosition(value);
        }
    }

    public Vector3 P0 => NativeP0;
    public Vector3 P1 => NativeP1;

    /// <summary>Where the touch began and where it is now, in pixels of the design.</summary>
    public Vector3 TargetP0 { get; private set; }

    public Vector3 TargetP1
    {
        get => _targetP1;
        set
        {
            _targetP1 = value;
            Magnitude = Way.Length();
            if (Magnitude >= Config.DragThreashold && InitialDir == Vector3.Zero) InitialDir = Vector3.Normalize(Way);
        }
    }

    public float Magnitude { get; private set; }
    /// <summary>The finger's direction when it first counted as a drag.</summary>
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

    private Vector3 Way => TargetP1 - TargetP0;

    /// <summary>How closely the drag follows <paramref name="v"/>: 1 exactly, -1 the opposite way, 0 while it is shorter than <paramref name="m"/>.</summary>
    public float Dot(Vector3 v, float m) => Magnitude < m || Magnitude == 0 ? 0 : Vector3.Dot(Vector3.Normalize(v), Vector3.Normalize(Way));

    /// <summary>Distance and direction are measured from here on.</summary>
    public void ResetP0(Vector3 position)
    {
        NativeP0 = position;
        TargetP1 = _targetP1;
    }

    internal void Init()
    {
        Enter(GestureMode.None);
        Id = TapCount = 0;
        Done = Mark = false;
        Enabled = true;
        NativeP0 = NativeP1 = Vector3.Zero;
    }

    internal void InitWithPointer(Pointer pointer)
    {
        Init();
        Enter(GestureMode.Began);
        Id = pointer.Id;
        NativeP0 = NativeP1 = pointer.Position;
    }

    private void Enter(GestureMode mode) => (Mode, ModeTimer) = (mode, 0);
}
