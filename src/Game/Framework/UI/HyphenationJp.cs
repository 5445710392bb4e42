namespace Plinth.UI;

/// <summary>Breaks Japanese text by the rules of its typesetting.</summary>
public sealed class HyphenationJp : Component
{
    [Scene] public bool UpdateEditorOnly = true;
    public string InputText { get; private set; } = "";

    public void SetText(string source) => NotBuilt.Answer();
}
