namespace Client.Scenes.Menus;

/// <summary>
/// Screens over screens. The caller sleeps until the new one has left, then reads its answer from the model's <see cref="ResultMenuDialog"/>.
/// </summary>
public static partial class MenuStateDelegates
{
    /// <summary>Loads the scene if its screen isn't known yet, hands it the arguments and puts it above <paramref name="layer"/>.</summary>
    /// <param name="migrationLayerName">The screen, where the scene has several.</param>
    public static void PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string assetBundleName, string sceneName, string migrationLayerName, bool isShowConnectingUI, bool isDialog, params object?[] argv) => NotBuilt.Answer();

    public static void PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string assetBundleName, string sceneName, bool isShowConnectingUI, bool isDialog, params object?[] argv) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, assetBundleName, sceneName, sceneName, isShowConnectingUI, isDialog, argv);

    public static void PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string assetBundleName, string sceneName, string migrationLayerName, bool isDialog) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, assetBundleName, sceneName, migrationLayerName, true, isDialog, model);

    public static void PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string assetBundleName, string sceneName, bool isDialog) =>
        PushStateAddSceneLayerSequence(s, layer, model, assetBundleName, sceneName, sceneName, isDialog);

    /// <summary>Opens a screen that is there already: it lies in its opener's file. It never loads.</summary>
    public static void PushStateMigrationLayer(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string migrationLayerName, bool isShowConnectedUI, params object?[] argv) => NotBuilt.Answer();

    public static void PushStateMigrationLayer(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string migrationLayerName) =>
        PushStateMigrationLayer(s, layer, model.LoadedLayerMap, migrationLayerName, false, model);
}
