namespace Sixfold.Engine;

/// <summary>One clip on a player: what code may read and change while it runs.</summary>
public sealed class ClipState
{
    public string Name { get; init; } = "";
    public float Time { get; set; }
    public float Speed { get; set; } = 1;
    public float Length { get; init; }
    public bool Enabled { get; set; }
    public ClipWrap Wrap { get; set; }
    public float NormalizedTime { get => Length == 0 ? 0 : Time / Length; set => Time = value * Length; }
}

/// <summary>Plays clips by name on its own object.</summary>
public sealed class ClipPlayer : Component
{
    [Scene] public List<Clip> Clips { get; set; } = [];
    [Scene] public string PlayAtStart { get; set; } = "";
    /// <summary>Off: only <see cref="Sample"/> shows the present time.</summary>
    [Scene] public bool ByItself { get; set; } = true;

    public ClipState? this[string name] => null;
    public bool Play(string name) => false;
    public void Stop() { }
    public void Stop(string name) { }
    public bool IsPlaying(string name) => false;
    public bool Playing => false;
    public void Sample() { }
}
