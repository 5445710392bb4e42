namespace Client.Scenes.Menus;

/// <summary>A lamp on its cord: it swings when something passes it, and its light swings with it.</summary>
public sealed class HangingLamp : Component
{
    private const float Weight = 90, Drag = 3, LongestStep = 0.03f;

    [Scene] private Transform? _lamp, _beam;

    private float _angle, _pace;

    /// <param name="pace">Degrees per second: ten of them swing it out by one degree.</param>
    public void Push(float pace) => _pace += pace;

    protected override void OnEnable() => (_angle, _pace) = (0, 0);

    protected override void OnFrame()
    {
        var step = MathF.Min(Director.DeltaTime, LongestStep);
        _pace -= (Weight * _angle + Drag * _pace) * step;
        _angle += _pace * step;
        foreach (var part in new[] { _lamp, _beam })
            if (part != null) part.LocalAngles = new(0, 0, _angle);
    }
}
