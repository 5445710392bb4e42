namespace Client.Scenes.Menus;

/// <summary>The common question in each of its forms.</summary>
internal static class MadeUpDialogs
{
    private const string Long = "Dear player,\n\nthe lamps along the harbour were lit in the wrong order last night, and now every boat believes that it has arrived.\n\nSomebody has to row out and tell them. It needn't be you, but you are reading this.";

    [MadeUp("Dialog one")]
    private static void One(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowDialog(s, from, m, "It rains upwards", "Please hold on to your hat.", DialogFormat.DefaultS, DialogButtonId.None, DialogButtonId.None, "I do");

    [MadeUp("Dialog two")]
    private static void Two(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowDialog(s, from, m, "GALLERY_THROW_AWAY", ["The sleepy whistle"]);

    [MadeUp("Dialog three")]
    private static void Three(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowDialog(s, from, m, "Three ways home", Long, DialogFormat.DefaultM, DialogButtonId.Button1, DialogButtonId.None, "Stay here", "By lantern", "By water@7");

    [MadeUp("Dialog dark")]
    private static void Dark(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowDialog(
        s, from, m.LoadedLayerMap, m.ResultDialog, m.UICamera, "A letter from the harbour", Long, DialogFormat.DefaultL, DialogButtonId.None, DialogButtonId.Button3, true, false, "Burn it", "Answer");

    [MadeUp("Menus_RecoverStamina")]
    private static void Refill(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowRecoverStamina(s, from, m, true);

    /// <summary>The caller goes on at once.</summary>
    [MadeUp("Nothing to ask")]
    private static void NoPreset(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowDialog(s, from, m, "NOT_WRITTEN_YET");

    [MadeUp("Nothing to open")]
    private static void NoScreen(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateAddSceneLayerSequence(s, from, m, "scenes/menus", "Menus_NotDrawnYet", true);
}
