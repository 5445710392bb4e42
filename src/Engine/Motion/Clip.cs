namespace Sixfold.Engine;

public enum ClipWrap { Once, Loop, PingPong, Hold }

/// <summary>Tracks of values over time, and events.</summary>
public sealed class Clip : Asset
{
    public float Length { get; init; }
    public ClipWrap Wrap { get; init; }
}

/// <summary>States with clips, and what leads from one to the next.</summary>
public sealed class AnimatorFile : Asset
{
}
