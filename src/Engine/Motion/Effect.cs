namespace Sixfold.Engine;

/// <summary>
/// Particles as one piece that begins and ends. It runs by itself once it is shown, unless <see cref="Auto"/> is off.
/// <see cref="Finished"/> always comes true, even without data, when hidden or when no particle was ever made: fights wait for it.
/// </summary>
public sealed class Effect : Component, IMover
{
    private Emitter? _emitter;
    private float _time;
    private bool _running;

    [Scene] public ParticleFile? Data { get; set; }
    [Scene] public float Speed { get; set; } = 1;
    [Scene] public bool Loop { get; set; }
    [Scene] public bool Auto { get; set; } = true;
    public bool Paused { get; set; }
    /// <summary>In frames of 1/60 s.</summary>
    public int Length => Data == null ? 0 : (int)MathF.Ceiling(Data.Length * 60);
    public bool Finished => !_running;

    /// <summary>Takes over new data, and begins if it runs by itself.</summary>
    public void Load()
    {
        if (Data == null) return;
        Take();
        if (Auto) Play();
    }

    public void Play()
    {
        if (Data == null || !Running) return;
        if (_emitter == null || _emitter.File != Data) Take();
        (_time, _running, Paused) = (0, true, false);
        _emitter!.Play();
    }

    /// <summary>Ends at once.</summary>
    public void Stop()
    {
        _running = false;
        if (_emitter == null) return;
        _emitter.Stop();
        _emitter.Clear();
    }

    protected internal override void OnEnable()
    {
        Movers.Join(this);
        if (Auto) Play();
    }

    protected internal override void OnDisable()
    {
        Movers.Leave(this);
        Stop();
    }

    private void Take()
    {
        if (_emitter == null) _emitter = Object.GetOrAdd<Emitter>();
        _emitter.Clear();
        (_emitter.ByHand, _emitter.File) = (true, Data);
        Loop |= Data!.Loop;
    }

    void IMover.Move(float seconds)
    {
        if (!_running || Paused) return;
        _time += seconds * Speed;
        _emitter!.Loop = Loop;
        _emitter.Move(seconds * Speed);
        if (!Loop && _time > Data!.Length) Stop();
    }
}
