using Client.DataModel.Tables;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>The buttons that restart the game: another environment, a deleted user, an emptied cache.</summary>
public sealed partial class LayerMain
{
    private const string Ok = "OK", Delete = "Delete@1!", Cancel = "Cancel";

    private static IEnumerator SqStateLogin(StateStack s)
    {
        SystemUI.SetMaskEnabled(true);
        SharedStateDelegates.PushStateLoginSequence(s);
        yield return null;
        SystemUI.SetMaskEnabled(false);
    }

    private IEnumerator SqStateChangeEnv(StateStack s, int index)
    {
        var question = $"Go from {Director.EnvironmentName} to {Director.GetEnvironmentName(index)}?";
        return CoAnew(s, OneLine(question), Ok, Change(), "The game starts again there.", GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch);

        IEnumerator Change()
        {
            Director.EnvironmentIndex = index;
            if (_context.LabelEnvironment != null) _context.LabelEnvironment.Text = OneLine(Director.EnvironmentName);
            yield break;
        }
    }

    private IEnumerator SqStateDeletePrefs(StateStack s)
    {
        return CoAnew(
            s, "Delete the player? He is gone for good.", Delete, Forget(), "This player no longer exists.\nThe game starts again.",
            GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch);

        // The environment and the downloaded files survive.
        IEnumerator Forget()
        {
            var (version, environment) = (GameData.GetAssetVersion(), Director.EnvironmentIndex);
            Prefs.DeleteAll();
            Director.EnvironmentIndex = environment;
            GameData.SetAssetVersion(version);
            SharedStateDelegates.PushStateWaitForSeconds(s, 1);
            yield return null;
        }
    }

    private IEnumerator SqStateClearCache(StateStack s)
    {
        return CoAnew(
            s, "Delete what was downloaded?\nThe game fetches it anew.", Delete, Clear(), "The downloads are gone.\nThe game starts again.",
            GameData.ApiKeyOfLaunch);

        static IEnumerator Clear()
        {
            CueManager.ReleaseAll();
            yield return null;
            AssetBundleManager.DeleteAllDownloadedFiles();
            GameData.SetAssetVersion("");
        }
    }

    private IEnumerator CoAnew(StateStack s, string question, string yes, IEnumerator work, string done, params string[] forgotten)
    {
        SystemUI.SetMaskEnabled(true);
        var sure = false;
        Ask(s, question, answer => sure = answer == 1, Cancel, yes);
        yield return null;
        if (sure)
        {
            yield return work;
            Ask(s, done, _ => StartAnew(forgotten), Ok);
            yield return null;
        }

        SystemUI.SetMaskEnabled(false);
    }

    private void StartAnew(params string[] forgotten)
    {
        SystemUI.SetMaskEnabled(false);
        foreach (var key in forgotten.Append(GameData.ApiKeyOfLogin)) GameData.RemoveApiResponse(key);
        GameData.ResetReason = ResetReason.None;
        Director.Reboot();
        Model?.SetNextScene(SharedStateDelegates.BootUp, overwrite: true);
    }

    private static void Ask(StateStack s, string text, Action<int> answered, params string[] buttons)
    {
        var question = new DialogPresetRecord
        {
            Caption = "Tools",
            Descriptions = [text],
            Format = (int)DialogFormat.DefaultS,
            Buttons = buttons,
            BackId = Array.IndexOf(buttons, Cancel),
            CloseId = -1,
        };
        SystemUI.Ask(s, SystemUI.DialogWithNoticeLayer(SystemUI.NoticeLayer, question, null, null), answered);
    }
}
