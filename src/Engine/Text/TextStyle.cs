using System.Globalization;

namespace Sixfold.Engine;

/// <summary>
/// A text line of the style file: <c>text title
/// font=bold size=34 fill=#fff>#bfd4ff line=3,#141b3c shadow=0,3,4,#00000090</c>.
/// Sizes are design pixels.
/// </summary>
public sealed class TextStyle
{
    private static readonly Dictionary<string, TextStyle> Known = [];

    static TextStyle() => World.Resetting += Known.Clear;

    private TextStyle(StyleLine line)
    {
        Font = Font.Get(line.Get("font", "regular"));
        Size = Number(line.Get("size", "22"));
        var fill = line.Get("fill", "#ffffff").Split('>');
        (Top, Bottom) = (Hue(fill[0]), Hue(fill[^1]));
        if (line.Get("line").Split(',') is [var width, var color]) (Line, LineColor) = (Number(width), Hue(color));
        if (line.Get("shadow").Split(',') is [var x, var y, var blur, var dark])
            (ShadowAt, ShadowBlur, ShadowColor) = (new(Number(x), Number(y)), Number(blur), Hue(dark));
        if (line.Get("glow").Split(',') is [var reach, var light]) (Glow, GlowColor) = (Number(reach), Hue(light));
    }

    public Font Font { get; }
    public float Size { get; }
    public Color Top { get; }
    public Color Bottom { get; }
    /// <summary>The outline's width; half of it lies under the letter.</summary>
    public float Line { get; }
    public Color LineColor { get; }
    /// <summary>To the right and down.</summary>
    public Vector2 ShadowAt { get; }
    public float ShadowBlur { get; }
    public Color ShadowColor { get; } = Color.Clear;
    public float Glow { get; }
    public Color GlowColor { get; }

    /// <summary>The style of this name; for an empty or unknown name, the style of plain text.</summary>
    public static TextStyle Get(string name) =>
        Known.TryGetValue(name, out var style) ? style : Known[name] = new(Styles.Pick("text", name == "" ? null : name));

    private static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;
    private static Color Hue(string text) => Color.TryParse(text, out var color) ? color : Color.White;
}
