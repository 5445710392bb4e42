namespace Client.Scenes.Menus;

public static class DeckNames
{
    /// <summary>The text dialog's question for a deck's name.</summary>
    public static InputDialogArgv Ask(string present) => new()
    {
        TitleText = GameData.GetLocalizedText("CARDMENU_DECK_RENAME_DIALOG_TITLE"),
        BodyText = GameData.GetLocalizedText("CARDMENU_DECK_RENAME_DIALOG_BODY"),
        SubText = GameData.GetLocalizedText("CARDMENU_DECK_RENAME_DIALOG_NOTICE", MenuDefines.DeckNameCharacterLimit),
        DefaultInputText = present,
        CharacterLimit = MenuDefines.DeckNameCharacterLimit,
    };
}
