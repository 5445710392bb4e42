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
    /// <summary>What the player has written already: a tap into the field leaves it there.</summary>
    public string Written { get; init; } = "";
    /// <summary>0 for none.</summary>
    public int CharacterLimit { get; init; }
}
