using Client.DataModel;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>What starts the game anew: another environment, a deleted user, an emptied cache.</summary>
public sealed partial class LayerMain
{
    private const string Confirm = "Confirmation.", Ok = "OK", Cancel = "キャンセル";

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
                Ask(s, "環境変更.", OneLine(change), Ok, Cancel);
                s.SetPhase(1);
                break;
            case 1 when Answer(s) is { } button:
                if (button != 0)
                {
                    s.SetPhase(9);
                    break;
                }

                Director.EnvironmentIndex = s.Index;
                if (_context.LabelEnvironment != null) _context.LabelEnvironment.Text = OneLine(Director.EnvironmentName);
                Ask(s, Confirm, "環境を変更しました。\nアプリを終了してください。");
                s.SetPhase(2);
                break;
            case 2 when Answer(s) != null:
                StartAnew(GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch);
                break;
            case 9:
                SystemUI.SetMaskEnabled(false);
                s.Pull();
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
                Ask(s, Confirm, "ユーザを削除します。\nよろしいですか？", Cancel, Ok);
                s.SetPhase(1);
                break;
            case 1 when Answer(s) is { } button:
                if (button == 0)
                {
                    SystemUI.SetMaskEnabled(false);
                    s.Pull();
                    break;
                }

                var (version, environment) = (GameData.GetAssetVersion(), Director.EnvironmentIndex);
                Prefs.DeleteAll();
                Director.EnvironmentIndex = environment;
                GameData.SetAssetVersion(version);
                s.SetPhase(2);
                SharedStateDelegates.PushStateWaitForSeconds(s, 1);
                break;
            case 2:
                Ask(s, Confirm, "ユーザを削除しました。\nソフトウェアリセットします。", Ok);
                s.SetPhase(3);
                break;
            case 3 when Answer(s) != null:
                StartAnew(GameData.ApiKeyOfGetUniqueId, GameData.ApiKeyOfLaunch);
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
                Ask(s, Confirm, "キャッシュを削除します。\nよろしいですか？", Cancel, Ok);
                s.SetPhase(1);
                break;
            case 1 when Answer(s) is { } button:
                if (button == 1)
                {
                    s.SetPhase(2);
                    s.Push(CoClearCache());
                    break;
                }

                SystemUI.SetMaskEnabled(false);
                s.Pull();
                break;
            case 2:
                Ask(s, Confirm, "キャッシュをクリアしました.\nソフトウェアリセットします.", Ok);
                s.SetPhase(3);
                break;
            case 3 when Answer(s) != null:
                StartAnew(GameData.ApiKeyOfLaunch);
                break;
        }

        return StateStackResult.Yield;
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

    private static void Ask(StateStack s, string caption, string text, params string[] buttons) =>
        s.Extra = SystemUI.Dialog(caption, text, DialogFormat.DefaultS, buttons);

    /// <summary>Which button closed the dialog; null while it is open.</summary>
    private static int? Answer(StateStack s) => s.Extra is LayerNotice.Handle { Closed: false } ? null : (s.Extra as LayerNotice.Handle)?.CloseReasonId ?? -1;
}
