namespace Sixfold.Engine;

/// <summary>The words of a line that switch something on.</summary>
internal static class Flags
{
    /// <summary>Those that do nothing here are read by the kinds.</summary>
    private static readonly Dictionary<string, Action<Widget>> All = new()
    {
        ["off"] = w => w.Object.Active = false,
        ["on"] = _ => { },
        ["keep"] = w => w.Object.Add<Kept>(),
        ["touch"] = w => Touchable(w),
        ["solid"] = w => Touchable(w),
        ["swipe"] = w => w.Object.Add<SwipeArea>(),
        ["click"] = w =>
        {
            Touchable(w);
            if (w.Object.Get<Button>() == null) w.Add<Button>().Face = w.Object.Get<Graphic>();
        },
        ["front"] = _ => { },
        ["v"] = _ => { },
        ["h"] = _ => { },
        ["bar"] = _ => { },
        ["ui"] = _ => { },
        ["space"] = _ => { },
    };

    public static IEnumerable<string> Names => All.Keys;

    public static void Set(Widget w, string flag) => All[flag](w);

    private static void Touchable(Widget w)
    {
        if (w.Object.Get<Graphic>() is Graphic g) g.Touchable = true;
        else w.Object.Add<TouchArea>();
    }

    /// <summary>Takes its root out of the scene, so that it survives scene changes.</summary>
    private sealed class Kept : Component
    {
        protected internal override void OnCreate() => World.Keep(Object);
    }
}
