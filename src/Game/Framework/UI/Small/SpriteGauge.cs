namespace Plinth.UI;

public enum SpriteGaugeIncreaseType
{
    Instant,
    Constant,
    Deceleration,
}

/// <summary>A bar in space that moves to its value in steps.</summary>
public sealed class SpriteGauge : TaskNode
{
    [Scene] private SpriteGaugeIncreaseType _increaseType = SpriteGaugeIncreaseType.Constant;
    [Scene] private float _lerpTime = 0.2f;
    [Scene] private int _lerpStep = 10;
    [Scene] private Vector3 _barScale = Vector3.One;
    [Scene] private Sprite? _barSprite;
    [Scene] private Color _barColor = Color.White;
    [Scene] private Sprite3D? _barRenderer;
    private float _requestValue = 100, _from = 100, _pastTime;

    [Scene] public float MaxValue { get; set; } = 100;
    public float CurrentValue { get; private set; } = 100;

    /// <summary>Asking for the same value again changes nothing.</summary>
    public float RequestValue
    {
        get => _requestValue;
        set
        {
            value = Math.Clamp(value, 0, MaxValue);
            if (MathF.Abs(value - _requestValue) < 1e-5f * MathF.Max(1, value)) return;
            (_requestValue, _from, _pastTime) = (value, CurrentValue, 0);
        }
    }

    public Sprite? BarSprite
    {
        get => _barSprite;
        set
        {
            _barSprite = value;
            if (_barRenderer != null) _barRenderer.Sprite = value;
        }
    }

    public Color BarColor
    {
        get => _barColor;
        set
        {
            _barColor = value;
            if (_barRenderer != null) _barRenderer.Color = value;
        }
    }

    protected override void OnCreate()
    {
        if (_barRenderer == null)
        {
            _barRenderer = Object.GetOrAdd<Sprite3D>();
            BarColor = _barColor;
        }

        BarSprite = _barSprite != null ? _barSprite : _barRenderer.Sprite;
    }

    protected override void OnFrame()
    {
        if (Standalone) Tick(Director.DeltaTime);
    }

    public override void Tick(float dt)
    {
        if (_barRenderer == null || _pastTime >= _lerpTime) return;
        _pastTime += dt;
        CurrentValue = _pastTime >= _lerpTime ? _requestValue : float.Lerp(_from, _requestValue, Progress(MathF.Floor(_pastTime * _lerpStep / _lerpTime)));
        Transform.LocalScale = new(_barScale.X * CurrentValue / MaxValue, _barScale.Y, Transform.LocalScale.Z);
    }

    /// <summary>How far the bar is after so many steps: all at once, in equal steps, or in steps that shrink by one each.</summary>
    private float Progress(float step) => _increaseType switch
    {
        SpriteGaugeIncreaseType.Constant => step / _lerpStep,
        SpriteGaugeIncreaseType.Deceleration => 1 - (_lerpStep - step + 1) * (_lerpStep - step) / (_lerpStep * (_lerpStep + 1)),
        _ => 1,
    };
}
