namespace Sixfold.Engine;

/// <summary>
/// An object's position, rotation and scale, and its rectangle. Left-handed, y up, z into the picture, 100 px = 1 unit; angles in degrees.
/// Everything is computed when read, so nobody waits a frame for a layout.
/// </summary>
public sealed partial class Transform : Component
{
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _matrix;
    private bool _stale = true;
    private float _pinch = 1;

    /// <summary>Grows with each change of position or size, here or above.</summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => Offset() + _anchored;
        set => AnchoredPosition = value - Offset();
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set { if (_rotation != value) { _rotation = value; Moved(); } }
    }

    public Vector3 LocalAngles
    {
        get => Turn.ToAngles(_rotation);
        set => LocalRotation = Turn.FromAngles(value);
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set { if (_scale != value) { _scale = value; Moved(); } }
    }

    /// <summary>How much a finger squeezes the object, around its middle. The scale stays what code and clips make it.</summary>
    internal float Pinch
    {
        get => _pinch;
        set { if (_pinch != value) { _pinch = value; Moved(); } }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.FromWorld(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Angles
    {
        get => Turn.ToAngles(Rotation);
        set => Rotation = Turn.FromAngles(value);
    }

    /// <summary>The product of all scales down to here; exact only while nothing in between is rotated.</summary>
    public Vector3 Scale => Parent == null ? _scale : Parent.Scale * _scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>From local to world coordinates.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            Arranger.Settle();
            if (!_stale) return _matrix;
            _stale = false;
            var local = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation);
            local.Translation = LocalPosition;
            if (_pinch != 1) local = Matrix4x4.CreateScale(_pinch, _pinch, 1, new(Box.Center, 0)) * local;
            return _matrix = Parent == null ? local : local * Parent.Matrix;
        }
    }

    public Vector3 ToWorld(Vector3 own) => Vector3.Transform(own, Matrix);

    /// <summary>The reverse of <see cref="ToWorld"/>. An axis of scale 0 gives 0: such a matrix has no inverse.</summary>
    public Vector3 FromWorld(Vector3 place)
    {
        if (Parent != null) place = Parent.FromWorld(place);
        var turned = Vector3.Transform(place - LocalPosition, Quaternion.Inverse(_rotation));
        return new(Divide(turned.X, _scale.X), Divide(turned.Y, _scale.Y), Divide(turned.Z, _scale.Z));
    }

    public void LookAt(Vector3 target) => LookAt(target, Vector3.UnitY);

    public void LookAt(Vector3 target, Vector3 up)
    {
        var way = target - Position;
        if (way.LengthSquared() > 1e-12f) Rotation = Turn.Towards(way, up);
    }

    private static float Divide(float a, float b) => b == 0 ? 0 : a / b;

    /// <summary>Position, rotation, scale or size changed: everything below has to be computed again.</summary>
    internal void Moved()
    {
        Version++;
        _stale = true;
        for (var i = 0; i < _children.Count; i++) _children[i].Moved();
    }
}
