namespace Plinth.UI;

/// <summary>Binds a label to a text id.</summary>
public class TextLocalizer : Component
{
    [Scene] public Label? TargetLabel { get; set; }
    public string TextId { get => NotBuilt.Answer(""); set => NotBuilt.Answer(); }
    public Action<TextLocalizer> Formatter { set => NotBuilt.Answer(); }

    public void Apply() => NotBuilt.Answer();
}

/// <summary>Its twin for rich labels; here both kinds are one.</summary>
public sealed class TMProLocalizer : TextLocalizer;
