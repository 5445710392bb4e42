namespace Sixfold.Engine;

public enum TimelineWrap { None, Hold, Loop }

/// <summary>A clip with named tracks. Showing its object starts it, unless <see cref="Auto"/> is off.</summary>
public sealed class TimelinePlayer : Component
{
    [Scene] public Clip? Clip { get; set; }
    [Scene] public TimelineWrap Wrap { get; set; }
    [Scene] public bool Auto { get; set; } = true;
    [Scene] public bool ByItself { get; set; } = true;
    public float Time { get; set; }
    public float Duration => Clip?.Length ?? 0;
    public bool Playing => false;
    public event Action? Stopped;

    public void Play() { }
    public void Pause() { }
    public void Stop() => Stopped?.Invoke();
    public void Bind(string track, SceneObject? target) { }
    /// <summary>Shows the present time, when it is moved by hand.</summary>
    public void Sample() { }
}
