namespace Client.Scenes.Fight;

public enum CameraShake
{
    Normal_Small = 0, Normal_Big = 1, MAX = 2,
}

/// <summary>How far and how long the board shakes.</summary>
public sealed class CameraShakePriset
{
    [Scene] public float Duration = 1;
    [Scene] public Vector3 Limit = Vector3.One;
}

/// <summary>The camera over the board. It rests at one of the named places of the table CameraAngle, or travels to one from wherever it is.</summary>
public sealed class CameraController : TaskNode
{
    /// <summary>How long people take to put a finger on what they see, in seconds.</summary>
    private const double Reaction = 0.3;

    private readonly Dictionary<CameraAngleType, CameraAngle> _angles = [];
    [Scene]
    private CameraShakePriset[] _shakePrisets =
        [new() { Duration = 0.25f, Limit = new(0.12f, 0, 0.12f) }, new() { Duration = 0.5f, Limit = new(0.35f, 0, 0.35f) }];
    private CameraAngleType _free;
    private float _duration = 0.3f;
    private Vector3 _fromPlace, _fromAngles;
    private Tween? _shake;
    /// <summary>Where it has been recently, the oldest first.</summary>
    private readonly Queue<(double Time, Vector3 Place, Vector3 Angles)> _views = [];

    private sealed record CameraAngle(Vector3 Position, Vector3 Angles)
    {
        /// <summary>An unknown place means the default one.</summary>
        public static CameraAngle Of(CameraAngleType type)
        {
            var record = GameData.CameraAngleTable?[type.ToString()] ?? GameData.CameraAngleTable?[nameof(CameraAngleType.Default)];
            return record == null
                ? new(Vector3.Zero, Vector3.Zero)
                : new(new(record.PositionX, record.PositionY, record.PositionZ), new(record.RotatoinX, record.RotatoinY, record.RotatoinZ));
        }
    }

    /// <summary>The player wants to see the board from above, whatever the fight shows.</summary>
    public bool IsMustOrtho { get; set; }
    public CameraAngleType Angle { get => IsMustOrtho ? CameraAngleType.OrthoView : _free; set => _free = value; }
    /// <summary>How much of the way is done; 1 = arrived.</summary>
    public float Ratio { get; set; }
    /// <summary>A camera without an object has always arrived.</summary>
    public bool IsIdle => Ratio >= 1 || Object == null;
    public bool IsBusy => !IsIdle;
    public bool IsOverLookingAngle => IsMustOrtho || _free is >= CameraAngleType.OrthoView and <= CameraAngleType.OrthoFieldP2;

    public void SetToPerspective(bool value) => IsMustOrtho = !value;
    public void SetToOrtho(bool value) => IsMustOrtho = value;

    /// <summary>False: it is already there, or the player keeps the view from above.</summary>
    public bool SetAngleIndex(CameraAngleType type, float duration)
    {
        if (IsMustOrtho || type == Angle) return false;
        Leave(duration);
        _free = type;
        return true;
    }

    /// <summary>In the ride phase the camera looks at the turn player's lead, except at high speed: swings of a few frames only shake the picture.</summary>
    public bool SetAngleByPhase(FightContext context, float duration)
    {
        var looks = context.FightPhase == FightPhase.Ride && context.TimeScale <= FightDefines.AutoMultiplierDefault;
        var type = !looks ? CameraAngleType.Default : context.TurnPlayer.IsOwner ? CameraAngleType.OrthoRideP1 : CameraAngleType.OrthoRideP2;
        // A player who leaves the view from above then sees this phase's.
        if (IsMustOrtho) _free = type;
        return SetAngleIndex(type, duration / context.TimeScale);
    }

    /// <summary>At once, and for later fights, too.</summary>
    public void ToggleAngle()
    {
        Leave(0);
        GameOptions.CameraProjection = IsMustOrtho;
        IsMustOrtho = !IsMustOrtho;
    }

    public void Shake() => Shake(CameraShake.Normal_Big, 0);

    /// <summary>Shakes what the camera is attached to, so that it can travel meanwhile.</summary>
    public void Shake(CameraShake shake, float overrideDuration, float weight = 1)
    {
        var ground = Transform?.Parent;
        if (ground == null || _shakePrisets.SafeGetElementAt((int)shake) is not { } preset) return;
        _shake?.Stop();
        float Near(float limit) => limit == 0 ? 0 : Chance.Show.Float(-limit, limit) * weight;
        _shake = Tween.Run(this, 1, 0, overrideDuration > 0 ? overrideDuration : preset.Duration, Ease.Linear,
            left => ground.LocalPosition = new(Near(preset.Limit.X * left), Near(preset.Limit.Y * left), Near(preset.Limit.Z * left)));
    }

    public override int OnUpdate(float dt)
    {
        var to = At(Angle);
        Ratio = _duration > 0 ? Math.Clamp(Ratio + dt / _duration, 0, 1) : 1;
        var late = Tween.At(Ease.OutSine, Ratio);
        var across = float.Lerp(_fromPlace.X, to.Position.X, Ratio);
        Transform.LocalPosition = Vector3.Lerp(_fromPlace, to.Position, late) with { X = across };
        Transform.LocalAngles = MathHelper.LerpAngle(_fromAngles, to.Angles, Ratio);
        _views.Enqueue((Clock.SinceStart, Transform.LocalPosition, Transform.LocalAngles));
        while (_views.Peek().Time < Clock.SinceStart - Reaction) _views.Dequeue();
        return 0;
    }

    /// <summary>
    /// Where in the picture the part of the board is now that a finger aimed at: the player acts on what they saw, and the camera may have moved since.
    /// </summary>
    public Vector2 Follow(Vector2 point, Camera camera)
    {
        var (place, angles) = (Transform.LocalPosition, Transform.LocalAngles);
        if (!_views.TryPeek(out var seen) || (seen.Place, seen.Angles) == (place, angles)) return point;
        (Transform.LocalPosition, Transform.LocalAngles) = (seen.Place, seen.Angles);
        var meant = FightUtil.NativeToContourWorldPoint(new(point.X, point.Y, 0), camera, 0);
        (Transform.LocalPosition, Transform.LocalAngles) = (place, angles);
        var now = FightUtil.WorldToNativePoint(meant, camera);
        return new(now.X, now.Y);
    }

    private CameraAngle At(CameraAngleType type) => _angles.TryGetValue(type, out var angle) ? angle : _angles[type] = CameraAngle.Of(type);

    private void Leave(float duration)
    {
        if (Object == null) return;
        (_fromPlace, _fromAngles) = (Transform.LocalPosition, Transform.LocalAngles);
        (Ratio, _duration) = (0, duration);
    }
}
