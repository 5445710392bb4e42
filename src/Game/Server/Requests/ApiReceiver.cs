using Client.Scenes.Menus;
using Nexa;

namespace Plinth.Process;

public sealed class ApiRequestMapPair : InspectableKvp<string, StateStack>;
public sealed class ApiRequestMap : InspectableMap<string, StateStack, ApiRequestMapPair>;

/// <summary>
/// Runs server requests that outlive the screen that started them: take a stack, push a request, add it under its key.
/// A screen that waits for it checks <see cref="IsDone"/> and <see cref="GetResultCode"/>, and clears the receiver.
/// </summary>
public sealed class ApiReceiver : Singleton<ApiReceiver>
{
    static ApiReceiver() => World.Resetting += Reset;

    public static ApiRequestMap ApiRequestMap { get; } = new();
    /// <summary>After the outcome of a request, the game has to restart: until the boot scene has loaded, no scene ticks.</summary>
    public static bool ProcessBlocking { get; private set; }
    public static StateStack ResetFsm { get; private set; } = new();

    public static bool IsBusy => ApiRequestMap.GetList().Exists(static pair => !pair.Value.IsEmpty);

    protected override void OnCreate() => Persist();

    public static void Tick()
    {
        if (ProcessBlocking)
        {
            ResetFsm.Tick();
            return;
        }

        foreach (var request in ApiRequestMap.GetList().Select(pair => pair.Value).ToArray()) request.Tick();
    }

    /// <summary>The player knows that the game returns to the title. From here on no screen has a say: the one that asked needn't handle it.</summary>
    public static void LeadBack()
    {
        if (ProcessBlocking) return;
        ProcessBlocking = true;
        MenuStateDelegates.PushStateSoftwareResetByRebootError(ResetFsm, ResetReason.Fatal);
    }

    /// <summary>A running request under the same key is replaced.</summary>
    public static void AddRequest(string key, StateStack state)
    {
        if (ProcessBlocking) return;
        Cancel(ApiRequestMap.GetValue(key));
        ApiRequestMap.SetValue(key, state);
    }

    public static bool IsDone(string key) => ApiRequestMap.GetValue(key)?.IsEmpty != false;

    /// <summary>-1 while the request is running.</summary>
    public static int GetResultCode(string key) =>
        ApiRequestMap.GetValue(key) is not { } state ? (int)ErrorCode.Invalid_Argument : state.IsEmpty ? state.Error : -1;

    public static void RemoveRequest(string key)
    {
        Cancel(ApiRequestMap.GetValue(key));
        ApiRequestMap.Remove(key, true);
    }

    public static void ClearAllRequests()
    {
        foreach (var pair in ApiRequestMap.GetList()) Cancel(pair.Value);
        ApiRequestMap.Clear();
    }

    public static StateStack TakeStateStack() => new();

    public static void Reset()
    {
        ClearAllRequests();
        ProcessBlocking = false;
        ResetFsm = new();
    }

    /// <summary>The call in flight belongs to the lowest level, which a stack never removes by itself.</summary>
    private static void Cancel(StateStack? state)
    {
        if (state == null) return;
        state.Term();
        state.Subject?.Dispose();
        state.Subject = null;
    }
}
