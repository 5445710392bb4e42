namespace Plinth.UI;

/// <summary>Keeps a label showing the text of its id.</summary>
public class TextLocalizer : Component
{
    [Scene] private string _textId = "";
    /// <summary>The label on the same object, unless a layout names another.</summary>
    [Scene] public Label? TargetLabel { get; set; }
    [Scene] public int TagId { get; private set; }
    /// <summary>What writes the text. One that the layout names stays: <c>formatEvent=NewLineFormatter</c>.</summary>
    [Scene] public ControlEvent<TextLocalizer> FormatEvent { get; private set; } = new();

    public string TextId
    {
        get => _textId;
        set
        {
            if (_textId == value) return;
            _textId = value;
            Apply();
        }
    }

    public Action<TextLocalizer> Formatter
    {
        set
        {
            if (FormatEvent.HasBound) return;
            FormatEvent.Clear();
            FormatEvent.Add(value);
        }
    }

    protected override void OnCreate()
    {
        if (TargetLabel == null) TargetLabel = Object.Get<Label>();
        Formatter = DefaultFormatter;
        Apply();
    }

    public void Apply()
    {
        if (TargetLabel != null) FormatEvent.Raise(this);
    }

    [SceneCall] public void DefaultFormatter(TextLocalizer o) => TargetLabel!.Text = GameData.GetLocalizedText(o.TextId);

    /// <summary>A backslash with an n is a new line.</summary>
    [SceneCall] public void NewLineFormatter(TextLocalizer o) => TargetLabel!.Text = GameData.GetLocalizedText(o.TextId).Replace("\\n", "\n");
}

/// <summary>The same under the name that rich labels knew it by.</summary>
public sealed class TMProLocalizer : TextLocalizer;
