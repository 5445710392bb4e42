using Client.Scenes.BootUp;
using Plinth.AssetBundles;
using Sixfold.Game.Boot;

namespace Client.Scenes.Title;

/// <summary>Deletes the downloaded files, or the player. Either way the game restarts.</summary>
public sealed partial class LayerMenu
{
    private static IEnumerator StateClearCache(StateStack s)
    {
        yield return CoConfirm(s, "TITLE_DIALOG_CACHE_CLEAR");
        if (!s.Check) yield break;
        yield return SceneBootUp.CoStateMiddlewareSetupUseStreamingAssets();
        yield return null;
        AssetBundleManager.DeleteAllDownloadedFiles();
        GameData.SetAssetVersion("");
        GameData.RemoveApiResponse(GameData.ApiKeyOfLaunch);
        yield return CoStartAnew(s, "TITLE_DIALOG_CACHE_CLEAR_SUCCESS");
    }

    private static IEnumerator StateClearUser(StateStack s)
    {
        yield return CoConfirm(s, "TITLE_DIALOG_USER_DELETE");
        if (s.Check) yield return CoConfirm(s, LocalPlayer.HasOthers ? "TITLE_DIALOG_USER_DELETE_ALL" : "TITLE_DIALOG_USER_DELETE_CONF");
        if (!s.Check) yield break;
        ForgetPlayer();
        yield return CoStartAnew(s, "TITLE_DIALOG_USER_DELETE_SUCCESS");
    }

    internal static void ForgetPlayer()
    {
        LocalPlayer.Forget();
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetUniqueId);
        GameData.RemoveApiResponse(GameData.ApiKeyOfLaunch);
    }

    /// <summary>Asks a question. Afterwards Check has the answer.</summary>
    private static IEnumerator CoConfirm(StateStack s, string preset)
    {
        var dialog = SystemUI.Dialog(preset, SelectedSound);
        while (dialog?.Closed == false) yield return null;
        s.Check = dialog?.CloseReasonId == Yes;
    }

    private static IEnumerator CoStartAnew(StateStack s, string preset)
    {
        SystemUI.Ask(s, preset);
        yield return null;
        SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.None);
        yield return null;
    }
}
