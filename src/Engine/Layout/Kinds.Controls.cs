using System.Globalization;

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
        button.Origin = $"{Path.GetFileNameWithoutExtension(w.Root.Line.File)}/{w.Line.Name}";
        Show(button, face, style);
        if (w.Line.Text != null) Caption(w.Object, style);
    }

    /// <summary>A box at the left, as high as the widget, with its text to the right.</summary>
    private static void Toggle(Widget w)
    {
        var style = Styles.Pick("toggle", w.Line.Value("style"));
        var toggle = w.Add<Toggle>();
        var height = w.Line.Size?.Y ?? All["toggle"].Size!.Value.Y;
        var width = style.Get("knob") == "" ? height : 1.75f * height;
        var box = Part(w.Object, "Box");
        (box.Transform.AnchorMax, box.Transform.Pivot, box.Transform.SizeDelta) = (Vector2.UnitY, new(0, 0.5f), new(width, 0));
        Show(toggle, Panel(box.Add<Image>(), style.Get("panel")), style);
        toggle.Mark = Panel(Part(box, "Mark").Add<Image>(), style.Get("on"));
        toggle.Mark.Object.Add<Group>();
        if (style.Get("icon") is { Length: > 0 } icon) Part(toggle.Mark.Object, "Icon", 8, 8).Add<Image>().Sprite = LayoutAssets.Icon(icon);
        if (style.Get("knob") is { Length: > 0 } knob)
        {
            Knob(box, knob, height, 0).Transform.Index = 0;
            Knob(toggle.Mark.Object, knob, height, 1);
        }

        if (w.Line.Text == null) return;
        var label = Caption(w.Object, style, align: Align.Left).Transform;
        (label.SizeDelta, label.AnchoredPosition) = (new(-width - 12, 0), new((width + 12) / 2, 0, 0));
    }

    private static SceneObject Knob(SceneObject parent, string panel, float height, float side)
    {
        var knob = Part(parent, "Knob");
        (knob.Transform.AnchorMin, knob.Transform.AnchorMax, knob.Transform.Pivot) = (new(side, 0.5f), new(side, 0.5f), new(side, 0.5f));
        knob.Transform.SizeDelta = new(height);
        Panel(knob.Add<Image>(), panel);
        return knob;
    }

    private static void Slider(Widget w)
    {
        var style = Styles.Pick("slider", w.Line.Value("style"));
        var slider = w.Add<Slider>();
        slider.Vertical = w.Line.Flags.Contains("v");
        Panel(Part(w.Object, "Track", 0, 16).Add<Image>(), style.Get("panel")).Touchable = true;
        var area = Part(w.Object, "Area");
        slider.Filled = Panel(Part(area, "Fill", 0, 16).Add<Image>(), style.Get("bar")).Transform;
        var knob = Knob(area, style.Get("knob"), 44, 0.5f);
        slider.Handle = knob.Transform;
        Show(slider, knob.Get<Image>()!, style);
    }

    private static Scrollbar Scrollbar(SceneObject o, bool across, Scrollbar bar)
    {
        var style = Styles.Pick("scrollbar", null);
        bar.Vertical = !across;
        Panel(Part(o, "Track").Add<Image>(), style.Get("panel")).Touchable = true;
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
        var several = w.Line.Value("kind") == "lines";
        (field.Line.Typed, field.Line.Wrap) = (true, several);
        if (several) (field.Line.Align, field.Line.Transform.SizeDelta) = (Align.TopLeft, new(-40, -32));
    }

    private static void Dropdown(Widget w)
    {
        var style = Styles.Pick("dropdown", w.Line.Value("style"));
        var dropdown = w.Add<Dropdown>();
        Show(dropdown, Panel(Part(w.Object, "Field").Add<Image>(), style.Get("panel")), style);
        dropdown.Caption = Caption(w.Object, style, align: Align.Left, inset: 20);
        if (style.Get("icon") is { Length: > 0 } icon)
        {
            var mark = Part(w.Object, "Icon").Add<Image>();
            (mark.Transform.AnchorMin, mark.Transform.Pivot) = (new(1, 0.5f), new(1, 0.5f));
            (mark.Transform.AnchorMax, mark.Transform.SizeDelta, mark.Transform.AnchoredPosition) = (new(1, 0.5f), new(24), new(-16, 0, 0));
            mark.Sprite = LayoutAssets.Icon(icon);
            (dropdown.Caption.Transform.SizeDelta, dropdown.Caption.Transform.AnchoredPosition) = (new(-64, -8), new(-12, 0, 0));
        }

        dropdown.List = Choices(w.Object, style);
    }

    /// <summary>What a dropdown copies to open itself: a shield over the whole screen, and on it a list with one row.</summary>
    private static SceneObject Choices(SceneObject parent, StyleLine style)
    {
        var shield = Part(parent, "Choices");
        shield.Active = false;
        var canvas = shield.Add<Canvas>();
        (canvas.OverrideOrder, canvas.Order) = (true, Styles.Band("system"));
        shield.Add<TouchArea>();
        shield.Add<Button>();
        var board = SceneObject.Template("List", shield.Transform);
        Panel(board.Add<Image>(), style.Get("list")).Touchable = true;
        var area = board.Add<ScrollArea>();
        var view = Part(board, "Viewport", 10, 10);
        view.Add<Mask>();
        var content = Part(view, "Content");
        (content.Transform.AnchorMin, content.Transform.Pivot) = (new(0, 1), new(0.5f, 1));
        (area.Viewport, area.Content) = (view.Transform, content.Transform);
        Flow(content, across: false);
        content.Get<Stack>()!.Stretch = true;
        content.Get<Stack>()!.Spacing = 6;
        var row = SceneObject.Template("Row", content.Transform);
        row.Transform.SizeDelta = new(0, 56);
        var look = Styles.Pick("button", style.Get("row"));
        Show(row.Add<Button>(), Panel(row.Add<Image>(), look.Get("panel")), look);
        Caption(row, look, align: Align.Left, inset: 16);
        return shield;
    }

    /// <summary>Children go into the content and flow there, unless a class fills it with copies of a row.</summary>
    private static void Scroll(Widget w)
    {
        var area = w.Add<ScrollArea>();
        var across = w.Line.Flags.Contains("h");
        (area.Horizontal, area.Vertical) = (across, !across || w.Line.Flags.Contains("v"));
        var view = Part(w.Object, "Viewport");
        view.Add<Mask>();
        view.Add<TouchArea>();
        w.Inside = Part(view, "Content");
        var content = w.Inside.Transform;
        (area.Viewport, area.Content) = (view.Transform, content);
        content.Pivot = area.Vertical ? new(across ? 0 : 0.5f, 1) : new(0, 0.5f);
        content.AnchorMin = area.Vertical ? new(0, 1) : Vector2.Zero;
        content.AnchorMax = area.Vertical ? new(across ? 0 : 1, 1) : new(0, 1);
        if (!w.Line.Children.Exists(c => c.Kind is "row" or "template")) Flow(w.Inside, !area.Vertical);
        if (w.Line.Flags.Contains("bar")) Bars(w.Object, area);
    }

    private static void Flow(SceneObject o, bool across)
    {
        var stack = o.Add<Stack>();
        (stack.Horizontal, stack.Spacing) = (across, 12);
        var fit = o.Add<Fit>();
        (fit.Width, fit.Height) = (across, !across);
    }

    private static void Bars(SceneObject o, ScrollArea area)
    {
        foreach (var across in new[] { false, true })
        {
            if (!(across ? area.Horizontal : area.Vertical)) continue;
            var t = SceneObject.Template(across ? "BarH" : "BarV", o.Transform).Transform;
            (t.AnchorMin, t.AnchorMax) = across ? (Vector2.Zero, Vector2.UnitX) : (Vector2.UnitX, Vector2.One);
            t.Pivot = across ? new(0.5f, 0) : new(1, 0.5f);
            t.SizeDelta = across ? new(0, 10) : new(10, 0);
            var bar = Scrollbar(t.Object, across, t.Object.Add<Scrollbar>());
            if (across) area.HorizontalBar = bar;
            else area.VerticalBar = bar;
        }
    }

    private static void Show(Control control, Graphic face, StyleLine style)
    {
        face.Touchable = true;
        control.Face = face;
        if (float.TryParse(style.Get("press"), CultureInfo.InvariantCulture, out var press)) control.PressScale = press;
        if (style.Get("ease").Split(',') is [var ease, var seconds])
        {
            control.PressEase = Enum.Parse<Ease>(ease, true);
            control.PressSeconds = float.Parse(seconds, CultureInfo.InvariantCulture);
        }

        control.OffText = style.Get("offText");
        State("Disabled", style.Get("off"));
        if (control is Button) State("Selected", style.Get("on"));

        void State(string state, string panel)
        {
            if (panel == "" || LayoutAssets.Panel(panel) is not Sprite sprite) return;
            control.Look = Look.Sprites;
            control.States[state] = sprite;
        }
    }
}
