namespace Client.Scenes.Fight;

/// <summary>Time all but stands still for a few frames, so that a blow has weight. Real time ends it.</summary>
public sealed class Standstill : Component
{
    /// <summary>Never 0: waits in game time would never end.</summary>
    private const float Slow = 0.01f;
    private float _left, _usual = 1;

    public void Hold(float seconds)
    {
        if (_left <= 0) _usual = Director.TimeScale;
        (_left, Director.TimeScale) = (seconds, _usual * Slow);
    }

    protected override void OnFrame()
    {
        if (_left <= 0) return;
        _left -= Director.RealTime;
        if (_left <= 0) Director.TimeScale = _usual;
    }

    protected override void OnDestroyed()
    {
        if (_left > 0) Director.TimeScale = _usual;
    }
}
