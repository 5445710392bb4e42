namespace Client.Scenes.Menus;

/// <summary>A screen's answer, given as it closed. It stays, whatever opens next.</summary>
public sealed class Answer
{
    /// <summary>None until the screen has closed, or if it never opened.</summary>
    public DialogButtonId Button { get; private set; } = DialogButtonId.None;
    /// <summary>What was chosen beside a button: an entry, a deck, a count.</summary>
    public int Choice { get; private set; } = -1;
    public string Text { get; private set; } = "";
    public string Text2 { get; private set; } = "";

    /// <summary>Sets the answer of a screen that has no record to write it down.</summary>
    internal void Take(DialogButtonId button) => Button = button;

    internal void Take(ResultMenuDialog said) =>
        (Button, Choice, Text, Text2) = (said.ResultDialogButtonId, said.ResultDialogSelectId, said.ResultInputDialogText, said.ResultInputDialogText2);
}
