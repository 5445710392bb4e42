namespace Client.Scenes.Menus;

/// <summary>What ends the menus: a new day, new content, a failed request, a new season. Each question tells whether it pushed something.</summary>
public static partial class MenuStateDelegates
{
    public static bool IsChangedServerDateAndAssetVersion() => NotBuilt.Answer(false);
    public static bool PushStateAssetVersionChangedSequence(StateStack s) => NotBuilt.Answer(false);
    public static bool PushStateServerDateChangedSequence(StateStack s) => NotBuilt.Answer(false);
    public static bool PushStateServerDateAndAssetVersionChangedSequence(StateStack s) => NotBuilt.Answer(false);
    public static bool PushStateSeasonChange(StateStack s) => NotBuilt.Answer(false);

    /// <summary>After every request, with the state's Reply: 0 goes on, anything else starts the game anew.</summary>
    public static void PushStateSoftwareResetByRebootError(StateStack s, int resetReason) => NotBuilt.Answer();
    public static void PushStateSoftwareResetByRebootError(StateStack s, ResetReason resetReason) => PushStateSoftwareResetByRebootError(s, (int)resetReason);

    /// <summary>Asks the server for the quests anew.</summary>
    public static IEnumerator CoStateGetQuestList(StateStack s) => NotBuilt.Answer(Enumerable.Empty<object>().GetEnumerator());

    /// <summary>Opens the support's page in the system's browser.</summary>
    public static void PushStateStateSupportContact(StateStack s) => NotBuilt.Answer();
}
