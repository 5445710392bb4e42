namespace Plinth.UI;

/// <summary>
/// Breaks Japanese text into lines as its typesetting requires: no line begins with closing punctuation or a small kana, none ends with
/// an opening bracket; words, numbers, dashes and dots stay whole. It writes the lines into the label beside it.
/// Paired quotes ' and " around words are lost, and so is everything after a stray &lt;: write typographic quotes.
/// </summary>
public sealed partial class HyphenationJp : Component
{
    [Scene] private Label? _label;
    [Scene] private bool _enabled = true;
    /// <summary>Off: the text is checked in each frame, for an <see cref="InputText"/> that comes from a layout.</summary>
    [Scene] public bool UpdateEditorOnly = true;

    [Scene] public string InputText { get; private set; } = "";
    /// <summary>The text last worked on, and what became of it.</summary>
    public string SourceText { get; private set; } = "";
    public string HyphenText { get; private set; } = "";

    /// <summary>Off: only line ends are made uniform. It takes effect from the next changed text on.</summary>
    public new bool Enabled { get => _enabled; set => _enabled = value; }

    /// <summary>The label on the same object, unless a layout names another.</summary>
    public Label? Label => _label != null ? _label : _label = Object.Get<Label>();
    public float LabelWidth { get => Transform.Size.X; set => Transform.Resize(value, Transform.Size.Y); }
    public float FontSize { get => Label?.Size ?? 0; set { if (Label != null) Label.Size = value; } }
    public Vector2 PreferredSize => Label?.PreferredSize ?? Vector2.Zero;

    public void SetEnabled(bool value) => Enabled = value;

    protected override void OnFrame()
    {
        if (!UpdateEditorOnly) UpdateText(InputText);
    }

    public void SetText(string source)
    {
        InputText = source;
        UpdateText(source);
    }

    /// <summary>The same text again costs nothing and changes nothing, even if the label has become wider.</summary>
    public void UpdateText(string source)
    {
        var text = source.Replace("\r\n", "\n").Replace('\r', '\n');
        if (text == SourceText) return;
        SourceText = text;
        HyphenText = _enabled && Label != null ? Hyphenation(Label, Parse(text)) : text;
        if (Label != null) Label.Text = HyphenText;
    }
}
