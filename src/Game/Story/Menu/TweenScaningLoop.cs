namespace Client.Scenes.Menus.Story;

/// <summary>A gleam that sweeps over something, again and again, after a pause of random length.</summary>
public sealed class TweenScaningLoop : Component
{
    /// <summary>Where the gleam starts and ends, and how long it takes.</summary>
    [Scene] public Vector3 From, To;
    [Scene] public float Seconds = 1;
    [Scene] public float MinTime;
    [Scene] public float MaxTime = 10;

    private IDisposable? _pause;

    public Tween? Tween { get; private set; }

    protected override void OnEnable() => OnTweenFinished();

    protected override void OnDisable()
    {
        _pause?.Dispose();
        Tween?.Stop();
        Tween = null;
    }

    public void OnTweenFinished()
    {
        Transform.LocalPosition = From;
        _pause = Clock.After(this, Chance.Show.Float(MinTime, MaxTime), () => Tween = Tween.Run(
            this, 0, 1, Seconds, Ease.InOutSine, way => Transform.LocalPosition = Vector3.Lerp(From, To, way), OnTweenFinished));
    }
}
