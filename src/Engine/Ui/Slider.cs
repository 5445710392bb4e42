namespace Sixfold.Engine;

/// <summary>A number between two ends. If vertical, the lowest is at the bottom.</summary>
public class Slider : Sliding
{
    private float _min, _max = 1, _value;

    [Scene] public float Min { get => _min; set => Limit(ref _min, value); }
    [Scene] public float Max { get => _max; set => Limit(ref _max, value); }
    /// <summary>Whole numbers only.</summary>
    [Scene] public bool Whole { get; set; }

    [Scene]
    public float Value
    {
        get => _value;
        set
        {
            // A layout may write the value before the ends.
            if (Created) value = Fit(value);
            if (_value == value) return;
            _value = value;
            if (!Created) return;
            Place();
            Changed.Raise(value);
        }
    }

    /// <summary>Reaches from the lowest end to the value.</summary>
    [Scene] public Transform? Filled { get; set; }
    [Scene] public ControlEvent<float> Changed { get; private set; } = new();
    /// <summary>The finger let go.</summary>
    [Scene] public ControlEvent<float> Released { get; private set; } = new();

    protected override float Part { get => _max > _min ? (_value - _min) / (_max - _min) : 0; set => Value = _min + (_max - _min) * value; }

    public override void OnUp(PointerEvent e)
    {
        var held = Held;
        base.OnUp(e);
        if (held) Released.Raise(_value);
    }

    protected internal override void OnCreate()
    {
        _value = Fit(_value);
        Place();
    }

    private float Fit(float value) => Math.Clamp(Whole ? MathF.Round(value) : value, _min, MathF.Max(_min, _max));

    private void Limit(ref float end, float value)
    {
        end = value;
        if (!Created) return;
        Value = _value;
        Place();
    }

    private void Place()
    {
        Span(Filled, 0, Part);
        Span(Handle, Part, Part);
        // The handle's pivot moves along, so that the handle never leaves the track.
        if (Handle != null) Handle.Pivot = Vertical ? new(Handle.Pivot.X, Part) : new(Part, Handle.Pivot.Y);
    }
}
