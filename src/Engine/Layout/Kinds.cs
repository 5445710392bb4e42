namespace Sixfold.Engine;

/// <summary>What each kind of widget is made of. The size here is used if neither the line nor a picture or text gives one.</summary>
internal static partial class Kinds
{
    private static readonly Dictionary<string, (Vector2? Size, Action<Widget>? Make)> All = new()
    {
        ["node"] = (null, null),
        ["row"] = (null, null),
        ["template"] = (null, null),
        ["scene"] = (null, null),
        ["layer"] = (null, Layer),
        ["canvas"] = (null, Canvas),
        ["camera"] = (null, Camera),
        ["panel"] = (null, w => Panel(w.Add<Image>(), Styles.Pick("panel", w.Line.Value("style")).Name)),
        ["image"] = (null, w => w.Add<Image>()),
        ["raw"] = (null, w => w.Add<RawImage>()),
        ["text"] = (null, w => w.Add<Label>().Style = Styles.Pick("text", w.Line.Value("style")).Name),
        ["button"] = (new(240, 76), Button),
        ["toggle"] = (new(56, 56), Toggle),
        ["slider"] = (new(400, 48), Slider),
        ["scrollbar"] = (new(12, 400), w => Scrollbar(w.Object, w.Line.Flags.Contains("h"), w.Add<Scrollbar>())),
        ["input"] = (new(480, 64), Input),
        ["dropdown"] = (new(320, 64), Dropdown),
        ["scroll"] = (null, Scroll),
        ["stack"] = (null, w => w.Add<Stack>().Horizontal = w.Line.Flags.Contains("h")),
        ["grid"] = (null, w => w.Add<Grid>()),
        ["mask"] = (null, w => w.Add<Mask>()),
        ["touch"] = (null, w => w.Add<TouchArea>()),
        ["fx"] = (null, w => w.Add<Emitter>()),
        ["film"] = (null, Film),
        ["sound"] = (null, w => w.Add<SoundSource>()),
    };

    public static bool Has(string kind) => All.ContainsKey(kind);

    /// <summary>Names an unknown kind or style; null if all is well.</summary>
    public static string? Wrong(LayoutLine line)
    {
        if (line.Kind != "" && !All.ContainsKey(line.Kind)) return $"there is no widget kind '{line.Kind}'{Problem.Near(line.Kind, All.Keys.Append("use"))}";
        if (line.Value("style") is not { } style || Styles.Get(line.Kind, style) != null) return null;
        var near = Problem.Near(style, Styles.Names(line.Kind));
        return $"there is no {line.Kind} style '{style}'{(near != "" ? near : $"; there are {string.Join(", ", Styles.Names(line.Kind))}")}";
    }

    public static void Make(Widget w)
    {
        if (!All.TryGetValue(w.Line.Kind, out var kind)) return;
        kind.Make?.Invoke(w);
        foreach (var type in w.Wanted.ToArray()) w.Add(type);
        Place(w, kind.Size);
    }

    private static void Place(Widget w, Vector2? own)
    {
        var (line, t) = (w.Line, w.Object.Transform);
        var size = line.Size ?? own;
        var pictured = w.Object.Get<Graphic>() is Graphic g && g is not TouchArea && line.Kind != "panel";
        var inFlow = w.Parent?.Inside.Get<Arranged>() != null;
        if (line.Anchor == "full" || (line.Anchor == null && size == null && !pictured && !inFlow))
        {
            (t.AnchorMin, t.AnchorMax) = (Vector2.Zero, Vector2.One);
            t.SizeDelta = -2 * line.Offset;
            // The outermost canvas is as large as the screen, even in space.
            if (w.Object.All<Canvas>(Reach.Above, true) is [_] && w.Object.Get<Canvas>() != null) t.Resize(Screen.Width, Screen.Height);
            return;
        }

        var anchor = LineParser.Anchors[line.Anchor ?? "c"];
        t.AnchorMin = t.AnchorMax = t.Pivot = anchor;
        // Offsets run inward from the edge.
        t.AnchoredPosition = new(anchor.X == 1 ? -line.Offset.X : line.Offset.X, anchor.Y == 1 ? -line.Offset.Y : line.Offset.Y, 0);
        if (size is { } given) t.SizeDelta = given;
        else if (w.Object.Get<Label>() != null || w.Object.Get<Arranged>() != null) w.Object.Add<Fit>();
    }
}
