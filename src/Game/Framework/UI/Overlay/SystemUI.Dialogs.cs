using Client.DataModel.Tables;

namespace Plinth.Process;

/// <summary>How screens ask: with a preset's name, or with texts of their own.</summary>
public sealed partial class SystemUI
{
    /// <summary>Null, and nothing is shown, when there is no such preset.</summary>
    public static LayerNotice.Handle? Dialog(string presetName, Action<LayerNotice.Result>? onSelected = null) => Dialog(presetName, null, onSelected);
    public static LayerNotice.Handle? Dialog(string presetName, object?[]? argv, Action<LayerNotice.Result>? onSelected) => DialogWithNoticeLayer(NoticeLayer, presetName, argv, onSelected);
    public static LayerNotice.Handle? Dialog(string caption, string description, DialogFormat format, string[] buttons, Action<LayerNotice.Result>? onSelected = null) => DialogWithNoticeLayer(NoticeLayer, caption, description, format, buttons, onSelected);

    public static LayerNotice.Handle? DialogWithNoticeLayer(LayerNotice? layer, DialogPresetRecord? preset, object?[]? argv, Action<LayerNotice.Result>? onSelected) =>
        preset == null ? null : layer?.Dialog(preset, argv, onSelected);

    public static LayerNotice.Handle? DialogWithNoticeLayer(LayerNotice? layer, string presetName, object?[]? argv, Action<LayerNotice.Result>? onSelected) =>
        DialogWithNoticeLayer(layer, GameData.DialogPresetTable?[presetName], argv, onSelected);

    public static LayerNotice.Handle? DialogWithNoticeLayer(LayerNotice? layer, string caption, string description, DialogFormat format, string[] buttons, Action<LayerNotice.Result>? onSelected) =>
        layer?.Dialog(caption, description, format, buttons, onSelected);

    public static void Alert() => NoticeLayer?.Alert("Alert", "Description");

    /// <summary>For scripts: the buttons of the dialog on show by their ids, as in <c>dialog/1</c>.</summary>
    [ScriptNames]
    private static SceneObject? ButtonOf(string path)
    {
        var layer = NoticeLayer;
        if (layer == null || !layer.IsActive || !path.StartsWith("dialog/", StringComparison.Ordinal)) return null;
        var slots = layer.Handles[0].Buttons?.Where(b => path == $"dialog/{b.Id}").Select(b => b.Node?.Body) ?? [];
        if (path == $"dialog/{layer.Handles[0].CloseId}") slots = slots.Append(layer.ButtonClose.Body);
        return slots.FirstOrDefault(body => body != null && body.Showing);
    }
}
