namespace Client.Scripts;

/// <summary>A number that moves to a wanted value smoothly, without a jolt at the start or the end. The first time it jumps there.</summary>
public struct Follower
{
    private float _speed;
    private bool _began;

    public float Value { get; private set; }

    /// <summary>Moves on towards the wanted value, and is nearly there after <paramref name="seconds"/>.</summary>
    public float Go(float wanted, float seconds, float delta)
    {
        if (!_began) (_began, Value) = (true, wanted);
        var (way, step) = (Value - wanted, 2 / seconds);
        var x = step * delta;
        var left = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var push = (_speed + step * way) * delta;
        _speed = (_speed - step * push) * left;
        return Value = wanted + (way + push) * left;
    }
}
