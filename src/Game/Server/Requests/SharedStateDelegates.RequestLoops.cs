using Nexa;

namespace Plinth.Process;

/// <summary>How a call is repeated until it has an outcome that a screen can handle.</summary>
public sealed partial class SharedStateDelegates
{
    private const int QuitButton = 1;

    /// <summary>Shows the "please wait" sign, and a dialog after each failure. For the server all attempts are one call.</summary>
    public static IEnumerator CoForegroundApiLoop(StateValue caller, ApiRule rule, Func<IDisposable> attempt)
    {
        var id = NewCallId();
        do
        {
            GameData.RemoveApiResponse(rule.Key);
            Begin(caller, rule.Key, id, attempt);
            yield return CoWaitForForegroundApiResponse(caller, rule);
            if (caller.Error == 0 || caller.Reply != 0) yield break;
        }
        while (!rule.Exit.Contains((ErrorCode)caller.Error));
        GameData.RemoveApiResponse(rule.Key);
    }

    /// <summary>
    /// Shows nothing: a screen that checks later finds the code, and decides. Another one may be about to read the last answer: only a new one replaces it.
    /// </summary>
    public static IEnumerator CoBackgroundApiLoop(StateValue caller, string apiKey, Func<IDisposable> attempt, int retryCount = 0)
    {
        var id = NewCallId();
        for (; retryCount >= 0; retryCount--)
        {
            Begin(caller, apiKey, id, attempt);
            yield return CoWaitForBackgroundApiResponse(caller);
            if (caller.Error == 0) yield break;
        }
    }

    public static IEnumerator CoWaitForForegroundApiResponse(StateValue caller, ApiRule rule)
    {
        if (caller.Subject is { } call) caller.Subject = new ConnectingSign(call);
        yield return CoWaitForBackgroundApiResponse(caller);
        var code = (ErrorCode)caller.Error;
        if (code == ErrorCode.None) yield break;
        var leadsBack = IsRebootError(code);
        if (!rule.Hidden.Contains(code))
        {
            var dialog = Tell(code);
            // Screens stand still while a dialog is open, but background work continues.
            if (dialog != null) do yield return null; while (!dialog.Closed);
            leadsBack |= dialog == null || dialog.CloseReasonId == QuitButton;
            if (leadsBack) ApiReceiver.LeadBack();
        }
        if (leadsBack) caller.Reply = (int)ResetReason.Fatal;
    }

    public static IEnumerator CoWaitForBackgroundApiResponse(StateValue caller)
    {
        do yield return null; while (caller.Subject != null);
    }

    private static LayerNotice.Handle? Tell(ErrorCode code)
    {
        var name = code switch
        {
            ErrorCode.Maintenance => "SERVER_RESULT-MAINTENANCE",
            ErrorCode.Account_Lock => "SYSTEM-ACCOUNT_LOCK_DETECTED",
            ErrorCode.Need_Application_Update => "SYSTEM-APP_UPDATE_DETECTED",
            ErrorCode.Login_With_Another_Terminal => "SYSTEM-MULTIPLE_LOGIN_DETECTED",
            _ when IsRebootError(code) => "NETWORK_DISCONNECT",
            _ => "SERVER_RESULT-" + code.ToString().ToUpperInvariant(),
        };
        var dialog = GameData.DialogPresetTable?[name] != null ? SystemUI.Dialog(name) : SystemUI.Dialog("SERVER_RESULT-FALLDOWN", [(int)code], null);
        if (dialog == null) Log.Warn($"No dialog can tell of the server's answer {(int)code} ({code})");
        return dialog;
    }

    /// <summary>Shown as long as the call is open, even if its screen closes before the answer comes.</summary>
    private sealed class ConnectingSign : IDisposable
    {
        private readonly IDisposable _call;

        public ConnectingSign(IDisposable call)
        {
            _call = call;
            SystemUI.SetConnectingEnabled(true);
        }

        public void Dispose()
        {
            _call.Dispose();
            SystemUI.SetConnectingEnabled(false);
        }
    }
}
