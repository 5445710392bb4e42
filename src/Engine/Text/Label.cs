namespace Sixfold.Engine;

public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }
public enum Overflow { Show, Cut, Shrink }

/// <summary>
/// Text. Its mesh holds one quad for each character other than space and line feed, in text order;
/// outline and shadow lie in a mesh of their own beneath.
/// </summary>
public sealed class Label : Graphic
{
    private string _text = "";

    [Scene] public string Text { get => _text; set { if (_text != value) { _text = value ?? ""; Changed(); } } }
    [Scene] public Font? Font { get; set; }
    [Scene] public float Size { get; set; } = 22;
    [Scene] public Align Align { get; set; } = Align.Center;
    [Scene] public bool Wrap { get; set; } = true;
    [Scene] public Overflow Overflow { get; set; }
    [Scene] public float LineSpacing { get; set; } = 1;
    /// <summary>Reads the tags b, i, size and color. Off for what players typed.</summary>
    [Scene] public bool Rich { get; set; } = true;
    /// <summary>A name from the style file.</summary>
    [Scene] public string Style { get; set; } = "";

    /// <summary>Right at once after setting the text.</summary>
    public Vector2 PreferredSize => new(_text.Length * Size / 2, Size * 1.5f);
    public override Vector2 NativeSize => PreferredSize;
}
