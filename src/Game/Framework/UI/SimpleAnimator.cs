namespace Plinth.Utility;

/// <summary>Plays the states of an animator by name.</summary>
public sealed class SimpleAnimator : Component
{
    [Scene] public Animator? Animator;
    [Scene] public bool UpdateManually;

    /// <summary>Stands for no state.</summary>
    public static readonly int DefaultHash = GetFullPathHash("none");

    public int CurrentHash { get; private set; } = DefaultHash;
    /// <summary>As long as this is set, a new speed waits for the next start.</summary>
    public bool Stopped { get; set; } = true;
    public float Speed { get; set; } = 1;

    public bool IsPlaying
    {
        get
        {
            if (Animator == null || Animator.State is var state && state.Hash != CurrentHash) return false;
            return state.Loop || Animator.Speed == 0 || (Animator.Speed > 0 ? state.Time < 1 : state.Time > 0);
        }
    }

    public static string GetFullPath(string name) => $"{Animator.LayerName}.{name}";
    public static int GetFullPathHash(string name) => Animator.HashOf(GetFullPath(name));

    /// <summary>Seconds; 0 for an unknown clip.</summary>
    public float GetLength(string clip) => Animator?.Clips.FirstOrDefault(c => c.Name == clip)?.Length ?? 0;

    /// <summary>Does nothing if that state was the last one started.</summary>
    public void Play(string name, int layer = 0)
    {
        if (GetFullPathHash(name) != CurrentHash) Rewind(name, layer);
    }

    public void Rewind(string name, int layer = 0)
    {
        CurrentHash = GetFullPathHash(name);
        if (Animator == null) return;
        Animator.Speed = Speed;
        Animator.Play(name, layer);
        Animator.Update(0);
        Animator.Enabled = !UpdateManually;
    }

    public void Stop()
    {
        (Stopped, CurrentHash) = (true, DefaultHash);
        if (Animator != null) Animator.Speed = 0;
    }

    public void SetSpeed(float v)
    {
        Speed = v;
        if (!Stopped && Animator != null) Animator.Speed = v;
    }

    public void Tick(float dt)
    {
        if (UpdateManually) Animator?.Update(dt);
    }
}
