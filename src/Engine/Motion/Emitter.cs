namespace Sixfold.Engine;

/// <summary>Makes and draws particles around its object, in the object's pixels. In space give it a scale of 0.01.</summary>
public sealed class Emitter : Graphic, IMover
{
    private ParticleJet[] _jets = [];
    private ParticleFile? _file;
    private Matrix4x4? _stood;
    private double _time;
    private bool _begins;

    [Scene] public ParticleFile? File { get => _file; set { _file = value; _jets = []; } }
    /// <summary>Multiplied into the colours of all particles.</summary>
    [Scene] public Color StartColor { get; set; } = Color.White;
    /// <summary>Replaces the file's colours over life.</summary>
    [Scene] public Color[]? ColorOverLife { get; set; }
    [Scene] public float Speed { get; set; } = 1;
    /// <summary>Starts whenever the object is shown.</summary>
    [Scene] public bool PlayAtStart { get; set; } = true;

    /// <summary>Makes particles, or still shows some.</summary>
    public bool Playing => Making || Particles > 0;
    public int Particles => _jets.Sum(j => j.Count);
    internal bool Making { get; private set; }
    /// <summary>Null: as the file says.</summary>
    internal bool? Loop { get; set; }
    /// <summary>Whether an effect moves the emitter on.</summary>
    internal bool ByHand { get; set; }

    /// <summary>Starts over; particles in flight fly on.</summary>
    public void Play()
    {
        if (_file == null) return;
        if (_jets.Length == 0) _jets = [.. _file.Lines.Select(l => new ParticleJet(l, _file.Seconds))];
        (Making, _begins, _time, _stood) = (true, true, 0, null);
    }

    /// <summary>Makes no more particles; those in flight live to their end.</summary>
    public void Stop() => Making = false;

    public void Clear()
    {
        foreach (var jet in _jets) jet.Clear();
        Dirty = true;
    }

    public override void Build(Mesh mesh)
    {
        foreach (var jet in _jets) jet.Draw(mesh, Color * StartColor, Color.A * StartColor.A, ColorOverLife);
    }

    protected internal override void OnEnable()
    {
        Movers.Join(this);
        if (PlayAtStart && !ByHand) Play();
    }

    protected internal override void OnDisable()
    {
        Movers.Leave(this);
        Stop();
        Clear();
    }

    void IMover.Move(float seconds)
    {
        if (!ByHand) Move(seconds * Speed);
    }

    internal void Move(float seconds)
    {
        if (!Playing) return;
        Follow();
        foreach (var jet in _jets) jet.Move(seconds);
        if (Making) Make(seconds);
        // No size depends on it, so nothing has to be measured again.
        Dirty = true;
    }

    /// <summary>Passes on how the emitter has moved since the last frame, for particles that stay behind.</summary>
    private void Follow()
    {
        var old = _stood ?? Transform.Matrix;
        _stood = Transform.Matrix;
        var corner = Seen(Vector3.Zero);
        foreach (var jet in _jets) jet.Carry(corner, Seen(Vector3.UnitX) - corner, Seen(Vector3.UnitY) - corner);
        Vector2 Seen(Vector3 own) => Transform.FromWorld(Vector3.Transform(own, old)).AsVector2();
    }

    private void Make(float seconds)
    {
        var loop = Loop ?? _file!.Loop;
        var to = _begins ? 0 : _time + seconds;
        foreach (var jet in _jets) jet.Make(_time, to, _begins, loop);
        (_time, _begins) = (to, false);
        Making = loop || to < _file!.Making;
    }
}
