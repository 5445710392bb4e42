namespace Plinth.Utility;

/// <summary>Plays clips by name. By hand it moves only in <see cref="Tick"/>.</summary>
public sealed class LegacyAnimator : Component
{
    [Scene] public ClipPlayer? Animation;
    [Scene] public bool UpdateManually = true;

    public ClipState? this[string name] => Animation?[name];
    public ClipState? CurrentState { get; private set; }
    public string CurrentName => CurrentState?.Name ?? "";
    public float CurrentSpeed => CurrentState?.Speed ?? 0;
    public float NormalizedTime => CurrentState?.NormalizedTime ?? 1;
    public bool IsPlaying => NotBuilt.Answer(false);

    public void SetEnabled(bool value) => NotBuilt.Answer();
    public void SetPosition(float seconds) => NotBuilt.Answer();
    public void SetNormalizedPosition(float value) => NotBuilt.Answer();
    public void SetSpeed(float speed) => NotBuilt.Answer();

    /// <summary>Does nothing when that clip is the current one, even a finished one.</summary>
    public void Play(string name) => NotBuilt.Answer();
    public void Rewind(string name) => NotBuilt.Answer();
    public void Stop() => NotBuilt.Answer();
    public bool IsPlayingWithName(string name) => Animation?.IsPlaying(name) == true;
    public void Tick(float dt) => NotBuilt.Answer();
    public void CloneClips() => NotBuilt.Answer();
}

/// <summary>Plays the states of an animator by name.</summary>
public sealed class SimpleAnimator : Component
{
    [Scene] public Animator? Animator;
    [Scene] public bool UpdateManually;
    public bool IsPlaying => NotBuilt.Answer(false);

    public void Play(string name, int layer = 0) => NotBuilt.Answer();
    public void Rewind(string name, int layer = 0) => NotBuilt.Answer();
    public void Stop() => NotBuilt.Answer();
    public void SetSpeed(float v) => NotBuilt.Answer();
    public void Tick(float dt) => NotBuilt.Answer();
}

/// <summary>Plays the sounds that clips ask for: "sheet cue", with one space.</summary>
public sealed class AnimationEvents : Component
{
    [SceneCall] public void OnPlaySE(string name) => NotBuilt.Answer();
    [SceneCall] public void OnStartLoopSE(string name) => NotBuilt.Answer();
    [SceneCall] public void OnStopLoopSE() => NotBuilt.Answer();
}
