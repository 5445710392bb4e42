namespace Sixfold.Engine;

/// <summary>
/// A state machine of clips, without blending. Parameters take effect when the frame's motion runs; the next tick sees the new state near time 0.
/// Whenever its object is shown it starts over: in the first state, with only those parameters that were set while it was hidden.
/// </summary>
public sealed class Animator : Component, IMover
{
    public const string LayerName = "Base Layer";

    private readonly List<string> _triggers = [];
    private readonly Dictionary<string, float> _values = [];
    private readonly Dictionary<Clip, ClipPose> _poses = [];
    private AnimatorFile? _file;
    private AnimatorNode? _state;
    private Clip? _clip;
    private double _time;
    private bool _begins, _again = true;
    private int _sets;

    [Scene]
    public AnimatorFile? File
    {
        get => _file;
        set
        {
            (_file, _state) = (value, null);
            // The clips are looked up while their bundle is open: it closes as soon as the screen is ready.
            value?.FindClips();
        }
    }
    [Scene] public float Speed { get; set; } = 1;
    public IReadOnlyCollection<Clip> Clips => Empty ? [] : _file!.Clips;

    public AnimatorState State
    {
        get
        {
            if (Empty) return new(_state?.Hash ?? 1, _state?.ShortHash ?? 1, 2, 0, false) { Everywhere = true };
            var state = _state ?? _file!.States[0];
            var clip = _state == null ? _file!.ClipOf(state) : _clip;
            if (clip == null) return new(state.Hash, state.ShortHash, 2, 0, false);
            var time = clip.Length > 0 ? _time / clip.Length : 1 + _time;
            return new(state.Hash, state.ShortHash, (float)time, clip.Length, clip.Wrap is ClipWrap.Loop or ClipWrap.PingPong);
        }
    }

    private bool Empty => _file == null || _file.States.Count == 0;

    /// <summary>Enters a state at once, at a time in clip lengths. Its events follow when the motion runs; a jump to the end (1) raises none.</summary>
    public void Play(string state, int layer = 0, float time = 0) => Enter(Find(HashOf(state)) ?? new(state), time);

    /// <summary>Takes the hash of a name or of a full path.</summary>
    public void Play(int hash, int layer = 0, float time = 0) => Enter(Find(hash) ?? new("") { Hash = hash, ShortHash = hash }, time);

    /// <summary>Sets a trigger until a transition uses it. One that leads nowhere is ignored.</summary>
    public void Trigger(string name)
    {
        if (name == "" || Missing()) return;
        var known = _file!.Rules.Count == 0 ? _file.Find(name) != null : _file.Rules.Any(r => r.Parameter == name);
        if (known && !_triggers.Contains(name)) _triggers.Add(name);
    }

    public void ResetTrigger(string name) => _triggers.Remove(name);
    public void Set(string name, bool value) => Set(name, value ? 1f : 0f);
    public void Set(string name, int value) => Set(name, (float)value);

    public void Set(string name, float value)
    {
        if (!Missing()) _values[name] = value;
    }

    /// <summary>A parameter's value as it was last set; 0 if it never was.</summary>
    public float Value(string name) => _values.GetValueOrDefault(name);

    /// <summary>Moves the animator on by hand.</summary>
    public void Update(float seconds)
    {
        if (Empty) return;
        if (_state == null) Enter(_file!.States[0], 0);
        if (Led() is { } led) Enter(led, 0);
        if (!_begins)
        {
            var from = _time;
            _time += seconds * Speed;
            Show();
            Raise(from);
            if (_begins) return;
            if (_state!.Next != "" && (_clip == null || _time >= _clip.Length)) Enter(_file!.Find(_state.Next)!, 0);
        }

        if (!_begins) return;
        _begins = false;
        Show();
        Raise(_time, begins: true);
    }

    protected internal override void OnEnable()
    {
        Movers.Join(this);
        if (_again && !Empty) Enter(_file!.States[0], 0);
        _again = false;
    }

    protected internal override void OnDisable()
    {
        Movers.Leave(this);
        if (Object.Showing) return;
        _again = true;
        _triggers.Clear();
        _values.Clear();
    }

    void IMover.Move(float seconds) => Update(seconds);

    /// <summary>A name's hash: never 0, and the same in every process.</summary>
    public static int HashOf(string name)
    {
        var hash = 2166136261;
        foreach (var c in name) hash = (hash ^ c) * 16777619;
        return hash == 0 ? 1 : (int)hash;
    }

    private AnimatorNode? Find(int hash) => Empty ? null : _file!.Find(hash);

    /// <summary>Without a file, each parameter leads to a new state, so that nothing waits for a change in vain.</summary>
    private bool Missing()
    {
        if (Empty) _state = new($"{++_sets}");
        return Empty;
    }

    private void Enter(AnimatorNode state, float time)
    {
        _state = state;
        _clip = Empty ? null : _file!.ClipOf(state);
        if (_clip == null && state.Clip != "") _file!.Miss(state.Clip);
        _time = time * (_clip?.Length ?? 0);
        _begins = time < 1;
        Show();
    }

    private void Show()
    {
        if (_clip == null) return;
        if (!_poses.TryGetValue(_clip, out var pose)) _poses[_clip] = pose = new(_clip, Transform);
        pose.Show(ClipTime.Place(_time, _clip.Length, _clip.Wrap));
    }

    private void Raise(double from, bool begins = false)
    {
        if (_clip == null) return;
        foreach (var e in ClipTime.Passed(_clip.Events, from, _time, begins, _clip.Length, _clip.Wrap)) e.Raise(Object);
    }

    /// <summary>Where the parameters lead from the current state. A trigger is used up by this.</summary>
    private AnimatorNode? Led()
    {
        if (_file!.Rules.Count == 0 && _triggers.Count > 0)
        {
            var name = _triggers[0];
            _triggers.RemoveAt(0);
            return _file.Find(name);
        }

        for (var i = 0; i < _file.Rules.Count; i++)
        {
            var rule = _file.Rules[i];
            if (rule.From != AnimatorRule.Any && rule.From != _state!.Name) continue;
            var holds = _values.GetValueOrDefault(rule.Parameter) == (rule.Value ?? 1);
            // A value that still holds doesn't start its own state again and again; a trigger does.
            if ((rule.Value == null && _triggers.Remove(rule.Parameter)) || (holds && rule.To != _state!.Name)) return _file.Find(rule.To);
        }

        return null;
    }
}
