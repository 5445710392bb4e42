namespace Client.Scenes.Menus;

/// <summary>What the player gets instead of cards beyond the fourth copy.</summary>
public sealed class LayerMenuPresentBoxOverCountCardDialog : LayerMenuItemDialog
{
    public static Answer Open(StateStack s, IOpener from, string cards, List<ItemDialogRecord> records)
    {
        var title = GameData.GetLocalizedText("HOME_PRESENTBOX_DIALOG_TITLE_OVER_COUNT_CARDS");
        var body = GameData.GetLocalizedTextWithFormat("HOME_PRESENTBOX_DIALOG_BODY_OVER_COUNT_CARDS", cards);
        return WayIn.Dialog<LayerMenuPresentBoxOverCountCardDialog>(
            s, from, new("Menus_PresentBoxOverCount", "Menus_PresentBox"), records, title, body,
            DialogButtonId.Button1, DialogButtonId.None, new[] { GameData.GetLocalizedText("DIALOG_BUTTON_OK") });
    }

    /// <param name="argv">Answer, camera, items, title, text, the buttons of the back key and the cross, the buttons' texts.</param>
    public override void Initialize(object?[]? argv)
    {
        if (argv is not [var result, var camera, List<ItemDialogRecord> records, var title, var body, var backKeyId, var closeId, var buttons])
            throw new ArgumentException("Eight arguments", nameof(argv));
        base.Initialize([result, camera, records, null, records.FirstOrDefault()?.ItemKit, null, title, body, backKeyId, closeId, false, buttons]);
    }
}
