namespace Sixfold.Engine;

/// <summary>Shows which part of something larger is in view, and moves it.</summary>
public class Scrollbar : Sliding
{
    private const float LeastHandle = 0.08f;
    private float _value, _size = 1;

    /// <summary>0 = bottom or left.</summary>
    [Scene]
    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_value == value) return;
            _value = value;
            if (!Created) return;
            Place();
            Changed.Raise(value);
        }
    }

    /// <summary>The handle's length as a part of the whole.</summary>
    [Scene]
    public float Size
    {
        get => _size;
        set
        {
            if (_size == value) return;
            _size = value;
            if (Created) Place();
        }
    }

    [Scene] public ControlEvent<float> Changed { get; private set; } = new();

    protected override float Part { get => _value; set => Value = value; }

    protected internal override void OnCreate() => Place();

    private void Place()
    {
        var size = Math.Clamp(_size, LeastHandle, 1);
        Span(Handle, _value * (1 - size), _value * (1 - size) + size);
    }
}
