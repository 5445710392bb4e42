using Client.DataModel.Tables;

namespace Plinth.Process;

/// <summary>The ways to ask. Each returns its request at once; it is shown when those before it have closed.</summary>
public sealed partial class LayerNotice
{
    /// <summary>The arguments fill the gaps in caption and description.</summary>
    public Handle Dialog(DialogPresetRecord preset, object?[]? argv, Action<Result>? onSelected = null)
    {
        string Read(string text) => Fill(preset.UseTextId ? GameData.GetLocalizedText(text) : text, argv);
        return Dialog(new Handle
        {
            Caption = Read(preset.Caption),
            Description = Read(preset.Description),
            Format = (DialogFormat)preset.Format,
            Buttons = ToSettings(preset.Buttons, preset.UseTextId),
            BackId = preset.BackId,
            CloseId = preset.CloseId,
            OnSelected = onSelected,
        });
    }

    public Handle Dialog(DialogPresetRecord preset, Action<Result>? onSelected = null) => Dialog(preset, null, onSelected);

    public Handle Dialog(string caption, string description, DialogFormat format, string[]? buttonNames, Action<Result>? onSelected = null) =>
        Dialog(caption, description, format, ToSettings(buttonNames, false), onSelected);

    public Handle Dialog(string caption, string description, DialogFormat format, ButtonSetting[]? buttons, Action<Result>? onSelected = null) =>
        Dialog(new Handle { Caption = caption, Description = description, Format = format, Buttons = buttons, OnSelected = onSelected });

    public Handle Alert(string caption, string description, Action<Result>? onSelected = null) =>
        Dialog(caption, description, DialogFormat.DefaultM, ["I agree."], onSelected);

    private Handle Dialog(Handle h)
    {
        Handles.Add(h);
        if (Handles.Count == 1) Show(h);
        return h;
    }

    /// <summary>
    /// "Text@7" is a button with the id 7, "Text@7!" one that can't be undone;
    /// without a number its position is its id. The first empty entry ends the list.
    /// </summary>
    private static ButtonSetting[] ToSettings(string[]? entries, bool useTextId) =>
        [.. (entries ?? []).TakeWhile(e => !string.IsNullOrEmpty(e)).Select((entry, i) =>
        {
            var parts = entry.Split('@');
            var id = parts.Length > 1 && int.TryParse(parts[1].TrimEnd('!'), out var own) ? own : i;
            return new ButtonSetting(id, parts[0], useTextId ? parts[0] : "") { IsFinal = parts.Length > 1 && parts[1].EndsWith('!') };
        })];

    /// <summary>A text with more gaps than arguments stays as it is written: it may be the one that reports an error.</summary>
    private static string Fill(string text, object?[]? argv)
    {
        try
        {
            return argv == null ? text : string.Format(text, argv);
        }
        catch (FormatException)
        {
            return text;
        }
    }
}
