namespace Plinth.Process;

/// <summary>
/// States that any screen can push onto its own stack: waits, fades, scene changes, loading, the way back to the boot scene.
/// PushStateX pushes SqStateX and then writes its arguments into the level just pushed.
/// </summary>
public sealed partial class SharedStateDelegates : Singleton<SharedStateDelegates>
{
    protected override void OnCreate() => Persist();

    /// <summary>Pulls itself and the state below; what is under these runs at once.</summary>
    public static StateStackResult SqStatePull(StateStack s)
    {
        s.Pull();
        s.Pull();
        return StateStackResult.Continue;
    }

    public static void PushStateInfiniteLoop(StateStack s) => s.Push(SqStateInfiniteLoop);

    public static void PushStateFadeOut(StateStack s, float duration)
    {
        s.Push(SqStateFadeOut);
        s.Timer = duration;
    }

    public static void PushStateFadeIn(StateStack s, float duration)
    {
        s.Push(SqStateFadeIn);
        s.Timer = duration;
    }

    private static StateStackResult SqStateInfiniteLoop(StateStack s) => StateStackResult.Yield;

    private static StateStackResult SqStateFadeOut(StateStack s)
    {
        if (s.Began) TransitionController.FadeOut(s.Timer);
        return PullWhen(s, !TransitionController.IsBusy);
    }

    private static StateStackResult SqStateFadeIn(StateStack s)
    {
        if (s.Began) TransitionController.FadeIn(s.Timer);
        return PullWhen(s, !TransitionController.IsBusy);
    }

    private static StateStackResult PullWhen(StateStack s, bool done)
    {
        if (done) s.Pull();
        return StateStackResult.Yield;
    }
}
