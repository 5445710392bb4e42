namespace Sixfold.Engine;

public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>What happens to text that is too long for its box.</summary>
public enum Overflow { Show, Cut, Shrink }

/// <summary>
/// Text. Its mesh holds one quad for each character other than space and line feed, in text order;
/// outline and shadow are in a mesh of their own beneath it.
/// </summary>
public sealed partial class Label : Graphic
{
    private string _text = "", _style = "", _instead = "";
    private Font? _font;
    private float _size, _lineSpacing = 1;
    private Align _align = Align.Center;
    private bool _wrap = true, _rich, _typed;
    private Overflow _overflow;

    [Scene] public string Text { get => _text; set => Write(ref _text, value ?? ""); }

    /// <summary>A name from the style file; it gives font, size, colours, outline and shadow. <see cref="Graphic.Color"/> multiplies its fill.</summary>
    [Scene] public string Style { get => _style; set => Write(ref _style, value); }

    /// <summary>A style whose colours the text takes for now; its font and size stay.</summary>
    public string Instead { get => _instead; set => Write(ref _instead, value); }

    /// <summary>Unless set, the style's.</summary>
    [Scene] public Font Font { get => _font != null ? _font : TextStyle.Get(_style).Font; set => Write(ref _font, value); }
    /// <summary>Unless set, the style's.</summary>
    [Scene] public float Size { get => _size > 0 ? _size : TextStyle.Get(_style).Size; set => Write(ref _size, value); }

    [Scene] public Align Align { get => _align; set => Write(ref _align, value); }
    [Scene] public bool Wrap { get => _wrap; set => Write(ref _wrap, value); }
    [Scene] public Overflow Overflow { get => _overflow; set => Write(ref _overflow, value); }
    /// <summary>The distance between lines, as a multiple of the font's own.</summary>
    [Scene] public float LineSpacing { get => _lineSpacing; set => Write(ref _lineSpacing, value); }
    /// <summary>Reads the tags b, i, size and color. Only for texts of our own: a player's name or comment might contain tags.</summary>
    [Scene] public bool Rich { get => _rich; set => Write(ref _rich, value); }
    /// <summary>The player is typing here and sees each letter as it is.</summary>
    [Scene] public bool Typed { get => _typed; set => Write(ref _typed, value); }

    /// <summary>Right as soon as the text is set: the width without wrapping, the height at the current width.</summary>
    public Vector2 PreferredSize => new(Lines(0).Natural, HeightAt(Transform?.Size.X ?? 0));
    public override Vector2 NativeSize => PreferredSize;

    /// <summary>The height that the text takes when its box is this wide.</summary>
    public float HeightAt(float width) => Lines(_wrap ? width : 0).Height;

    internal TextStyle Look => TextStyle.Get(_instead == "" ? _style : _instead);
}
