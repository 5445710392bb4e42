namespace Client.Scenes.Menus;

/// <summary>Questions to the player: a preset of content/dialogs, or texts. The answer stands in the model's ResultDialogButtonId.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName) => PushStateShowDialog(s, layer, model, presetName, null, false, false);
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, bool isBlack) => PushStateShowDialog(s, layer, model, presetName, null, isBlack, false);

    /// <param name="argv">What stands for {0}, {1} … in the preset's texts.</param>
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, object?[]? argv, bool isBlack = false, bool isSeAllDecision = false) =>
        PushStateShowDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, presetName, argv, isBlack, isSeAllDecision);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string presetName, object?[]? argv, bool isBlack, bool isSeAllDecision) => NotBuilt.Answer();

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, titleText, bodyText, format, backKeyId, closeId, buttonTexts);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowDialog(s, layer, layerMap, resultDialog, uiCamera, titleText, bodyText, format, backKeyId, closeId, false, false, buttonTexts);

    /// <param name="closeId">What the small cross answers; none hides it.</param>
    /// <param name="isSeAllDecision">No button sounds like a refusal.</param>
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlack, bool isSeAllDecision, params string[] buttonTexts) => NotBuilt.Answer();
}
