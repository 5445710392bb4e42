namespace Client.Scenes.Menus;

public static partial class MenuStateDelegates
{
    /// <summary>Opens the support's page in the system's browser. It learns who asks.</summary>
    public static void PushStateStateSupportContact(StateStack s) => s.Push(CoStateSupportContact());

    private static IEnumerator CoStateSupportContact()
    {
        var id = GameData.IsEmptyLocalUserId ? GameData.GetLocalizedText("SUPPORT_CONTACT_EMPTY_USER_ID_VALUE") : GameData.LocalUserId;
        var name = GameData.LocalUserName == "" ? GameData.GetLocalizedText("SUPPORT_CONTACT_EMPTY_USER_NAME_VALUE") : GameData.LocalUserName;
        Device.OpenUrl(string.Format(GameData.GetLocalizedText("SUPPORT_CONTACT_URL"), Uri.EscapeDataString(id), Uri.EscapeDataString(name)));
        yield break;
    }
}
