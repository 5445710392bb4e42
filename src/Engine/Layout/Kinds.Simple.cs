namespace Sixfold.Engine;

internal static partial class Kinds
{
    /// <summary>A screen: a canvas that can be faded and locked. If there are canvases directly below it, it has none of its own.</summary>
    private static void Layer(Widget w)
    {
        if (!w.Line.Children.Exists(c => c.Kind == "canvas")) Canvas(w);
        w.Object.Add<Group>();
    }

    private static void Canvas(Widget w)
    {
        var canvas = w.Add<Canvas>();
        canvas.InSpace = w.Line.Flags.Contains("space");
        canvas.Order = Styles.Band(w.Line.Value("band") ?? w.Parent?.Line.Value("band") ?? (w.Line.Kind == "layer" ? "screen" : "scene"));
    }

    private static void Camera(Widget w)
    {
        var camera = w.Add<Camera>();
        if (w.Line.Flags.Contains("ui")) camera.Mask = 1u << Layers.Ui;
    }

    private static void Film(Widget w)
    {
        w.Add<RawImage>();
        w.Add<Film>();
    }

    /// <summary>Shows a panel of the style file; until it is painted, its first colour.</summary>
    private static Image Panel(Image image, string style)
    {
        image.Mode = ImageMode.Sliced;
        image.Sprite = LayoutAssets.Panel(style);
        if (image.Sprite == null && Color.TryParse(Styles.Get("panel", style)?.Get("fill").Split('>')[0] ?? "", out var fill)) image.Color = fill;
        return image;
    }

    /// <summary>A piece of a control that fills it except for the insets.</summary>
    private static SceneObject Part(SceneObject parent, string name, float dx = 0, float dy = 0)
    {
        var t = SceneObject.Template(name, parent.Transform).Transform;
        (t.AnchorMin, t.AnchorMax, t.SizeDelta) = (Vector2.Zero, Vector2.One, new(-2 * dx, -2 * dy));
        return t.Object;
    }

    private static Label Caption(SceneObject parent, StyleLine style, string key = "text", Align align = Align.Center, float inset = 12)
    {
        var label = Part(parent, "Label", inset, 4).Add<Label>();
        (label.Style, label.Align, label.Overflow) = (style.Get(key), align, Overflow.Shrink);
        return label;
    }
}
