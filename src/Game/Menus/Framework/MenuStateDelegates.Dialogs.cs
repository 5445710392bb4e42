using Client.DataModel.Tables;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Questions to the player: a preset of content/dialogs, or texts. The answer stands in the model's ResultDialogButtonId.</summary>
public static partial class MenuStateDelegates
{
    private const string MenusBundle = "scenes/menus";

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="presetName">A row of content/dialogs. Some rows are notes that pass by: nobody answers them.</param>
    /// <param name="values">What stands for {0}, {1} … in its texts.</param>
    /// <param name="isBlack">In the dark frame.</param>
    /// <param name="isSeAllDecision">No button sounds like a refusal.</param>
    public static Answer PushStateShowDialog(StateStack s, IOpener from, string presetName, object?[]? values = null, bool isBlack = false, bool isSeAllDecision = false)
    {
        if (Preset(presetName, from.Opener.Result) is not { } preset) return new();
        if (SystemUI.Note(preset, values))
        {
            SoundManager.PlayCommon("pop_up");
            return new();
        }

        string Fill(string text) => string.Format(text, values ?? []);
        return LayerMenuDialog.Open(s, from, Fill(preset.Caption), Fill(preset.Description), (DialogFormat)preset.Format,
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, [.. preset.ShownButtons.Select(Fill)], isBlack, isSeAllDecision);
    }

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName) => PushStateShowDialog(s, layer, model, presetName, null, false, false);
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, bool isBlack) => PushStateShowDialog(s, layer, model, presetName, null, isBlack, false);

    /// <param name="s">The caller's stack.</param>
    /// <param name="layer">The caller.</param>
    /// <param name="model">The scene's.</param>
    /// <param name="presetName">Its row.</param>
    /// <param name="argv">What stands for {0}, {1} … in the preset's texts.</param>
    /// <param name="isBlack">In the dark frame.</param>
    /// <param name="isSeAllDecision">No button sounds like a refusal.</param>
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, object?[]? argv, bool isBlack = false, bool isSeAllDecision = false) =>
        PushStateShowDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, presetName, argv, isBlack, isSeAllDecision);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string presetName, object?[]? argv, bool isBlack, bool isSeAllDecision)
    {
        if (Preset(presetName, resultDialog) is not { } preset) return;
        if (SystemUI.Note(preset, argv))
        {
            SoundManager.PlayCommon("pop_up");
            resultDialog.ResetResult();
            return;
        }

        string Fill(string text) => string.Format(text, argv ?? []);
        PushStateShowDialog(s, layer, layerMap, resultDialog, uiCamera, Fill(preset.Caption), Fill(preset.Description), (DialogFormat)preset.Format,
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, isBlack, isSeAllDecision, [.. preset.ShownButtons.Select(Fill)]);
    }

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, titleText, bodyText, format, backKeyId, closeId, buttonTexts);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowDialog(s, layer, layerMap, resultDialog, uiCamera, titleText, bodyText, format, backKeyId, closeId, false, false, buttonTexts);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlack, bool isSeAllDecision, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_Dialog", InFrame("Menus_Dialog", isBlack), true, true,
            resultDialog, uiCamera, titleText, bodyText, format, backKeyId, closeId, buttonTexts, isSeAllDecision);

    /// <summary>Some dialogs have two frames: two screens in one layout.</summary>
    private static string InFrame(string scene, bool isBlack) => scene + (isBlack ? "_black" : "_white");

    /// <summary>What isn't asked isn't answered: an earlier yes must not count for it.</summary>
    private static DialogPresetRecord? Preset(string name, ResultMenuDialog result)
    {
        var preset = GameData.DialogPresetTable?[name];
        if (preset != null) return preset;
        Log.Warn($"There is no dialog preset '{name}'");
        result.ResetResult();
        return null;
    }
}
