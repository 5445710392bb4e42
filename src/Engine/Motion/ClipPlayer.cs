namespace Sixfold.Engine;

/// <summary>One clip on a player: what code may read and change while it runs.</summary>
public sealed class ClipState
{
    private readonly ClipPose _pose;
    private double _time;
    private bool _begins = true;

    internal ClipState(Clip clip, ClipPlayer player)
    {
        Clip = clip;
        _pose = new(clip, player.Transform);
    }

    public Clip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;
    /// <summary>In seconds; it runs on in clips that begin again.</summary>
    public float Time { get => (float)_time; set => _time = value; }
    public float Speed { get; set; } = 1;
    public bool Enabled { get; set; }
    public float NormalizedTime { get => Length == 0 ? 1 : Time / Length; set => Time = value * Length; }

    internal void Begin()
    {
        (Time, _begins) = (Speed < 0 ? Length : 0, true);
        Enabled = true;
    }

    internal void Show(ClipWrap wrap) => _pose.Show(ClipTime.Place(_time, Length, wrap));

    /// <summary>The step that begins a clip shows its start; later ones move on.</summary>
    internal void Move(float seconds, ClipWrap wrap, SceneObject owner)
    {
        var from = _time;
        if (!_begins) _time += seconds * Speed;
        if (wrap is ClipWrap.Once or ClipWrap.Hold) _time = Math.Clamp(_time, 0, Length);
        Show(wrap);
        if (wrap == ClipWrap.Once && (Speed < 0 ? _time <= 0 : _time >= Length)) Enabled = false;
        var events = ClipTime.Passed(Clip.Events, from, _time, _begins, Length, wrap);
        _begins = false;
        foreach (var e in events) e.Raise(owner);
    }
}

/// <summary>Plays clips by name on its own object, one at a time.</summary>
public sealed class ClipPlayer : Component, IMover
{
    private readonly List<ClipState> _states = [];

    [Scene] public List<Clip> Clips { get; set; } = [];
    /// <summary>The clip that <see cref="Play()"/> plays.</summary>
    [Scene] public Clip? Clip { get; set; }
    /// <summary>How clips end that don't say so themselves.</summary>
    [Scene] public ClipWrap Wrap { get; set; }
    /// <summary>The clip that begins whenever the object is shown.</summary>
    [Scene] public string PlayAtStart { get; set; } = "";
    /// <summary>Off: time stands still and no events are raised until <see cref="Step"/> is called.</summary>
    [Scene] public bool ByItself { get; set; } = true;

    /// <summary>Null for an unknown name.</summary>
    public ClipState? this[string name]
    {
        get
        {
            var clip = Clips.Find(c => c.Name == name);
            if (clip == null) return null;
            if (_states.Find(s => s.Clip == clip) is { } known) return known;
            _states.RemoveAll(s => !Clips.Contains(s.Clip));
            _states.Add(new(clip, this));
            return _states[^1];
        }
    }

    public bool Playing => Running && _states.Exists(s => s.Enabled);

    /// <summary>False on a hidden object, so that nothing waits for what can't move.</summary>
    public bool IsPlaying(string name) => Running && _states.Exists(s => s.Enabled && s.Name == name);

    public bool Play() => Clip != null && Play(Clip.Name);

    /// <summary>Starts a clip from the beginning and ends the others. False for an unknown name.</summary>
    public bool Play(string name)
    {
        if (this[name] is not { } state) return false;
        Stop();
        state.Begin();
        return true;
    }

    public void Stop()
    {
        foreach (var s in _states) s.Enabled = false;
    }

    public void Stop(string name)
    {
        if (this[name] is { } state) state.Enabled = false;
    }

    /// <summary>Shows the enabled clips at their current times.</summary>
    public void Sample()
    {
        foreach (var s in _states)
            if (s.Enabled) s.Show(WrapOf(s.Clip));
    }

    protected internal override void OnEnable()
    {
        Movers.Join(this);
        if (PlayAtStart != "" && !Playing) Play(PlayAtStart);
        Sample();
    }

    protected internal override void OnDisable()
    {
        Movers.Leave(this);
        Stop();
    }

    void IMover.Move(float seconds)
    {
        if (ByItself) Step(seconds);
    }

    /// <summary>Moves the enabled clips on and raises their events. The first step of a clip only shows its start.</summary>
    public void Step(float seconds)
    {
        // Events may start or remove clips.
        for (var i = 0; i < _states.Count; i++)
            if (_states[i].Enabled) _states[i].Move(seconds, WrapOf(_states[i].Clip), Object);
    }

    private ClipWrap WrapOf(Clip clip)
    {
        var wrap = clip.Wrap == ClipWrap.Default ? Wrap : clip.Wrap;
        return wrap == ClipWrap.Default ? ClipWrap.Once : wrap;
    }
}
