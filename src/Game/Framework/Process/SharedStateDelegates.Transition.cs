using Client.DataModel;

namespace Plinth.Process;

/// <summary>Scene changes and the way back to the boot scene. A pushed scene change never returns to its stack.</summary>
public sealed partial class SharedStateDelegates
{
    public static IEnumerator CoStateTransition(string nextScene, float duration, float delay, TransitionController.Callback? cb, Parcel? parcel, bool waiting)
    {
        NotBuilt.Answer();
        yield break;
    }

    public static void PushStateTransition(StateStack s, string nextScene, float duration = 0.5f, float delay = 0, TransitionController.Callback? cb = null, Parcel? parcel = null, bool waiting = false) =>
        s.Push(CoStateTransition(nextScene, duration, delay, cb, parcel, waiting));

    public static void PushStateTransitionWithParcel(StateStack s, string nextScene, Parcel? parcel, float duration = 0.5f, float delay = 0, TransitionController.Callback? cb = null, bool waiting = false) =>
        PushStateTransition(s, nextScene, duration, delay, cb, parcel, waiting);

    /// <summary>True when the game hasn't booted yet: the boot scene takes over and comes back to <paramref name="nextScene"/>.</summary>
    public static bool PushStateTransitionToBootUp(StateStack s, string nextScene, Parcel? parcel = null) => NotBuilt.Answer(false);

    /// <summary>Back to a clean start, as soon as no bundle is loading.</summary>
    public static void PushStateSoftwareReset(StateStack s, ResetReason reason, float duration = 0.5f, TransitionController.Callback? cb = null) => NotBuilt.Answer();

    /// <summary>Tells that the server's day has changed and goes home. Pushes nothing when it hasn't.</summary>
    public static void PushStateDateChange(StateStack s) => NotBuilt.Answer();
}
