using System.Globalization;
using Nexa;
using Server.Common;
using Server.Request;
using Sixfold.Game.Boot;

namespace Plinth.Process;

/// <summary>How a machine is registered and a player logs in. Each request first makes the ones that it depends on.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateGetDomainSequence(StateStack s) => PushStateRequestGetDomainApi(s);
    public static void PushStateRequestGetDomainApi(StateStack s) => s.Push(CoRequestGetDomainApi(s.Top));
    public static void PushStateRequestGetUniqueIdApi(StateStack s) => s.Push(CoRequestGetUniqueIdApi(s.Top));
    public static void PushStateRequestLaunchApi(StateStack s) => s.Push(CoRequestLaunchApi(s.Top));
    public static void PushStateRequestLoginApi(StateStack s) => s.Push(CoRequestLoginApi(s.Top));

    public static void PushStateLaunchSequence(StateStack s)
    {
        if (!GameData.IsLaunched) PushStateRequestLaunchApi(s);
    }

    public static void PushStateLoginSequence(StateStack s)
    {
        if (!GameData.IsLoggedIn) PushStateRequestLoginApi(s);
    }

    public static void PushStateRequestCheckBeforeTransitionHomeApi(StateStack s, bool foreground) =>
        Push(s, () => WebAPI.checkBeforeTransitionHome(Uuid, PlatformForServerApi), foreground);

    public static void PushStateRequestSyncHomeApi(StateStack s, bool foreground) => Push(s, WebAPI.syncHome, foreground);

    public static IEnumerator CoRequestGetDomainApi(StateValue caller) => CoForegroundApiLoop(
        caller, ApiRules.Of<GetDomainResponse>(),
        Attempt(caller, GameData.ApiKeyOfGetDomain, () => WebAPI.getDomain(PlatformForServerApi), response => KeepNotice(caller, response)));

    /// <summary>Does nothing on a machine that has an id. The answer isn't stored.</summary>
    public static IEnumerator CoRequestGetUniqueIdApi(StateValue caller)
    {
        if (GameData.IsValidUuid) yield break;
        var rule = ApiRules.Of<GetUniqueIdResponse>();
        yield return CoForegroundApiLoop(caller, rule, Ask(caller, rule.Key, WebAPI.getUniqueId, response =>
        {
            if (response.ResultCode == ErrorCode.None && Uuid == "") Uuid = response.Uuid ?? "";
            Settle(rule.Key, response.ResultCode, caller);
        }));
    }

    public static IEnumerator CoRequestLaunchApi(StateValue caller)
    {
        if (!GameData.IsValidUuid)
        {
            yield return CoRequestGetUniqueIdApi(caller);
            if (caller.Error != 0) yield break;
        }

        yield return CoForegroundApiLoop(
            caller, ApiRules.Of<LaunchResponse>(),
            Attempt(caller, GameData.ApiKeyOfLaunch, () => WebAPI.launch(Uuid, PlatformForServerApi), response => KeepNotice(caller, response)));
    }

    public static IEnumerator CoRequestLoginApi(StateValue caller)
    {
        if (!GameData.IsLaunched)
        {
            yield return CoRequestLaunchApi(caller);
            if (caller.Error != 0) yield break;
        }

        // Desktops have no advertising id; the machine's own id takes its place.
        yield return CoForegroundApiLoop(caller, ApiRules.Of<LoginResponse>(), Ask(
            caller, GameData.ApiKeyOfLogin, () => WebAPI.login(Uuid, PlatformForServerApi, Uuid), response => KeepLogin(caller, response)));
        if (!GameData.IsLoggedIn || gv.Instance?.My is not { } my) yield break;
        var id = my.Id.ToString(CultureInfo.InvariantCulture);
        // The former player has moved to another machine, or this one was being moved here when the program ended, or it is another server.
        if (!GameData.IsEmptyLocalUserId && !LocalPlayer.IsLast(my))
        {
            var former = GameData.LocalUserName;
            // Who comes back to an unfinished introduction has read it before.
            if (LocalPlayer.Change(my) && !GameData.HasPrologueFinished) LocalPlayer.Missing = former;
        }

        if (GameData.LocalUserId != id) GameData.LocalUserId = id;
        if (GameData.LocalUserName != my.Name) GameData.LocalUserName = my.Name;
        GameData.LocalFriendId = my.FriendId;
    }

    /// <summary>Two screens may have logged in at the same time: a successful login stays.</summary>
    private static void KeepLogin(StateValue caller, LoginResponse response)
    {
        if (GameData.GetApiResponse(GameData.ApiKeyOfLogin)?.ResultCode == ErrorCode.None)
        {
            Settle(GameData.ApiKeyOfLogin, ErrorCode.None, caller);
            return;
        }

        SetApiResponse(GameData.ApiKeyOfLogin, response, caller);
        KeepNotice(caller, response);
        if (response.ResultCode != ErrorCode.None) return;
        GameData.SetSyncedServerTime(response.ServerTime);
        Director.SetStartupTime(response.ServerTime.AddSeconds(-Clock.SinceStart));
        gv.Instance!.SessionId = response.SessionId;
    }

    /// <summary>The title shows why the server is down for maintenance.</summary>
    private static void KeepNotice(StateValue caller, SuccessResponse response)
    {
        if (response.ResultCode == ErrorCode.Maintenance) caller.Label = response.ErrorMessage ?? "";
    }

    private static void Push<T>(StateStack s, Func<ApiCall<T>> call, bool foreground) where T : SuccessResponse
    {
        var key = ApiRules.Of<T>().Key;
        if (foreground) Push(s, call);
        else s.Push(CoBackgroundApiLoop(s.Top, key, Attempt(s.Top, key, call)));
    }
}
