namespace Sixfold.Engine;

public enum TimelineWrap { None, Hold, Loop }

/// <summary>
/// A clip whose nodes may be anywhere: the first word of a track's path names something that was bound, or else a node below.
/// Showing its object starts it, even if its time is moved by hand, unless <see cref="Auto"/> is off.
/// </summary>
public sealed class TimelinePlayer : Component, IMover
{
    private readonly Dictionary<string, Transform> _bound = [];
    private Clip? _clip;
    private ClipPose? _pose;
    private float _time, _shown;
    private bool _begins = true;

    [Scene] public Clip? Clip { get => _clip; set => (_clip, _pose) = (value, null); }
    [Scene] public TimelineWrap Wrap { get; set; }
    [Scene] public bool Auto { get; set; } = true;
    /// <summary>Off: other code moves <see cref="Time"/> and calls <see cref="Sample"/>.</summary>
    [Scene] public bool ByItself { get; set; } = true;
    public float Duration => _clip?.Length ?? 0;
    public bool Playing { get; private set; }

    /// <summary>Raised at the end, or when the timeline is stopped.</summary>
    public event Action? Stopped;

    /// <summary>In seconds, and 0 after the end. Going back starts again from there.</summary>
    public float Time
    {
        get => _time;
        set
        {
            if (value < _time) (_shown, _begins) = (value, true);
            _time = value;
        }
    }

    /// <summary>Goes on from <see cref="Time"/>, or from the beginning if that is at the end.</summary>
    public void Play()
    {
        if (Playing) return;
        if (_time >= Duration) Time = 0;
        Playing = true;
    }

    public void Pause() => Playing = false;

    public void Stop()
    {
        Playing = false;
        Time = 0;
        Stopped?.Invoke();
    }

    /// <summary>Null lets the track look for its node below again.</summary>
    public void Bind(string track, SceneObject? target)
    {
        if (target == null) _bound.Remove(track);
        else _bound[track] = target.Transform;
        _pose = null;
    }

    /// <summary>Shows the current time and raises the events since the last one shown.</summary>
    public void Sample()
    {
        if (_clip == null) return;
        var wrap = Wrap == TimelineWrap.Loop ? ClipWrap.Loop : ClipWrap.Once;
        var (from, to, begins) = (_shown, _time, _begins);
        (_shown, _begins) = (to, false);
        (_pose ??= new(_clip, Transform, _bound)).Show(ClipTime.Place(to, Duration, wrap));
        if (begins) Raise(ClipTime.Passed(_clip.Events, from, from, true, Duration, wrap));
        Raise(ClipTime.Passed(_clip.Events, from, to, false, Duration, wrap));
        if (Wrap == TimelineWrap.None && Playing && _time >= Duration) Stop();
    }

    protected internal override void OnEnable()
    {
        Movers.Join(this);
        if (Auto) Play();
    }

    protected internal override void OnDisable()
    {
        Movers.Leave(this);
        if (Playing) Stop();
        Time = 0;
    }

    void IMover.Move(float seconds)
    {
        if (!ByItself || !Playing) return;
        if (!_begins) _time = Wrap == TimelineWrap.Loop ? _time + seconds : MathF.Min(_time + seconds, Duration);
        Sample();
    }

    private void Raise(IReadOnlyList<ClipEvent> events)
    {
        foreach (var e in events) e.Raise(Object);
    }
}
