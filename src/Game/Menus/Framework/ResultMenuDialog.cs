namespace Client.Scenes.Menus;

/// <summary>A dialog's answer: the index of a button, or whatever the dialog says instead.</summary>
public enum DialogButtonId { None = -1, Button1, Button2, Button3, Button4, Button5, Button6, Button7, Button8, Button9, Button10 }

/// <summary>
/// The answer of the last dialog or screen. A menu scene has one such record, which every dialog fills:
/// read it before the next one opens.
/// </summary>
public sealed class ResultMenuDialog
{
    public DialogButtonId ResultDialogButtonId { get; set; } = DialogButtonId.None;
    public string ResultInputDialogText { get; set; } = "";
    public string ResultInputDialogText2 { get; set; } = "";
    /// <summary>What was chosen beside a button: an entry, a deck, a count.</summary>
    public int ResultDialogSelectId { get; set; }

    public void ResetResult()
    {
        (ResultDialogButtonId, ResultDialogSelectId) = (DialogButtonId.None, -1);
        ResultInputDialogText = ResultInputDialogText2 = "";
    }
}
