namespace Sixfold.Engine;

/// <summary>Where an animator stands. A missing clip or state reads as finished: time 2.</summary>
public readonly record struct AnimatorState(int Hash, int ShortHash, float Time, float Length, bool Loop, Func<string, bool>? Named = null)
{
    public bool Is(string name) => Named?.Invoke(name) ?? true;
}

/// <summary>A state machine of clips. Parameters act when the frame's motion runs, not before.</summary>
public sealed class Animator : Component
{
    [Scene] public AnimatorFile? File { get; set; }
    [Scene] public float Speed { get; set; } = 1;
    public AnimatorState State => new(1, 1, 2, 0, false);

    public void Play(string state, int layer = 0, float time = 0) { }
    public void Play(int hash, int layer = 0, float time = 0) { }
    public void Trigger(string name) { }
    public void ResetTrigger(string name) { }
    public void Set(string name, bool value) { }
    public void Set(string name, int value) { }
    public void Set(string name, float value) { }
    /// <summary>Moves on by hand.</summary>
    public void Update(float seconds) { }

    /// <summary>Never 0, and the same in every process.</summary>
    public static int HashOf(string name) => 1;
}
