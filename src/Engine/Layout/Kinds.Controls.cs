namespace Sixfold.Engine;

internal static partial class Kinds
{
    private static void Button(Widget w)
    {
        var style = Styles.Pick("button", w.Line.Value("style"));
        var face = w.Add<Image>();
        if (style.Get("panel") is { Length: > 0 } panel) Panel(face, panel);
        else face.Color = Color.Clear;
        var button = w.Add<Button>();
        Show(button, face, style);
        if (w.Line.Text != null) Caption(w.Object, style);
    }

    private static void Toggle(Widget w)
    {
        var style = Styles.Pick("toggle", w.Line.Value("style"));
        var toggle = w.Add<Toggle>();
        var box = Part(w.Object, "Box").Add<Image>();
        Show(toggle, Panel(box, style.Get("panel")), style);
        var mark = Panel(Part(box.Object, "Mark").Add<Image>(), style.Get("on"));
        toggle.Mark = mark;
        if (style.Get("icon") is { Length: > 0 } icon) Part(mark.Object, "Icon", 8, 8).Add<Image>().Sprite = LayoutAssets.Panel(icon);
        if (w.Line.Text != null) Caption(w.Object, style, align: Align.Left);
    }

    private static void Slider(Widget w)
    {
        var style = Styles.Pick("slider", w.Line.Value("style"));
        var slider = w.Add<Slider>();
        slider.Vertical = w.Line.Flags.Contains("v");
        Panel(Part(w.Object, "Track", 0, 16).Add<Image>(), style.Get("panel"));
        var area = Part(w.Object, "Area");
        slider.Filled = Panel(Part(area, "Fill", 0, 16).Add<Image>(), style.Get("bar")).Transform;
        var knob = Panel(Part(area, "Knob").Add<Image>(), style.Get("knob"));
        slider.Handle = knob.Transform;
        Show(slider, knob, style);
    }

    private static Scrollbar Scrollbar(SceneObject o, bool across, Scrollbar bar)
    {
        var style = Styles.Pick("scrollbar", null);
        bar.Vertical = !across;
        Panel(Part(o, "Track").Add<Image>(), style.Get("panel"));
        var grip = Panel(Part(o, "Grip").Add<Image>(), style.Get("knob"));
        bar.Handle = grip.Transform;
        Show(bar, grip, style);
        return bar;
    }

    private static void Input(Widget w)
    {
        var style = Styles.Pick("input", w.Line.Value("style"));
        var field = w.Add<TextField>();
        Show(field, Panel(Part(w.Object, "Field").Add<Image>(), style.Get("panel")), style);
        field.Line = Caption(w.Object, style, align: Align.Left, inset: 20);
        field.Line.Rich = false;
    }

    private static void Dropdown(Widget w)
    {
        var style = Styles.Pick("dropdown", w.Line.Value("style"));
        var dropdown = w.Add<Dropdown>();
        Show(dropdown, Panel(Part(w.Object, "Field").Add<Image>(), style.Get("panel")), style);
        dropdown.Caption = Caption(w.Object, style, align: Align.Left, inset: 20);
    }

    /// <summary>Children go into the content. In a column or row they flow.</summary>
    private static void Scroll(Widget w)
    {
        var area = w.Add<ScrollArea>();
        var view = Part(w.Object, "Viewport");
        view.Add<Mask>();
        view.Add<TouchArea>();
        var content = Part(view, "Content");
        (area.Viewport, area.Content) = (view.Transform, content.Transform);
        (area.Horizontal, area.Vertical) = (w.Line.Flags.Contains("h"), w.Line.Flags.Contains("v") || !w.Line.Flags.Contains("h"));
        w.Inside = content;
    }

    private static void Show(Control control, Graphic face, StyleLine style)
    {
        face.Touchable = true;
        control.Face = face;
        if (style.Get("off") is not { Length: > 0 } off || LayoutAssets.Panel(off) is not Sprite sprite) return;
        control.Look = Look.Sprites;
        control.States["Disabled"] = sprite;
    }
}
