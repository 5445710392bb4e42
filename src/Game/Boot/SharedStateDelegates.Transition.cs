using Client.Scenes.BootUp;
using Client.Scenes.Menus;
using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>Scene changes and the way back to the boot scene. A pushed scene change never returns to its stack.</summary>
public sealed partial class SharedStateDelegates
{
    public const string BootUp = "BootUp";

    public static IEnumerator CoStateTransition(string nextScene, float duration, float delay, TransitionController.Callback? cb, Parcel? parcel, bool waiting)
    {
        if (delay > 0) yield return SharedCoroutines.WaitForSeconds(delay);
        TransitionController.LoadScene(nextScene, duration, cb, parcel);
        TransitionController.SetWaiting(waiting);
        // The state's stack belongs to the scene that is being left.
        while (true) yield return null;
    }

    public static void PushStateTransition(
        StateStack s, string nextScene, float duration = 0.5f, float delay = 0,
        TransitionController.Callback? cb = null, Parcel? parcel = null, bool waiting = false) =>
        s.Push(CoStateTransition(nextScene, duration, delay, cb, parcel, waiting));

    public static void PushStateTransitionWithParcel(
        StateStack s, string nextScene, Parcel? parcel, float duration = 0.5f, float delay = 0,
        TransitionController.Callback? cb = null, bool waiting = false) =>
        PushStateTransition(s, nextScene, duration, delay, cb, parcel, waiting);

    /// <summary>True when the game hasn't booted yet: the boot scene takes over and comes back to <paramref name="nextScene"/>.</summary>
    public static bool PushStateTransitionToBootUp(StateStack s, string nextScene, Parcel? parcel = null)
    {
        if (Director.BootUpFinished) return false;
        SceneBootUp.NextScene = nextScene;
        PushStateTransitionWithParcel(s, BootUp, parcel, 0);
        return true;
    }

    /// <summary>Leads back to a clean start, as soon as no bundle is loading.</summary>
    public static void PushStateSoftwareReset(StateStack s, ResetReason reason, float duration = 0.5f, TransitionController.Callback? cb = null) =>
        s.Push(SqStateSoftwareReset(s, reason, duration, cb));

    /// <summary>If the server's day has changed, tells the player and goes home. Otherwise pushes nothing.</summary>
    public static void PushStateDateChange(StateStack s)
    {
        if (GameData.IsServerDateChanged) s.Push(SqStateDateChange(s));
    }

    private static IEnumerator SqStateSoftwareReset(StateStack s, ResetReason reason, float duration, TransitionController.Callback? cb)
    {
        do yield return null;
        while (!Director.CanSoftwareReset || AssetBundleManager.IsMoving);
        GameData.Is1stLogIn = false;
        GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
        GameData.ResetReason = reason;
        PushStateTransition(s, BootUp, duration, 0, cb);
        yield return null;
    }

    /// <summary>The scene stops while the notice is open.</summary>
    private static IEnumerator SqStateDateChange(StateStack s)
    {
        var (title, body) = (GameData.GetLocalizedText("DIALOG_TITLE_DATE_CHANGED"), GameData.GetLocalizedText("DIALOG_BODY_DATE_CHANGED"));
        SystemUI.Dialog(title, body, DialogFormat.DefaultS, [GameData.GetLocalizedText("DIALOG_BUTTON_OK")]);
        yield return null;
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home);
        yield return null;
    }
}
