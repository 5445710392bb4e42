using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Questions to the player, each a preset of content/dialogs. For a dialog with its own texts, call its screen's Open.</summary>
public static partial class MenuStateDelegates
{
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="presetName">A row of content/dialogs. Some rows are passing notes that need no answer.</param>
    /// <param name="values">The values for {0}, {1} … in its texts.</param>
    /// <param name="isBlack">In the dark frame.</param>
    /// <param name="isSeAllDecision">No button sounds like a refusal.</param>
    public static Answer PushStateShowDialog(
        StateStack s, IOpener from, string presetName, object?[]? values = null, bool isBlack = false, bool isSeAllDecision = false)
    {
        if (Preset(presetName) is not { } preset) return new();
        if (!SystemUI.Note(preset, values)) return LayerMenuDialog.Open(s, from, DialogTexts.Of(preset).With(values ?? []), isBlack, isSeAllDecision);
        SoundManager.PlayCommon("pop_up");
        return new();
    }

    /// <summary>The answer's choice is the count. {0} in the title is what is counted; in the buttons it is the price.</summary>
    public static Answer PushStateShowCountDialog(StateStack s, IOpener from, string presetName, CountDialogRecord record, string? counted = null) =>
        Preset(presetName) is { } preset
            ? LayerMenuCountDialog.Open(s, from, record, DialogTexts.Of(preset) with { Title = string.Format(preset.Caption, counted) })
            : new();

    public static Answer PushStateShowHelpDialog(StateStack s, IOpener from, HelpParcel? parcel = null) => LayerMenuHelpDialog.Open(s, from, parcel);

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="texts">The texts around the page.</param>
    /// <param name="urlFormat">A page of the folder "others".</param>
    public static Answer PushStateShowWebViewDialog(StateStack s, IOpener from, DialogTexts texts, string urlFormat) =>
        LayerMenuWebViewDialog.Open(s, from, texts, urlFormat);

    private static DialogPresetRecord? Preset(string name)
    {
        var preset = GameData.DialogPresetTable?[name];
        if (preset == null) Log.Warn($"There is no dialog preset '{name}'");
        return preset;
    }
}
