namespace Sixfold.Engine;

/// <summary>Gives a widget what its line says: text, flags and key=value.</summary>
internal static class Settings
{
    /// <summary>Before a value or a target: only for classes that have it. This lets one part serve many.</summary>
    public const char Maybe = '?';

    /// <summary>The field stays empty; a click is heard by code only.</summary>
    private const string Nobody = "none";

    /// <summary>Keys that the kinds and the binding read themselves.</summary>
    private static readonly string[] Read = ["style", "band", "in"];

    /// <summary>Keys that aren't properties of a component.</summary>
    private static readonly Dictionary<string, Func<Widget, string, string?>> Special = new()
    {
        ["at"] = (w, text) => Vector(text, v => w.Object.Transform.AnchoredPosition = v),
        ["turn"] = (w, text) => Vector(text, v => w.Object.Transform.LocalAngles = text.Contains(',') ? v : new(0, 0, v.X)),
        ["scale"] = (w, text) => Vector(text, v => w.Object.Transform.LocalScale = text.Contains(',') && v.Z == 0 ? v with { Z = 1 } : v),
        ["spill"] = Spill,
        ["tag"] = Tag,
        ["layer"] = Layer,
        ["anim"] = Anim,
    };

    public static void Apply(Widget w, Action<string> wrong)
    {
        foreach (var flag in w.Line.Flags) Flags.Set(w, flag);
        if (w.Line.Value("click") != null) Flags.Set(w, "click");
        foreach (var (key, value) in w.Line.Values)
        {
            if (Read.Contains(key)) continue;
            var maybe = value.Length > 1 && value[0] == Maybe;
            var problem = Special.TryGetValue(key, out var set) ? set(w, value) : Set(w, key, maybe ? value[1..] : value, maybe);
            if (problem != null) wrong(problem);
        }

        if (w.Line.Flags.Contains("ui") && w.Object.Get<Camera>() is Camera camera) w.Object.Transform.AnchoredPosition = new(0, 0, -camera.ScreenDistance);
        if (w.Object.Get<Button>() is Button button && !w.Apart && w.Line.Value("click") != Nobody) Calls.BindUsual(w, button);
        if (w.Line.Kind is "image" or "raw" && w.Line.Size == null && w.Line.Anchor != "full")
            w.Object.Transform.SizeDelta = w.Object.Get<Graphic>()!.NativeSize;
    }

    public static void Say(Widget w, Action<string> wrong)
    {
        if (w.Line.Text is not { } text) return;
        if (text.StartsWith('#')) text = Layouts.TextOf(text[1..]);
        else if (w.Line.TextId is { } id && Layouts.TextOf(id) is var said && said != id) text = said;
        var o = w.Object;
        if (o.Get<TextField>() is TextField field) field.Placeholder = text;
        else if (o.Get<Dropdown>() is Dropdown dropdown) dropdown.Options = [.. text.Split('|')];
        else if (o.All<Label>(Reach.Below, true).FirstOrDefault() is Label label) label.Text = text;
        else if (Kinds.Wrong(w.Line) == null) wrong($"a {w.Line.Kind} has no text");
    }

    /// <summary>Sets a member of the record that <c>in=</c> names or of the game's classes, else a property of the engine's components.</summary>
    private static string? Set(Widget w, string key, string text, bool maybe)
    {
        var first = key == "click" ? "Clicked" : key.Split('.', '[')[0];
        var components = w.Object.Components.Concat(w.Inside == w.Object ? [] : w.Inside.Components).OrderBy(c => !w.Owners.Contains(c));
        object[] parts = [.. w.Record == null ? [] : new[] { w.Record }, .. components];
        var owner = Array.Find(parts, c => Member.Find(c.GetType(), first) != null);
        if (owner == null)
        {
            if (maybe) return null;
            var known = parts.SelectMany(c => Member.Of(c.GetType()))
                .Select(m => char.ToLowerInvariant(m.Name[0]) + m.Name[1..]).Concat(Special.Keys).Concat(Read);
            return $"'{w.Line.Name}' has nothing to set called '{first}'{Problem.Near(first, known)}";
        }

        if (Slot.Find(owner, key == "click" ? first : key, out var problem) is not { } slot) return problem;
        if (slot.Value is ControlEvent to) return text != Nobody && Calls.Bind(w, to, text) is { } deaf && !maybe ? deaf : null;
        if (!Values.Read(slot.Type, text, w.Refer, out var value, out problem)) return $"{key}: {problem}";
        slot.Value = value;
        if (text == Nobody) w.Left.Add(Member.Plain(first));
        return null;
    }

    private static string? Vector(string text, Action<Vector3> set)
    {
        if (!Values.Read(typeof(Vector3), text, (_, _) => null, out var value, out var problem)) return problem;
        set((Vector3)value!);
        return null;
    }

    /// <summary>A scroll's mask is the one around its content.</summary>
    private static string? Spill(Widget w, string text)
    {
        var mask = w.Object.All<Mask>(Reach.Below, true).FirstOrDefault();
        if (mask == null) return $"'{w.Line.Name}' cuts nothing: only a mask and a scroll have a spill";
        if (!Values.Read(typeof(float), text, (_, _) => null, out var value, out var problem)) return problem;
        mask.Spill = (float)value!;
        return null;
    }

    private static string? Tag(Widget w, string name)
    {
        w.Object.Tag = name;
        return null;
    }

    private static string? Layer(Widget w, string name)
    {
        var layer = Layers.Get(name);
        if (layer < 0) return $"there is no layer '{name}'";
        foreach (var t in w.Object.All<Transform>(Reach.Below, true)) t.Object.Layer = layer;
        return null;
    }

    /// <summary>An animator without a file counts as finished, so a screen runs before its motion is drawn.</summary>
    private static string? Anim(Widget w, string name)
    {
        var animator = w.Object.GetOrAdd<Animator>();
        animator.File = LayoutAssets.Find(typeof(AnimatorFile), name) as AnimatorFile;
        // The animator looks its clips up now: what is hidden at first may be shown after their bundle has closed.
        _ = animator.Clips;
        return null;
    }
}
