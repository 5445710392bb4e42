namespace Client.Scenes.Menus;

/// <summary>What the text dialog is opened with.</summary>
public sealed class InputDialogArgv
{
    public string TitleText { get; init; } = "";
    public string BodyText { get; init; } = "";
    /// <summary>The text below the field.</summary>
    public string SubText { get; init; } = "";
    public TextKind ContentType { get; init; } = TextKind.Text;
    public string DefaultInputText { get; init; } = "";
    /// <summary>What the player has already written: a tap into the field keeps it.</summary>
    public string Written { get; init; } = "";
    /// <summary>0: no limit.</summary>
    public int CharacterLimit { get; init; }
}
