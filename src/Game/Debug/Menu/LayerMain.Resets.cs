using Client.DataModel;
using Client.DataModel.Tables;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>What starts the game anew: another environment, a deleted user, an emptied cache.</summary>
public sealed partial class LayerMain
{
    private const string Ok = "OK", Delete = "OK@1!", Cancel = "キャンセル";

    private static IEnumerator CoLogin(StateStack s)
    {
        SystemUI.SetMaskEnabled(true);
        SharedStateDelegates.PushStateLoginSequence(s);
        yield return null;
        SystemUI.SetMaskEnabled(false);
    }

    private IEnumerator CoChangeEnvironment(StateStack s, int index)
    {
        var question = $"{Director.EnvironmentName}から{Director.GetEnvironmentName(index)}に変更します。";
        return CoAnew(s, OneLine(question), Ok, Change(), "環境を変更しました。\nアプリを終了してください。", GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch);

        IEnumerator Change()
        {
            Director.EnvironmentIndex = index;
            if (_context.LabelEnvironment != null) _context.LabelEnvironment.Text = OneLine(Director.EnvironmentName);
            yield break;
        }
    }

    private IEnumerator CoDeleteUser(StateStack s)
    {
        return CoAnew(s, "ユーザを削除します。\nよろしいですか？", Delete, Forget(), "ユーザを削除しました。\nソフトウェアリセットします。", GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch);

        // The environment and what was downloaded survive.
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

    private IEnumerator CoClearCache(StateStack s)
    {
        return CoAnew(s, "キャッシュを削除します。\nよろしいですか？", Delete, Clear(), "キャッシュをクリアしました.\nソフトウェアリセットします.", GameData.ApiKeyOfLaunch);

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
        var question = new DialogPresetRecord { Caption = "Confirmation.", Descriptions = [text], Format = (int)DialogFormat.DefaultS, Buttons = buttons, BackId = Array.IndexOf(buttons, Cancel), CloseId = -1 };
        SystemUI.Ask(s, SystemUI.DialogWithNoticeLayer(SystemUI.NoticeLayer, question, null, null), answered);
    }
}
