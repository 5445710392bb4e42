namespace Client.Scenes.Menus;

/// <summary>Pages of the server in a dialog, with and without buttons.</summary>
internal static class MadeUpPages
{
    [MadeUp("Page alone")]
    private static void Alone(StateStack s, IOpener from) => Show(s, from, "Terms of service", "TermsService");

    [MadeUp("Page with buttons")]
    private static void Asking(StateStack s, IOpener from) => Show(s, from, "The small print", "Example", "Later", "Good");

    [MadeUp("Page of a pack")]
    private static void Pack(StateStack s, IOpener from) => Show(s, from, "What is in it", "../gacha/Gachadetails_000101");

    /// <summary>The dialog as it opens before there is a player on this machine: it fetches one instead of linking this one.</summary>
    [MadeUp("Menus_DataLink title")]
    private static void DataLink(StateStack s, IOpener from) => LayerDataLink.Open(s, from, isFromTitle: true);

    private static void Show(StateStack s, IOpener from, string title, string page, params string[] buttons) =>
        LayerMenuWebViewDialog.Open(s, from, new() { Title = title, Format = DialogFormat.DefaultL, Cross = DialogButtonId.Button3, Buttons = buttons }, page);
}
