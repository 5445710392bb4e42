using System.Globalization;
using Client.Scenes.BootUp;
using Client.Scenes.Menus;
using Client.Scripts;
using Client.Scripts.IAP;
using Nexa;
using Sixfold.Game.Boot;

namespace Client.Scenes.Title;

/// <summary>
/// The way from the tap to the next scene. Each step decides whether the next one may follow; after a refusal or an error the title can be tapped again,
/// and a player who is already logged in stays so.
/// </summary>
public sealed partial class LayerMain
{
    private const float Fade = 0.15f;

    private IEnumerator SqStateLoadHome(StateStack s)
    {
        Invite(false);
        ShowPlayerAndVersion();
        s.Push(CoStart(s));
        yield return null;
        Invite(true);
        ShowPlayerAndVersion();
    }

    private IEnumerator CoStart(StateStack s)
    {
        // A step may end in another state, such as the way back to the title: then the stack has that state's error.
        var own = s.Top;
        foreach (var step in new[] { CoLaunch, CoAgree, CoLogin, CoFetch, CoBeginFirstTime, CoReturn, (Func<StateStack, IEnumerator>)CoGoHome })
        {
            (s.Error, s.Reply) = (0, 0);
            yield return step(s);
            if (own.Error != 0) yield break;
        }
    }

    private IEnumerator CoLaunch(StateStack s)
    {
        if (Director.IsProductionEnvironment && !GameData.IsLaunched)
        {
            SharedStateDelegates.PushStateGetDomainSequence(s);
            yield return null;
            if (ShowErrorDialog(s)) yield break;
            if (GameData.Answer<GetDomainResponse>()?.IsExam == true) Director.ExaminationEnvironment = true;
        }

        SharedStateDelegates.PushStateLaunchSequence(s);
        yield return null;
        ShowErrorDialog(s);
    }

    /// <summary>Asks the player to accept the terms and the privacy page, and again when the server has newer ones.</summary>
    private IEnumerator CoAgree(StateStack s)
    {
        // This format doesn't depend on the language: otherwise players who change theirs would be asked again.
        var launch = GameData.GetApiResponse<LaunchResponse>(GameData.ApiKeyOfLaunch);
        var version = launch?.UpdateTermsOfServiceDate.ToString("s", CultureInfo.InvariantCulture) ?? "";
        foreach (var isTerms in new[] { true, false })
        {
            if ((isTerms ? GameData.AgreedTermsOfServiceVersion : GameData.AgreedPrivacyPolicyVersion) == version) continue;
            var answer = LayerTermsOfService.Open(s, this, isTerms);
            yield return null;
            if (answer.Button != DialogButtonId.Button1)
            {
                s.Error = 1;
                SystemUI.Dialog(isTerms ? "TERMS_OF_SERVICE_DISAGREED" : "PRIVACYPOLICY_DISAGREED");
                yield break;
            }

            if (isTerms) GameData.AgreedTermsOfServiceVersion = version;
            else GameData.AgreedPrivacyPolicyVersion = version;
        }
    }

    private IEnumerator CoLogin(StateStack s)
    {
        SharedStateDelegates.PushStateLoginSequence(s);
        yield return null;
        if (ShowErrorDialog(s)) yield break;
        TakeLogin();
        // On another server, or after a move, it is another player: the dialogs that follow are about this one.
        ShowPlayerAndVersion();
        if (LocalPlayer.Missing != "")
        {
            SystemUI.Ask(s, SystemUI.Dialog("TITLE_PLAYER_MISSING", [LocalPlayer.Missing], null));
            yield return null;
            // The title's menu is the way to get the player back.
            (LocalPlayer.Missing, s.Error) = ("", 1);
            yield break;
        }

        if (!Purchaser.IsInitialized) SharedStateDelegates.PushStateRequestGetBuyGemListApi(s);
        yield return null;
        // The game can be played without the shop.
        s.Error = 0;
        if (!Purchaser.IsInitialized && GameData.Answer<GetBuyGemListResponse>() is { } shop)
            Purchaser.InitializePurchasing([.. shop.GemShopList.OrderBy(product => product.GemShopId)]);
    }

    /// <summary>Stores what the next screens need from the login's answer, whether the login was made here or on the way to another account.</summary>
    private static void TakeLogin()
    {
        if (GameData.GetApiResponse<LoginResponse>(GameData.ApiKeyOfLogin) is not { } login) return;
        GameData.SetSyncedServerTime(GameData.ApiKeyOfLogin);
        if (login.UserLoginBonusList is { Length: > 0 } bonuses) ModelLoginBonus.setUserLoginBonusList(bonuses.Select(ModelLoginBonus.ConvertToUserLoginBonus));
        GameData.AddReleased(login.ReleaseClanId, login.ReleaseFsId);
        Notifications.SetupTags();
    }

    private IEnumerator CoFetch(StateStack s)
    {
        yield return CoStateDownload(s);
        if (Model!.DownloadResult != 0)
        {
            s.Error = Model.DownloadResult;
            yield break;
        }

        yield return SceneBootUp.CoStateLoadDownloaded(s);
    }

    private static IEnumerator CoBeginFirstTime(StateStack s)
    {
        if (!GameData.HasPrologueFinished) GoTo(s, MenuScenes.Prologue);
        else if (!GameData.HasTutorialStoryFinished) GoTo(s, MenuScenes.TutorialStory);
        yield return null;
    }

    private static IEnumerator CoGoHome(StateStack s)
    {
        SharedStateDelegates.PushStateRequestCheckBeforeTransitionHomeApi(s, true);
        yield return null;
        if (ShowErrorDialog(s)) yield break;
        if (ModelLoginBonus.ShouldTransitionLoginBonus()) GoTo(s, MenuScenes.LoginBonus);
        yield return null;
        SystemUI.ShowLoadingAtRandom();
        GoTo(s, MenuScenes.Home, GameData.TakeUnseenReward() ?? new(MenuScenes.Home));
        yield return null;
    }

    /// <summary>Goes to another place. Nothing below on the stack runs any more.</summary>
    private static void GoTo(StateStack s, MenuScenes place, Parcel? parcel = null) =>
        SharedStateDelegates.PushStateTransitionWithParcel(s, MenuDefines.GetMenuSceneNames(place), parcel, Fade, cb: Hold);

    /// <summary>The cover stays until the new scene is ready to be seen.</summary>
    private static void Hold(TransitionTiming timing)
    {
        if (timing == TransitionTiming.BeforeLoad) TransitionController.SetWaiting(true);
    }

    /// <summary>True if the last request ended in an error. Shows a dialog for errors that the request itself doesn't report.</summary>
    internal static bool ShowErrorDialog(StateStack s)
    {
        switch ((ErrorCode)s.Error)
        {
            case ErrorCode.None: return false;
            case ErrorCode.Maintenance: SystemUI.Dialog("TITLE_SERVER_MAINTENANCE", [s.Label], null); break;
            case ErrorCode.Account_Lock: SystemUI.Dialog("TITLE_ACCOUNT_LOCK_DETAIL"); break;
            case ErrorCode.Need_Application_Update: SystemUI.Dialog("TITLE_APP_UPDATE"); break;
        }

        return true;
    }
}
