namespace Client.Scenes.Menus;

/// <summary>
/// The room's camera: three sides to look from, and a closer view for work. The floor stays under the finger that pulls it.
/// </summary>
public sealed class ViewController : Component
{
    public enum ViewDir { Front, Left, Rigth, Max }

    private const float OverCard = 330, ScrollPerSecond = 3, ApproachPace = 14, ResetDistanceValue = -9999;

    [Scene] public float FovDefault = 45, FovMin = 15, FovMax = 45, FovSpeed = 8;
    /// <summary>The angle from which a piece in the hand is looked at.</summary>
    [Scene] public float FovNear = 30;
    /// <summary>The part of the screen at its edges in which a held thing makes the view follow.</summary>
    [Scene] public float AdjustRangePercent = 0.14f;
    /// <summary>How far the view can move aside when it is as near as possible.</summary>
    [Scene] public Vector2 Reach = new(5, 4.6f);
    [Scene] private Transform[] _baseView = [];

    private Camera? _fieldCamera;
    private Vector2 _offset, _prevP1;
    private float _prevDistance = ResetDistanceValue, _wantedFov;
    private Vector3? _focus;

    public ViewDir CurrentDir { get; private set; }
    /// <summary>The wall that the camera looks through; Dir0 for none.</summary>
    public Direction NearWall => CurrentDir switch { ViewDir.Left => Direction.Dir90, ViewDir.Rigth => Direction.Dir270, _ => Direction.Dir0 };
    private Transform? Anchor => _baseView.ElementAtOrDefault((int)CurrentDir);

    public void Initialize(Camera? camera)
    {
        _fieldCamera = camera;
        SetDir(ViewDir.Front);
    }

    public void SetDir(ViewDir dir)
    {
        CurrentDir = dir;
        ResetView();
    }

    public void ResetView()
    {
        (_offset, _focus, _wantedFov) = (default, null, FovDefault);
        if (_fieldCamera != null) _fieldCamera.Fov = FovDefault;
        UpdateCameraTrans(default);
    }

    /// <summary>Looks at the whole room from the front for a moment; the player's own view comes back.</summary>
    public void LookFromFront(Action act)
    {
        if (_fieldCamera == null) return;
        var (place, way, fov) = (_fieldCamera.Transform.Position, _fieldCamera.Transform.Rotation, _fieldCamera.Fov);
        (_fieldCamera.Transform.Position, _fieldCamera.Transform.Rotation, _fieldCamera.Fov) = (_baseView[0].Position, _baseView[0].Rotation, FovDefault);
        act();
        (_fieldCamera.Transform.Position, _fieldCamera.Transform.Rotation, _fieldCamera.Fov) = (place, way, fov);
    }

    public void ChangeView()
    {
        (_offset, _focus) = (default, null);
        CurrentDir = (ViewDir)(((int)CurrentDir + 1) % _baseView.Length);
        UpdateCameraTrans(default);
    }

    /// <summary>Goes smoothly to a piece that was taken; without one, back to the whole room.</summary>
    public void Approach(Vector3? focus) => (_focus, _wantedFov) = (focus, focus == null ? FovDefault : MathF.Min(FovNear, _fieldCamera?.Fov ?? FovNear));

    public void Tick()
    {
        if (_fieldCamera == null || MathF.Abs(_fieldCamera.Fov - _wantedFov) < 0.02f) return;
        var before = _focus is { } place ? _fieldCamera.ToScreen(place) : default;
        _fieldCamera.Fov = float.Lerp(_fieldCamera.Fov, _wantedFov, 1 - MathF.Exp(-Clock.Delta * ApproachPace));
        UpdateCameraTrans(default);
        // The held thing stays where it was on the screen.
        if (_focus is { } held && Floor(new(before.X, before.Y)) is { } now) Pull(Floor(Flat(_fieldCamera.ToScreen(held))) - now);
    }

    public void ResetPrev(Vector2 position) => (_prevP1, _prevDistance) = (position, ResetDistanceValue);

    /// <summary>Moves the view: one finger pulls the floor.</summary>
    public void UpdateView(Vector2 position)
    {
        _focus = null;
        if (Floor(_prevP1) is { } from && Floor(position) is { } to) Pull(from - to);
        _prevP1 = position;
    }

    /// <summary>Goes nearer when two fingers move apart, and further away when they close.</summary>
    public void UpdateFov(Vector2 a, Vector2 b)
    {
        var distance = Vector2.Distance(a, b);
        if (_prevDistance != ResetDistanceValue) UpdateFov((_prevDistance - distance) * 0.01f);
        _prevDistance = distance;
    }

    public void UpdateFov(float amount)
    {
        if (_fieldCamera == null) return;
        _wantedFov = _fieldCamera.Fov = Math.Clamp(_fieldCamera.Fov + FovSpeed * amount, FovMin, FovMax);
        UpdateCameraTrans(default);
    }

    /// <summary>Scrolls while the held thing is near the edge.</summary>
    /// <returns>False: the thing is well in sight.</returns>
    public bool AdjustViewFromSelectedPos(Vector2 position)
    {
        // At the bottom is the card that describes the held thing.
        var (low, high) = (new Vector2(Screen.Width * AdjustRangePercent, OverCard), Screen.Size * (1 - AdjustRangePercent));
        var (outX, outY) = (position.X < low.X || position.X > high.X, position.Y < low.Y || position.Y > high.Y);
        if (!outX && !outY) return false;
        _focus = null;
        var (way, before) = (Vector2.Normalize(Screen.Size / 2 - position) * ScrollPerSecond * Clock.Delta, _offset);
        UpdateCameraTrans(new(outX ? way.X : 0, outY ? way.Y : 0));
        return before != _offset;
    }

    /// <summary>Moves the room by this much of its floor.</summary>
    public void UpdateCameraTrans(Vector2 add)
    {
        var anchor = Anchor;
        if (_fieldCamera == null || anchor == null) return;
        var reach = Reach * (1 - Math.Clamp((_fieldCamera.Fov - FovMin) / (FovMax - FovMin), 0, 1));
        _offset = Vector2.Clamp(_offset + add, -reach, reach);
        _fieldCamera.Transform.Rotation = anchor.Rotation;
        _fieldCamera.Transform.Position = anchor.Position - Vector3.Transform(new(_offset.X, 0, _offset.Y), Upright(anchor));
    }

    private void Pull(Vector3? way)
    {
        var anchor = Anchor;
        if (way is not { } by || anchor == null) return;
        var own = Vector3.Transform(by, Quaternion.Inverse(Upright(anchor)));
        UpdateCameraTrans(-new Vector2(own.X, own.Z));
    }

    /// <summary>Where a point of the screen meets the floor's plane.</summary>
    private Vector3? Floor(Vector2 pixel)
    {
        var (from, way) = _fieldCamera!.Ray(pixel);
        return way.Y > -0.05f ? null : from - way * (from.Y / way.Y);
    }

    private static Vector2 Flat(Vector3 v) => new(v.X, v.Y);
    private static Quaternion Upright(Transform anchor) => Turn.FromAngles(new(0, anchor.Angles.Y, 0));
}
