using Client.DataModel;

namespace Client.Scenes.Menus;

/// <summary>What the room's screens open.</summary>
public partial class ModelMyRoom
{
    private const string RoomBundle = "scenes/myroom";
    private const int LongestName = 10;

    /// <summary>The room's questions have one button for yes; everything else is no.</summary>
    public bool IsDialogResultOK => ResultDialogButtonId is DialogButtonId.Button1 or DialogButtonId.Button2;

    public void PushStateShowDialog(StateStack s, SceneLayerBase layer, string presetName, string insertBody = "")
    {
        ResultDialog.ResetResult();
        if (GameData.DialogPresetTable?[presetName] is not { } preset)
        {
            Log.Warn($"There is no dialog preset '{presetName}'");
            return;
        }

        Open(s, layer, "MyRoom_Dialog", true, true, ResultDialog, UICamera, preset.Caption, insertBody + preset.Description, (DialogFormat)preset.Format,
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, preset.ShownButtons);
    }

    public void PushStateShowInputDialog(StateStack s, SceneLayerBase layer, string titleId, string bodyId, string defaultInputText) => Open(s, layer, "MyRoom_InputDialog", true, false, ResultDialog, UICamera,
        new InputDialogArgv(GameData.GetLocalizedText(titleId), GameData.GetLocalizedText(bodyId), LoadedLayerMap, TextKind.Text, defaultInputText, "", LongestName));

    /// <param name="s">The caller's stack.</param>
    /// <param name="layer">The caller.</param>
    /// <param name="content">From the warehouse or the shop.</param>
    public void PushStateShowFurnitureDetail(StateStack s, SceneLayerBase layer, object content) =>
        Open(s, layer, "MyRoom_FurnitureDetail", false, true, ResultDialog, UICamera, content, GetItemKit());

    /// <summary>The missions may have moved on meanwhile: they are asked silently.</summary>
    public void PushTransitionLayer(StateStack s, SceneLayerBase layer, string layerName, object? param)
    {
        if (layerName != "") Open(s, layer, layerName, false, true, this, param);
    }

    private void Open(StateStack s, SceneLayerBase layer, string name, bool connecting, bool isDialog, params object?[] argv) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, layer, LoadedLayerMap, RoomBundle, name, connecting, isDialog, argv);
}
