namespace Plinth.Utility;

/// <summary>Plays clips by name, one at a time. If updated manually, it moves only in <see cref="Tick"/>, with its owner's time.</summary>
public sealed class LegacyAnimator : Component
{
    [Scene] public ClipPlayer? Animation;
    [Scene] public bool UpdateManually = true;
    private bool _shown;

    public ClipState? this[string name] => Animation?[name];
    public ClipState? CurrentState { get; private set; }
    public Clip? CurrentClip => CurrentState?.Clip;
    public string CurrentName => CurrentState?.Name ?? "";
    public float CurrentSpeed => CurrentState?.Speed ?? 0;
    public float NormalizedTime => CurrentState?.NormalizedTime ?? 1;
    public ClipWrap WrapMode => CurrentState is { Clip.Wrap: not ClipWrap.Default } state ? state.Clip.Wrap : Animation?.Wrap ?? ClipWrap.Default;

    public bool IsPlaying
    {
        get
        {
            if (CurrentState is not { } state) return false;
            if (WrapMode is not (ClipWrap.Default or ClipWrap.Once)) return true;
            return UpdateManually ? state.Speed == 0 || (state.Speed > 0 ? state.NormalizedTime < 1 : state.NormalizedTime > 0) : IsPlayingWithName(state.Name);
        }
    }

    protected override void OnCreate()
    {
        if (Animation == null) Animation = Object.Get<ClipPlayer>();
        if (Animation != null) Animation.PlayAtStart = "";
    }

    protected override void OnEnable()
    {
        if (CurrentState != null) CurrentState.Enabled = true;
    }

    public void SetEnabled(bool value)
    {
        if (CurrentState != null) CurrentState.Enabled = value;
    }

    public void SetPosition(float seconds)
    {
        if (CurrentState != null) CurrentState.Time = Math.Clamp(seconds, 0, CurrentState.Length);
    }

    public void SetNormalizedPosition(float value) => SetPosition((CurrentState?.Length ?? 0) * value);

    public void SetSpeed(float speed)
    {
        if (CurrentState != null) CurrentState.Speed = speed;
    }

    /// <summary>Does nothing when that clip is the current one, even a finished one.</summary>
    public void Play(string name)
    {
        if (CurrentState == null || CurrentState != this[name]) Rewind(name);
    }

    /// <summary>Plays a clip from its beginning. An unknown name leaves no clip.</summary>
    public void Rewind(string name)
    {
        Stop();
        if (this[name] is not { } state) return;
        state.Speed = 1;
        Animation!.ByItself = !UpdateManually;
        Animation.Play(name);
        Animation.Sample();
        (CurrentState, _shown) = (state, false);
    }

    public void Stop()
    {
        Animation?.Stop();
        CurrentState = null;
    }

    public bool IsPlayingWithName(string name) => Animation?.IsPlaying(name) == true;

    /// <summary>Moves the clip on by hand. Each event is raised once per pass, even on the border of two ticks.</summary>
    public void Tick(float dt)
    {
        if (!UpdateManually || CurrentState is not { } state) return;
        state.Enabled = true;
        if (dt == 0)
        {
            Animation!.Sample();
            return;
        }

        // A player's first step only shows the start and raises the events there.
        if (!_shown) Animation!.Step(0);
        _shown = true;
        if (state == CurrentState) Animation!.Step(dt);
        Fold(state, WrapMode);
    }

    /// <summary>Gives the player its own copies of all its clips.</summary>
    public void CloneClips()
    {
        if (Animation != null) Animation.Clips = [.. Animation.Clips.Select(clip => World.Copy(clip))];
    }

    /// <summary>The player counts loops and reversals in one running time; here the time stays within the clip, and the speed changes its sign.</summary>
    private static void Fold(ClipState state, ClipWrap wrap)
    {
        var (time, length) = (state.Time, state.Length);
        if (length <= 0 || (time >= 0 && time <= length)) return;
        var rounds = (int)MathF.Floor(time / length);
        time -= rounds * length;
        var back = wrap == ClipWrap.PingPong && rounds % 2 != 0;
        state.Time = back ? length - time : time;
        if (back) state.Speed = -state.Speed;
    }
}
