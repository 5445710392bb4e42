using System.Security.Cryptography;
using Client.DataModel;
using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>
/// Calls of the server as states. A screen pushes one, and goes on when it has ended: <see cref="StateStack.Reply"/> is then the reason
/// for a software reset or 0, <see cref="StateStack.Error"/> the code that ended the call or 0, and the answer lies in <see cref="GameData"/>.
/// </summary>
public sealed partial class SharedStateDelegates
{
    public const int PlatformForServerApi = 1;

    /// <summary>By the answer's key. 0: not settled; 1: the last attempt succeeded; -1: it failed, and nobody has seen that yet.</summary>
    public static Dictionary<string, int> ApiResults { get; } = [];
    public static string Uuid { get => GameData.Uuid; set => GameData.Uuid = value; }

    /// <summary>The first outcome of an attempt counts. Refusals are kept too.</summary>
    public static void SetApiResponse(string apiKey, SuccessResponse response, StateValue caller)
    {
        if (ApiResults[apiKey] != 0) return;
        GameData.SetApiResponse(apiKey, response);
        caller.Error = (int)response.ResultCode;
        ApiResults[apiKey] = response.ResultCode == ErrorCode.None ? 1 : -1;
    }

    public static void SetApiError(string apiKey, Exception error, StateValue caller)
    {
        if (ApiResults[apiKey] != 0) return;
        Log.Warn($"{apiKey} failed: {error.Message}");
        ApiResults[apiKey] = -1;
        caller.Error = (int)ErrorCode.Network_Connection_Failed;
    }

    public static bool IsRebootError(ErrorCode resultCode) => ApiRules.IsRebootError(resultCode);
    public static string GetApiResultAsJsonString(HttpResponse response) => Json.Write(response.Result);

    /// <summary>Error and Reply go to the level that is on top now.</summary>
    private static void Push<T>(StateStack s, ApiRule rule, Func<ApiCall<T>> call, Action<T>? heard = null) where T : SuccessResponse =>
        s.Push(CoForegroundApiLoop(s.Top, rule, Attempt(s.Top, rule.Key, call, heard)));

    private static Func<IDisposable> Attempt<T>(StateValue caller, string key, Func<ApiCall<T>> call, Action<T>? heard = null) where T : SuccessResponse =>
        Ask(caller, key, call, response =>
        {
            SetApiResponse(key, response, caller);
            heard?.Invoke(response);
        });

    /// <summary>The call is made anew for each attempt: its body holds the state of that moment.</summary>
    private static Func<IDisposable> Ask<T>(StateValue caller, string key, Func<ApiCall<T>> call, Action<T> heard) =>
        () => call().Subscribe(heard, error => SetApiError(key, error, caller));

    private static void Begin(StateValue caller, string key, string callId, Func<IDisposable> attempt)
    {
        (caller.Error, caller.Reply) = (0, 0);
        ApiResults[key] = 0;
        GameData.RemoveApiResponse(key);
        WebAPI.CallId = callId;
        try { caller.Subject = attempt(); }
        catch (Exception e) { SetApiError(key, e, caller); }
        finally { WebAPI.CallId = null; }
    }

    /// <summary>A random one: runs with a fixed seed would repeat it, and get old answers.</summary>
    private static string NewCallId() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
}
