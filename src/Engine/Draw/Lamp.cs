namespace Sixfold.Engine;

/// <summary>
/// The light on solids: one warm lamp that fades with distance, a little from all around and a little from the viewer's side.
/// The lamp hangs where its object is. Solids without one are lit evenly from the upper left.
/// </summary>
public sealed class Lamp : Component
{
    private static readonly PerWorld<List<Lamp>> Burning = new(() => []);
    private static readonly Vector3 Looking = Vector3.Normalize(new(-0.3f, 0.5f, -1));
    private static readonly Lamp Daylight = new() { Reach = 400, Strength = 0, Everywhere = 0.5f, Front = 0.34f };
    private float _reach = 4, _strength = 1.2f, _everywhere = 0.17f, _front = 0.26f;
    private int _changes;

    /// <summary>The distance, in units, at which half of its light is left.</summary>
    [Scene] public float Reach { get => _reach; set => Set(ref _reach, value); }
    [Scene] public float Strength { get => _strength; set => Set(ref _strength, value); }
    [Scene] public float Everywhere { get => _everywhere; set => Set(ref _everywhere, value); }
    [Scene] public float Front { get => _front; set => Set(ref _front, value); }

    internal static Lamp Now => Burning.Value.Count > 0 ? Burning.Value[^1] : Daylight;

    /// <summary>A different number whenever solids have to be lit again.</summary>
    internal int Version => (Burning.Value.Count * 31 + (Transform?.Version ?? 0)) * 31 + _changes;

    private Vector3 Place => Transform?.Position ?? default;

    protected internal override void OnEnable() => Burning.Value.Add(this);
    protected internal override void OnDisable() => Burning.Value.Remove(this);

    private void Set(ref float store, float value)
    {
        if (store != value) _changes++;
        store = value;
    }

    /// <summary>How much light a point gets, from 0 to a little over 1.</summary>
    internal float At(Vector3 point, Vector3 normal, bool both)
    {
        var to = Place - point;
        var far = to.Length();
        var (lamp, look) = (Vector3.Dot(normal, to) / MathF.Max(far, 1e-4f), Vector3.Dot(normal, Looking));
        if (both) (lamp, look) = (MathF.Abs(lamp), MathF.Abs(look));
        lamp = MathF.Max(0, lamp * 0.85f + 0.15f) / (1 + far * far / (_reach * _reach));
        // Colours are a little deeper at the foot.
        var foot = 1 - 0.22f * MathF.Exp(-MathF.Max(0, point.Y) * 4) * (1 - MathF.Abs(normal.Y));
        return (_everywhere * (1 + 0.25f * normal.Y) + _front * MathF.Max(0, look) + _strength * lamp) * foot;
    }
}
