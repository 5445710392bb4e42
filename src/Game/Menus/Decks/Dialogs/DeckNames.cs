namespace Client.Scenes.Menus;

public static class DeckNames
{
    /// <summary>What the text dialog asks for a deck's name.</summary>
    public static InputDialogArgv Ask(SceneLayerMap? layers, string present)
    {
        const int limit = MenuDefines.DeckNameCharacterLimit;
        return new(
            GameData.GetLocalizedText("CARDMENU_DECK_RENAME_DIALOG_TITLE"), GameData.GetLocalizedText("CARDMENU_DECK_RENAME_DIALOG_BODY"), layers,
            TextKind.Text, present, GameData.GetLocalizedText("CARDMENU_DECK_RENAME_DIALOG_NOTICE", limit), limit);
    }
}
