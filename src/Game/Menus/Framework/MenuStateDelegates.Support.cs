namespace Client.Scenes.Menus;

public static partial class MenuStateDelegates
{
    /// <summary>
    /// Opens the support page in the system's browser and passes on the player's id and name.
    /// An edition without such a page shows what to tell the person who supplied the game.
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
