namespace Sixfold.Engine;

/// <summary>
/// Where an animator is at. Time is counted in clip lengths and runs on past 1: some code waits for 1, some for more.
/// A missing clip or state counts as finished: time 2.
/// </summary>
public readonly record struct AnimatorState(int Hash, int ShortHash, float Time, float Length, bool Loop)
{
    /// <summary>An animator without a file is in every state at once.</summary>
    internal bool Everywhere { get; init; }

    /// <summary>Takes the state's name or its full path.</summary>
    public bool Is(string name) => Everywhere || Animator.HashOf(name) is var hash && (hash == Hash || hash == ShortHash);
}
