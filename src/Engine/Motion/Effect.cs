namespace Sixfold.Engine;

/// <summary>Particles from a text format.</summary>
public sealed class ParticleFile : Asset
{
}

public sealed class Emitter : Component
{
    [Scene] public ParticleFile? File { get; set; }
    [Scene] public Color StartColor { get; set; } = Color.White;
    [Scene] public bool PlayAtStart { get; set; } = true;
    public bool Playing => false;
    public int Particles => 0;

    public void Play() { }
    public void Stop() { }
    public void Clear() { }
}

/// <summary>An effect of several emitters that runs by itself. <see cref="Finished"/> always comes.</summary>
public sealed class Effect : Component
{
    [Scene] public float Speed { get; set; } = 1;
    [Scene] public bool Loop { get; set; }
    public bool Paused { get; set; }
    /// <summary>In frames of 1/60 s.</summary>
    public int Length => 0;
    public bool Finished => true;

    public void Play() { }
    public void Stop() { }
}
