namespace Client.Scenes.Menus;

public static partial class MenuStateDelegates
{
    /// <summary>
    /// Opens the support's page in the system's browser. The page learns who asks.
    /// An edition without such a page tells what to say to whom one got the game from.
    /// </summary>
    public static void PushStateStateSupportContact(StateStack s)
    {
        var id = GameData.IsEmptyLocalUserId ? GameData.GetLocalizedText("SUPPORT_CONTACT_EMPTY_USER_ID_VALUE") : GameData.LocalUserId;
        var name = GameData.LocalUserName == "" ? GameData.GetLocalizedText("SUPPORT_CONTACT_EMPTY_USER_NAME_VALUE") : GameData.LocalUserName;
        var page = string.Format(GameData.GetLocalizedText("SUPPORT_CONTACT_URL"), Uri.EscapeDataString(id), Uri.EscapeDataString(name));
        if (WebViewHelper.IsUrl(page)) Device.OpenUrl(page);
        else
        {
            SystemUI.Ask(s, SystemUI.Dialog("SUPPORT_CONTACT", [name, id, Device.Version], null), answer =>
            {
                if (answer == 1) Device.Clipboard = $"{name}, {id}, {Device.Version}";
            });
        }
    }
}
