using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>Routines for state stacks: waits, fades, loading a map of bundles, fetching one file.</summary>
public sealed class SharedCoroutines : Singleton<SharedCoroutines>
{
    protected override void OnCreate() => Persist();

    /// <summary>In scaled time: stopped time never ends it.</summary>
    public static IEnumerator WaitForSeconds(float seconds)
    {
        while (seconds > 0)
        {
            seconds -= Director.DeltaTime;
            yield return null;
        }
    }

    public static IEnumerator WaitForRealSeconds(float seconds)
    {
        while (seconds > 0)
        {
            seconds -= Director.RealTime;
            yield return null;
        }
    }

    public static IEnumerator FadeIn(float duration)
    {
        TransitionController.FadeIn(duration);
        do yield return null;
        while (TransitionController.IsBusy);
    }

    public static IEnumerator FadeOut(float duration)
    {
        TransitionController.FadeOut(duration);
        do yield return null;
        while (TransitionController.IsBusy);
    }

    public static IEnumerator AssetLoaderCoroutine(AssetBundleMap bundles)
    {
        NotBuilt.Answer();
        yield break;
    }

    /// <summary>Leaves the installer's error in the given level; 0 = the file is there.</summary>
    public static IEnumerator FileDownloadCoroutine(StateValue state, Installer installer, string uri, string path)
    {
        NotBuilt.Answer();
        state.Error = 1;
        yield break;
    }
}
