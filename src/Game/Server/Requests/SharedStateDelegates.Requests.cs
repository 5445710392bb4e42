using System.Net;
using System.Security.Cryptography;
using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>
/// Server calls as states. A screen pushes one, and continues when it has ended: <see cref="StateStack.Reply"/> is then the reason
/// for a software reset or 0, <see cref="StateStack.Error"/> the code that ended the call or 0, and the answer is in <see cref="GameData"/>.
/// The compiler generates one for each call (src/Analyzers/ServerCalls.cs); those with other parameters are written here.
/// </summary>
public sealed partial class SharedStateDelegates
{
    public const int PlatformForServerApi = 1;

    /// <summary>The outcome by the answer's key: 1 after a success, 0 after a failure and while the call is running.</summary>
    public static Dictionary<string, int> ApiResults { get; } = [];
    public static string Uuid { get => GameData.Uuid; set => GameData.Uuid = value; }

    /// <summary>Refusals are stored too, unless another caller has already received an answer to the same request.</summary>
    public static void SetApiResponse(string apiKey, SuccessResponse response, StateValue caller)
    {
        if (response.ResultCode == ErrorCode.None) GameData.RemoveApiResponse(apiKey);
        GameData.SetApiResponse(apiKey, response);
        Settle(apiKey, response.ResultCode, caller);
    }

    public static void SetApiError(string apiKey, Exception error, StateValue caller)
    {
        Log.Warn($"{apiKey} failed: {error.Message}");
        var code = (HttpStatusCode?)(error as EngineWebRequestErrorException)?.StatusCode switch
        {
            HttpStatusCode.InsufficientStorage => ErrorCode.Disk_Full,
            HttpStatusCode.UpgradeRequired => ErrorCode.Need_Application_Update,
            _ => ErrorCode.Network_Connection_Failed,
        };
        Settle(apiKey, code, caller);
    }

    public static bool IsRebootError(ErrorCode resultCode) => ApiRules.IsRebootError(resultCode);
    public static string GetApiResultAsJsonString(HttpResponse response) => Json.Write(response.Result);

    /// <summary>Error and Reply are set on the level that is on top now.</summary>
    private static void Push<T>(StateStack s, Func<ApiCall<T>> call, Action<T>? heard = null) where T : SuccessResponse =>
        Push(s, ApiRules.Of<T>(), call, heard);

    private static void Push<T>(StateStack s, ApiRule rule, Func<ApiCall<T>> call, Action<T>? heard = null) where T : SuccessResponse =>
        s.Push(CoForegroundApiLoop(s.Top, rule, Attempt(s.Top, rule.Key, call, heard)));

    private static Func<IDisposable> Attempt<T>(StateValue caller, string key, Func<ApiCall<T>> call, Action<T>? heard = null) where T : SuccessResponse =>
        Ask(caller, key, call, response =>
        {
            SetApiResponse(key, response, caller);
            heard?.Invoke(response);
        });

    /// <summary>The call is created again for each attempt: its body contains the state at that moment.</summary>
    private static Func<IDisposable> Ask<T>(StateValue caller, string key, Func<ApiCall<T>> call, Action<T> heard) =>
        () => call().Subscribe(heard, error => SetApiError(key, error, caller));

    private static void Begin(StateValue caller, string key, string callId, Func<IDisposable> attempt)
    {
        (caller.Error, caller.Reply) = (0, 0);
        ApiResults[key] = 0;
        WebAPI.CallId = callId;
        try { caller.Subject = attempt(); }
        catch (Exception e) { SetApiError(key, e, caller); }
        finally { WebAPI.CallId = null; }
    }

    /// <summary>The caller waits for its own call, not for the key: others may request the same at the same time.</summary>
    private static void Settle(string apiKey, ErrorCode code, StateValue caller)
    {
        caller.Error = (int)code;
        ApiResults[apiKey] = code == ErrorCode.None ? 1 : 0;
        caller.Subject?.Dispose();
        caller.Subject = null;
    }

    /// <summary>Ids don't come from the fixed seed: a second run would repeat them, and receive old answers.</summary>
    private static string NewCallId() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
}
