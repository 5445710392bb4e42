using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>What ends the menus: a new day, new content, a failed request, a new season. Each check returns whether it pushed something.</summary>
public static partial class MenuStateDelegates
{
    private const float ResetFade = 0.5f, HomeFade = 0.15f;

    public static bool IsChangedServerDateAndAssetVersion() => GameData.IsServerDateChanged || GameData.IsAssetVersionChanged();

    public static bool PushStateAssetVersionChangedSequence(StateStack s) =>
        GameData.IsAssetVersionChanged() && StartAnew(s, ResetReason.AssetVersionChanged, "UPDATE_ASSET_BUNDLE");
    public static bool PushStateServerDateChangedSequence(StateStack s) =>
        GameData.IsServerDateChanged && StartAnew(s, ResetReason.BackToTitle, "MENUS_DATE_CHANGED");
    public static bool PushStateServerDateAndAssetVersionChangedSequence(StateStack s) =>
        PushStateServerDateChangedSequence(s) || PushStateAssetVersionChangedSequence(s);

    /// <summary>For requests whose refusal hasn't been reported yet: takes the state's Reply; 0 continues, anything else restarts the game.</summary>
    public static void PushStateSoftwareResetByRebootError(StateStack s, int resetReason) => PushStateSoftwareResetByRebootError(s, (ResetReason)resetReason);

    public static void PushStateSoftwareResetByRebootError(StateStack s, ResetReason resetReason)
    {
        if (resetReason == ResetReason.None) return;
        MusicManager.RequestStop(CueingType.Cliff, MusicFade);
        LeaveTable();
        SharedStateDelegates.PushStateSoftwareReset(s, resetReason, ResetFade);
    }

    /// <summary>Sends a player who wants to fight home first if a season has ended.</summary>
    public static bool PushStateSeasonChange(StateStack s)
    {
        if (!SeasonHelper.HasSeasonChanged()) return false;
        s.Push(CoSeasonChange(s));
        return true;
    }

    /// <summary>Requests the quests again from the server.</summary>
    public static IEnumerator CoStateGetQuestList(StateStack s) => CoRequest(s, SharedStateDelegates.PushStateRequestGetQuestListApi);

    /// <summary>Calls the server and waits for its answer. A refusal shows in the state's Error.</summary>
    public static IEnumerator CoRequest(StateStack s, Action<StateStack> push)
    {
        push(s);
        yield return null;
    }

    /// <summary>Gives up the player's place at a friends' table, if there is one: a player who goes elsewhere isn't coming back to it.</summary>
    private static void LeaveTable()
    {
        GameData.ResetJoinRoomName();
        GameData.ResetRetryFightParcel();
        if (Director.CommManager?.Connected != true) return;
        Director.CommManager.RemovePlayerCustomProperties();
        Director.CommManager.Disconnect();
    }

    /// <summary>No scene ticks while the notice is open: the reset comes once the player has read it.</summary>
    private static bool StartAnew(StateStack s, ResetReason reason, string notice)
    {
        s.CustomCallback?.Invoke(null);
        PushStateSoftwareResetByRebootError(s, reason);
        SystemUI.Dialog(notice);
        return true;
    }

    private static IEnumerator CoSeasonChange(StateStack s)
    {
        SystemUI.Dialog("SEASON_CHANGE_TOHOME");
        yield return null;
        SharedStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.Home), HomeFade, parcel: new(MenuScenes.Home), waiting: true);
        yield return null;
    }
}
