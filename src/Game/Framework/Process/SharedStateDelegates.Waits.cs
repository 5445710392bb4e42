namespace Plinth.Process;

/// <summary>Waits. A length of 0 or less ends in the first tick.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateWaitForFrames(StateStack s, int frames)
    {
        s.Push(SqStateWaitForFrames);
        s.Count = frames;
    }

    /// <summary>In real time, like <see cref="PushStateWaitForRealSeconds"/>: stopped time doesn't stop it.</summary>
    public static void PushStateWaitForSeconds(StateStack s, float seconds) => PushWait(s, SqStateWaitForSeconds, seconds);
    public static void PushStateWaitForRealSeconds(StateStack s, float seconds) => PushWait(s, SqStateWaitForRealSeconds, seconds);

    /// <summary>In scaled time; while time is stopped it ends at once.</summary>
    public static void PushStateWaitForDeltaSeconds(StateStack s, float seconds) => PushWait(s, SqStateWaitForDeltaSeconds, seconds);

    private static void PushWait(StateStack s, StateStackDelegate wait, float seconds)
    {
        s.Push(wait);
        s.Timer = seconds;
    }

    private static StateStackResult SqStateWaitForFrames(StateStack s) => PullWhen(s, --s.Count < 1);

    private static StateStackResult SqStateWaitForSeconds(StateStack s) => SqStateWaitForRealSeconds(s);

    private static StateStackResult SqStateWaitForRealSeconds(StateStack s) => PullWhen(s, (s.Timer -= Director.RealTime) <= float.Epsilon);

    private static StateStackResult SqStateWaitForDeltaSeconds(StateStack s) =>
        PullWhen(s, Director.TimeScale <= float.Epsilon || (s.Timer -= Director.DeltaTime) <= float.Epsilon);
}
