using System.Text.RegularExpressions;
using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    private const string Fallback = "SERVER_RESULT-FALLDOWN";

    private void Texts()
    {
        foreach (var text in All<TextRecord>().Where(t => t.ja.Length == 0)) Wrong(text, $"{text.Id} is empty: players would see its key");
        foreach (var text in All<TextRecord>().Where(t => HasStray(t.ja))) Wrong(text, $"{text.Id}: a brace belongs to a place like {{0}}");
        var dialogs = All<DialogPresetRecord>();
        if (dialogs.All(d => d.Id != Fallback)) Missing($"there must be a dialog {Fallback}: it stands in for all that are missing");
        foreach (var dialog in dialogs)
        {
            if (dialog.Buttons[0].Length == 0 && !dialog.HasClose) Wrong(dialog, $"{dialog.Id} can't be closed: it needs a button or a CloseId");
            if (HasStray(dialog.Caption + dialog.Description)) Wrong(dialog, $"{dialog.Id}: a brace belongs to a place like {{0}}");
            if (dialog.UseTextId) Wrong(dialog, $"{dialog.Id}: write the texts themselves, only some dialogs look keys up");
        }
    }

    private static bool HasStray(string text) => Place().Replace(text, "").AsSpan().IndexOfAny('{', '}') >= 0;

    [GeneratedRegex(@"\{\d(:[^{}]+)?\}")]
    private static partial Regex Place();
}
