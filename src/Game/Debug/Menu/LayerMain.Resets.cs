using Client.DataModel;
using Client.DataModel.Tables;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>What starts the game anew: another environment, a deleted user, an emptied cache.</summary>
public sealed partial class LayerMain
{
    private const string Confirm = "Confirmation.", Ok = "OK", Delete = "OK@1!", Cancel = "キャンセル";
    private const int End = 9;

    private StateStackResult SqStateLogin(StateStack s)
    {
        SystemUI.SetMaskEnabled(s.Phase == 0);
        if (s.Phase != 0) s.Pull();
        else
        {
            s.SetPhase(9);
            SharedStateDelegates.PushStateLoginSequence(s);
        }

        return StateStackResult.Yield;
    }

    private StateStackResult SqStateChangeEnv(StateStack s)
    {
        switch (s.Phase)
        {
            case 0:
                SystemUI.SetMaskEnabled(true);
                var change = $"{Director.EnvironmentName}から{Director.GetEnvironmentName(s.Index)}に変更します。";
                Ask(s, "環境変更.", OneLine(change), answer => s.SetPhase(answer == 0 ? 1 : End), Ok, Cancel);
                break;
            case 1:
                Director.EnvironmentIndex = s.Index;
                if (_context.LabelEnvironment != null) _context.LabelEnvironment.Text = OneLine(Director.EnvironmentName);
                Ask(s, Confirm, "環境を変更しました。\nアプリを終了してください。", _ => StartAnew(GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch), Ok);
                break;
            case End:
                Leave(s);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The environment and what was downloaded survive.</summary>
    private StateStackResult SqStateDeletePrefs(StateStack s)
    {
        switch (s.Phase)
        {
            case 0:
                SystemUI.SetMaskEnabled(true);
                Ask(s, Confirm, "ユーザを削除します。\nよろしいですか？", answer => s.SetPhase(answer == 1 ? 1 : End), Cancel, Delete);
                break;
            case 1:
                var (version, environment) = (GameData.GetAssetVersion(), Director.EnvironmentIndex);
                Prefs.DeleteAll();
                Director.EnvironmentIndex = environment;
                GameData.SetAssetVersion(version);
                s.SetPhase(2);
                SharedStateDelegates.PushStateWaitForSeconds(s, 1);
                break;
            case 2:
                Ask(s, Confirm, "ユーザを削除しました。\nソフトウェアリセットします。", _ => StartAnew(GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch), Ok);
                break;
            case End:
                Leave(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private StateStackResult SqStateClearCache(StateStack s)
    {
        switch (s.Phase)
        {
            case 0:
                SystemUI.SetMaskEnabled(true);
                Ask(s, Confirm, "キャッシュを削除します。\nよろしいですか？", answer => s.SetPhase(answer == 1 ? 1 : End), Cancel, Delete);
                break;
            case 1:
                s.SetPhase(2);
                s.Push(CoClearCache());
                break;
            case 2:
                Ask(s, Confirm, "キャッシュをクリアしました.\nソフトウェアリセットします.", _ => StartAnew(GameData.ApiKeyOfLaunch), Ok);
                break;
            case End:
                Leave(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private static void Leave(StateStack s)
    {
        SystemUI.SetMaskEnabled(false);
        s.Pull();
    }

    private static IEnumerator CoClearCache()
    {
        CueManager.ReleaseAll();
        yield return null;
        AssetBundleManager.DeleteAllDownloadedFiles();
        GameData.SetAssetVersion("");
    }

    private void StartAnew(params string[] forgotten)
    {
        SystemUI.SetMaskEnabled(false);
        foreach (var key in forgotten.Append(GameData.ApiKeyOfLogin)) GameData.RemoveApiResponse(key);
        GameData.ResetReason = ResetReason.None;
        Director.Reboot();
        Model?.SetNextScene(SharedStateDelegates.BootUp, overwrite: true);
    }

    private static void Ask(StateStack s, string caption, string text, Action<int> answered, params string[] buttons)
    {
        var question = new DialogPresetRecord { Caption = caption, Descriptions = [text], Format = (int)DialogFormat.DefaultS, Buttons = buttons, BackId = Array.IndexOf(buttons, Cancel), CloseId = -1 };
        SystemUI.Ask(s, SystemUI.DialogWithNoticeLayer(SystemUI.NoticeLayer, question, null, null), answered);
    }
}
