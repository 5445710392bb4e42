using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>Routines for state stacks: waits, fades, loading a map of bundles, fetching one file.</summary>
public sealed class SharedCoroutines : Singleton<SharedCoroutines>
{
    protected override void OnCreate() => Persist();

    /// <summary>In scaled time: it never ends while time is stopped.</summary>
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

    /// <summary>Requests what hasn't been requested yet and retries what has failed, a few at a time. The map says whether all went well.</summary>
    public static IEnumerator AssetLoaderCoroutine(AssetBundleMap bundles)
    {
        if (bundles.IsLoaded) yield break;
        foreach (var pair in bundles.GetList().ToArray())
        {
            while (AssetBundleManager.LoadingCount > 15) yield return null;
            if (!pair.Value.IsValid) pair.Value = AssetBundleManager.RequestHandle(pair.Key) ?? new();
            if (pair.Value.HasError) AssetBundleManager.RetryErrorHandle(pair.Value);
        }

        bundles.Sync();
        while (bundles.LoadingCount > 0) yield return null;
    }

    /// <summary>Leaves the installer's error in the given level; 0 = the file is there.</summary>
    public static IEnumerator FileDownloadCoroutine(StateValue state, Installer installer, string uri, string path)
    {
        state.Error = 0;
        var temp = path + "~";
        FileHelper.MakeDir(FileHelper.GetDirectoryName(path));
        FileHelper.SafeDeleteFile(temp);
        installer.Copy(uri, temp);
        do yield return null;
        while (installer.Status == InstallerStatus.Busy);
        state.Error = (int)installer.Error;
        installer.Stop();
        if (state.Error == 0) FileHelper.SafeMoveFile(temp, path);
    }
}
