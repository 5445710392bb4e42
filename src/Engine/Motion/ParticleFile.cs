namespace Sixfold.Engine;

/// <summary>One kind of particle in an effect. Each particle gets its own value out of a range; curves run over its life.</summary>
public sealed class ParticleLine
{
    public string Name { get; init; } = "";
    /// <summary>Particles per second; or how many at once, when the effect and each of its rounds begin.</summary>
    public float Rate, Burst;
    /// <summary>Seconds after the effect's start.</summary>
    public float Delay;
    public ValueRange Life = new(1, 1);
    /// <summary>In pixels per second. The direction varies by <see cref="Spread"/> degrees around <see cref="Angle"/>: 0 = right, 90 = up.</summary>
    public ValueRange Speed;
    public float Angle = 90, Spread = 360;
    /// <summary>In pixels per second squared, downwards.</summary>
    public float Gravity;
    /// <summary>How quickly the air stops it: at 1 a third of its speed is left after a second, at 5 next to nothing.</summary>
    public float Drag;
    /// <summary>Turns per second around its own long axis, the way paper tumbles.</summary>
    public ValueRange Flutter;
    /// <summary>Where particles begin, around the emitter.</summary>
    public Vector2 Area;
    /// <summary>Height in pixels.</summary>
    public ValueRange[] Size = [new(16, 16)];
    public ValueRange Turn, Spin;
    public Color[] Colors = [Color.White];
    public string Sprite = "";
    /// <summary>Adds light instead of covering.</summary>
    public bool Additive;
    /// <summary>Stays behind when the emitter moves.</summary>
    public bool Trail;
    /// <summary>The particle's right side points where it is flying.</summary>
    public bool Along;
    /// <summary>Flies away from the middle, wherever in its area it begins, instead of by <see cref="Angle"/>.</summary>
    public bool Outward;
    /// <summary>Keeps its own colours, whatever the emitter wears.</summary>
    public bool Plain;

    /// <summary>When the last one of a round is gone.</summary>
    internal float End(float seconds) => (Burst > 0 ? Delay : MathF.Max(Delay, seconds)) + Life.To;
}

public readonly record struct ValueRange(float From, float To)
{
    public float At(float part) => From + (To - From) * part;
}

/// <summary>Particles from a text, one line for each kind.</summary>
public sealed class ParticleFile : Asset
{
    /// <summary>How long particles are made; after that a loop begins again.</summary>
    public float Seconds { get; init; }
    public bool Loop { get; init; }
    public IReadOnlyList<ParticleLine> Lines { get; init; } = [];

    /// <summary>When the last particles are made.</summary>
    internal float Making => Lines.Select(l => MathF.Max(l.Delay, l.Burst > 0 ? 0 : Seconds)).DefaultIfEmpty().Max();

    /// <summary>Seconds until everything is gone, without loops.</summary>
    public float Length => Lines.Select(l => l.End(Seconds)).DefaultIfEmpty().Max();

    internal override EngineObject CopySelf() => new ParticleFile { Name = Name, Seconds = Seconds, Loop = Loop, Lines = Lines };
}
