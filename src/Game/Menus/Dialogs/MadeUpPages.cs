namespace Client.Scenes.Menus;

/// <summary>Pages of the server in a dialog, with and without buttons.</summary>
internal static class MadeUpPages
{
    [MadeUp("Page alone")]
    private static void Alone(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, "Terms of service", "TermsService");

    [MadeUp("Page with buttons")]
    private static void Asking(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, "The small print", "Example", "Later", "Good");

    [MadeUp("Page of a pack")]
    private static void Pack(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, "What is in it", "../gacha/Gachadetails_000101");

    /// <summary>As it would open before anybody plays here: it fetches a player instead of linking this one.</summary>
    [MadeUp("Menus_DataLink title")]
    private static void DataLink(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateAddSceneLayerSequence(s, from, m.LoadedLayerMap, "scenes/menus", "Menus_DataLink", true, true, m, true);

    private static void Show(StateStack s, SceneLayerBase from, ModelMenuBase m, string title, string page, params string[] buttons) =>
        MenuStateDelegates.PushStateShowWebViewDialog(s, from, m.LoadedLayerMap, m.ResultDialog, m.UICamera, title, page, DialogFormat.DefaultL, DialogButtonId.None, DialogButtonId.Button3, buttons);
}
