using Nexa;

namespace Client.Scenes.Menus;

/// <summary>
/// Asks the server for what home's screens show, one thing after the other and beside everything else: no sign, no dialog, and a
/// failure leaves what was there. Screens look at <see cref="Version"/> and show what is new.
/// </summary>
public sealed class HomeReader
{
    private const string Key = "HomeReader";

    private StateStack _stack = new();

    /// <summary>Grows with each answer.</summary>
    public int Version { get; private set; }

    /// <summary>Once a visit. What has been asked for before goes under.</summary>
    public void Begin()
    {
        _stack = new();
        ApiReceiver.AddRequest(Key, _stack);
        _stack.Flow(
            CoRead(SharedStateDelegates.PushStateReadInformationList, Take<GetInformationListResponse>(HomeNotices.Take)),
            CoRead(SharedStateDelegates.PushStateReadQuestList));
    }

    public void End()
    {
        if (ApiReceiver.ApiRequestMap.GetValue(Key) == _stack) ApiReceiver.RemoveRequest(Key);
    }

    private IEnumerator CoRead(Action<StateStack> request, Action? take = null)
    {
        request(_stack);
        yield return null;
        if (_stack.Error != 0) yield break;
        take?.Invoke();
        Version++;
    }

    private static Action Take<T>(Action<T> take) where T : SuccessResponse => () =>
    {
        if (GameData.Answer<T>() is { } answer) take(answer);
    };
}
