using Client.DataModel.Tables;

namespace Plinth.Process;

/// <summary>How screens ask: with a preset's name, or with texts of their own.</summary>
public sealed partial class SystemUI
{
    /// <summary>Asks with a preset and passes the answer on. The state goes on when the window has closed.</summary>
    /// <param name="s">The stack that asks.</param>
    /// <param name="presetName">A row of content/dialogs.</param>
    /// <param name="answered">Gets the chosen button's id; -1 if there is no such preset. It may push onto the stack.</param>
    /// <param name="late">Called each frame while the player thinks and the scenes go on; 0 or more presses that button for them.</param>
    public static void Ask(StateStack s, string presetName, Action<int>? answered = null, Func<int>? late = null)
    {
        var dialog = Dialog(presetName);
        if (dialog == null && GameData.DialogPresetTable?[presetName] == null) Log.Warn($"There is no dialog preset '{presetName}'");
        Ask(s, dialog, answered, late);
    }

    /// <summary>Asks with a dialog that has its own texts or sounds.</summary>
    public static void Ask(StateStack s, LayerNotice.Handle? dialog, Action<int>? answered = null, Func<int>? late = null)
    {
        if (dialog != null && late != null)
        {
            dialog.SelectFunc = late;
            dialog.SetModeless();
        }

        s.Push(SqStateAsk);
        (s.Extra, s.CustomCallback) = (dialog, answer => answered?.Invoke((int)answer!));
    }

    private static StateStackResult SqStateAsk(StateStack s)
    {
        var (dialog, tell) = (s.Extra as LayerNotice.Handle, s.CustomCallback!);
        if (dialog?.Closed == false) return StateStackResult.Yield;
        s.Pull();
        tell(dialog?.CloseReasonId ?? -1);
        return StateStackResult.Yield;
    }

    /// <summary>Null, and nothing is shown, if there is no such preset.</summary>
    public static LayerNotice.Handle? Dialog(string presetName, Action<LayerNotice.Result>? onSelected = null) => Dialog(presetName, null, onSelected);
    public static LayerNotice.Handle? Dialog(string presetName, object?[]? argv, Action<LayerNotice.Result>? onSelected) =>
        DialogWithNoticeLayer(NoticeLayer, presetName, argv, onSelected);
    public static LayerNotice.Handle? Dialog(
        string caption, string description, DialogFormat format, string[] buttons, Action<LayerNotice.Result>? onSelected = null) =>
        DialogWithNoticeLayer(NoticeLayer, caption, description, format, buttons, onSelected);

    public static LayerNotice.Handle? DialogWithNoticeLayer(
        LayerNotice? layer, DialogPresetRecord? preset, object?[]? argv, Action<LayerNotice.Result>? onSelected) =>
        preset == null || Note(preset, argv) ? null : layer?.Dialog(preset, argv, onSelected);

    /// <summary>A preset that leaves nothing to choose is shown as a passing note, and the caller goes on at once. Others aren't shown here.</summary>
    public static bool Note(DialogPresetRecord preset, object?[]? argv)
    {
        if (!preset.IsNote) return false;
        Instance?._passingNote?.Show(string.Format(preset.Caption, argv ?? []), GameData.Counted(string.Format(preset.Description, argv ?? [])));
        return true;
    }

    public static LayerNotice.Handle? DialogWithNoticeLayer(LayerNotice? layer, string presetName, object?[]? argv, Action<LayerNotice.Result>? onSelected) =>
        DialogWithNoticeLayer(layer, GameData.DialogPresetTable?[presetName], argv, onSelected);

    public static LayerNotice.Handle? DialogWithNoticeLayer(
        LayerNotice? layer, string caption, string description, DialogFormat format, string[] buttons, Action<LayerNotice.Result>? onSelected) =>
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
