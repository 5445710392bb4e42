namespace Sixfold.Engine;

/// <summary>Puts a widget into the fields of the classes above: the one with its own name, and those after the arrow.</summary>
internal static class Binding
{
    private static readonly string[] Endings = ["Button", "Label", "Image", "Object"];

    /// <summary>Makes the record that <c>in=</c> names the owner of the widgets below.</summary>
    public static void Enter(Widget w, Action<string> wrong)
    {
        if (w.Line.Value("in") is not { } path) return;
        w.Record = Resolve(w, path, wrong)?.Open();
        if (w.Record == null) wrong($"'{path}' is no record that could hold widgets");
    }

    public static void Fill(Widget w, Action<string> wrong)
    {
        var filled = ByName(w, wrong);
        foreach (var target in w.Line.Targets)
        {
            var tell = target.StartsWith(Settings.Maybe) ? _ => { } : wrong;
            if (Resolve(w, target.TrimStart(Settings.Maybe), tell) is not { } slot) continue;
            if (!Holds.Put(slot, w.Object)) tell($"'{target}' takes a {slot.Type.Name}, and '{w.Line.Name}' has none");
            filled = true;
        }

        if (w.Apart && w.Parent != null && !Register(w) && !filled) wrong("no class above keeps templates: name a field for it, '-> field'");
    }

    /// <summary>Gives a widget to the nearest class or record that holds widgets.</summary>
    private static bool ByName(Widget w, Action<string> wrong)
    {
        var owners = w.Above().FirstOrDefault(a => a.Any(o => Member.Of(o.GetType()).Any(m => !m.OfEngine && (Holds.Widget(m.Type) || Holds.Record(m.Type)))));
        if (owners == null) return false;
        var name = Member.Plain(w.Line.Name);
        foreach (var owner in owners)
        {
            var exact = Member.Of(owner.GetType())
                .FirstOrDefault(m => Member.Plain(m.Name) == name && !m.OfEngine && (Holds.Widget(m.Type) || Holds.Record(m.Type)));
            if (exact == null) continue;
            if (Holds.Record(exact.Type) && (w.Record != null || w.Line.Children.Count > 0)) return false;
            var slot = Slot.Find(owner, exact.Name, out _)!;
            if (!Holds.Record(exact.Type) && slot.Value != null) wrong($"{owner.GetType().Name}.{exact.Name} is filled already, by another '{w.Line.Name}'");
            else if (!Holds.Put(slot, w.Object)) wrong($"{owner.GetType().Name}.{exact.Name} takes a {exact.Type.Name}, and '{w.Line.Name}' has none");
            return true;
        }

        var any = false;
        foreach (var owner in owners)
            foreach (var m in Member.Of(owner.GetType()).Where(m => Endings.Any(e => Member.Plain(m.Name) == name + e.ToLowerInvariant())))
                if (m.Get(owner) == null) any |= Holds.Put(Slot.Find(owner, m.Name, out _)!, w.Object);
        return any;
    }

    /// <summary>The slot that a path means, in the nearest class above that has its first name.</summary>
    private static Slot? Resolve(Widget w, string path, Action<string> wrong)
    {
        var first = path.Split('.', '[')[0];
        var owners = w.Above().SelectMany(a => a).ToArray();
        var owner = Array.Find(owners, o => Member.Find(o.GetType(), first) != null);
        if (owner == null)
        {
            var where = owners.Length == 0
                ? "there is no class above"
                : $"{string.Join(" and ", owners.Select(o => o.GetType().Name).Distinct())} has no [Scene] member '{first}'";
            wrong(where + Problem.Near(first, owners.SelectMany(o => Member.Of(o.GetType())).Select(m => m.Name)));
            return null;
        }

        var slot = Slot.Find(owner, path, out var problem);
        if (slot == null) wrong(problem);
        return slot;
    }

    /// <summary>Puts a row or template into the nearest map of objects above, under its name.</summary>
    private static bool Register(Widget w)
    {
        foreach (var owner in w.Above().SelectMany(a => a))
            foreach (var m in Member.Of(owner.GetType()).Where(m => typeof(IKeyed).IsAssignableFrom(m.Type)))
            {
                if (Slot.Find(owner, m.Name, out _)!.Open() is not IKeyed map || map.ValueType != typeof(SceneObject)) continue;
                map.Set(w.Line.Name, w.Object);
                return true;
            }

        return false;
    }
}
