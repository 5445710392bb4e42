using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>The manual, web pages and the quests.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateShowHelpDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, HelpParcel? parcel) => PushStateShowHelpDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, parcel);
    public static void PushStateShowHelpDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, HelpParcel? parcel) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_HelpDialog", true, true, resultDialog, uiCamera, parcel ?? new(0));

    /// <param name="urlFormat">A page of the folder "others".</param>
    public static void PushStateShowWebViewDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string urlFormat, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_WebViewDialog", true, true, resultDialog, uiCamera, titleText, urlFormat, format, backKeyId, closeId, buttonTexts);

    public static void PushStateShowQuest(StateStack s, SceneLayerBase? layer, ModelMenuBase model) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, "Menus_Quest", true, false, model, false);
}
