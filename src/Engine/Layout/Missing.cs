using System.Text.RegularExpressions;

namespace Sixfold.Engine;

/// <summary>Writes the lines that a layout lacks: a plain styled widget for each [Scene] field that no line fills.</summary>
internal sealed partial class Missing(IReadOnlyList<Widget> widgets)
{
    /// <summary>The kind that gives a field what it wants. A class of the game that is none of these gets a column of its own.</summary>
    private static readonly (Type Type, string Kind)[] Kinds =
    [
        (typeof(Button), "button"), (typeof(Toggle), "toggle"), (typeof(Slider), "slider"), (typeof(Scrollbar), "scrollbar"),
        (typeof(TextField), "input"), (typeof(Dropdown), "dropdown"), (typeof(ScrollArea), "scroll"), (typeof(Label), "text"),
        (typeof(Film), "film"), (typeof(RawImage), "raw"), (typeof(Graphic), "image"), (typeof(Emitter), "fx"), (typeof(SoundSource), "sound"),
        (typeof(Transform), "node"), (typeof(SceneObject), "node"),
    ];

    /// <summary>How many widgets an empty list gets: as many as most dialogs have buttons.</summary>
    private const int ListLength = 3;

    private readonly HashSet<(object, string)> _written = [];

    /// <summary>The fields that got a widget of their own, for whoever draws the layout.</summary>
    public List<(Widget Owner, string Field)> Fields { get; } = [];

    public IEnumerable<LayoutLine> Lines(Widget w)
    {
        var owners = w.Record != null ? [w.Record] : w.Owners.Cast<object>().ToArray();
        foreach (var owner in owners)
            foreach (var m in Member.Of(owner.GetType()).Where(m => !m.OfEngine && !w.Left.Contains(Member.Plain(m.Name))))
            {
                if (Beside(w, owner, m)) continue;
                foreach (var line in Lines(w, owner, m)) yield return line;
            }
    }

    private IEnumerable<LayoutLine> Lines(Widget w, object owner, Member m)
    {
        var item = Holds.Item(m.Type);
        var record = Holds.Record(item);
        if ((!record && KindOf(item, m.Name) == null) || w.Within(item) || !_written.Add((owner, m.Name))) yield break;
        var value = m.Get(owner);
        bool Empty(object? x) => record ? !widgets.Any(o => o.Record != null && o.Record == x) && !Filled(x) : !EngineObject.Alive(x);
        if (item == m.Type)
        {
            if (Empty(value)) yield return Line(w, item, m.Name, m.Name);
            yield break;
        }

        var list = value as System.Collections.IList ?? Array.Empty<object>();
        // Empty lists of places, nodes and the like are meant to be empty.
        if (list.Count == 0 && !record && (KindOf(item, "") == "stack" || LayoutBuilder.Unseen.Contains(KindOf(item, "")))) yield break;
        for (var i = 0; i < (list.Count > 0 ? list.Count : ListLength); i++)
            if (i >= list.Count || Empty(list[i])) yield return Line(w, item, $"{m.Name}{i + 1}", $"{m.Name}[{i}]");
    }

    /// <summary>A line has put a widget into the record, or into one that it holds.</summary>
    private static bool Filled(object? record) => record != null && Member.Of(record.GetType()).Any(m => m.Get(record) switch
    {
        EngineObject x => x != null && Holds.Widget(m.Type),
        System.Collections.IList list when Holds.Record(Holds.Item(m.Type)) => list.Cast<object?>().Any(Filled),
        { } held when Holds.Record(m.Type) => Filled(held),
        _ => false,
    });

    private LayoutLine Line(Widget w, Type type, string name, string target)
    {
        Fields.Add((w, target));
        var record = Holds.Record(type);
        var kind = record ? "stack" : KindOf(type, name)!;
        var line = new LayoutLine { File = w.Line.File, Line = w.Line.Line, Name = name.TrimStart('_'), Kind = kind };
        if (record) line.Values.Add(new("in", target));
        else line.Targets.Add(target);
        if (typeof(Component).IsAssignableFrom(type) && type.Assembly != typeof(Component).Assembly) line.Classes.Add(Classes.NameOf(type));
        if (kind is "text" or "button" or "toggle" or "input" or "dropdown") line.Text = Words(name) is { Length: > 0 } own ? own : Words(w.Line.Name);
        if (kind is "image" or "raw") line.Size = new(96, 96);
        if (kind == "stack") line.Values.Add(new("align", "top"));
        if (kind == "scroll") line.Size = new(520, 240);
        return line;
    }

    private static string? KindOf(Type type, string name)
    {
        if (type == typeof(SceneObject) && (name.Contains("Prefab") || name.Contains("Template"))) return "template";
        if (Array.Find(Kinds, k => k.Type.IsAssignableFrom(type)).Kind is { } kind) return kind;
        var isOfGame = typeof(Component).IsAssignableFrom(type) && type.Assembly != typeof(Component).Assembly;
        return isOfGame && !type.IsAbstract && !type.ContainsGenericParameters ? "stack" : null;
    }

    /// <summary>Fills a field from the object itself or above it, such as its canvas, or with the label of a button that is known.</summary>
    private static bool Beside(Widget w, object owner, Member m)
    {
        if (EngineObject.Alive(m.Get(owner))) return false;
        if (m.Type == typeof(Canvas) || m.Type == typeof(Group) || m.Type == typeof(Animator)
            || m.Type == typeof(ClipPlayer) || m.Type == typeof(TimelinePlayer))
        {
            var above = w.Object.All<Component>(Reach.Above, true).Find(m.Type.IsInstanceOfType);
            m.Set(owner, above == null ? w.Object.Add(m.Type) : above);
            return true;
        }

        // Classes on one object know each other, and one on a text, a button or the like means that very text or button.
        if (w.Object.Components.FirstOrDefault(c => !ReferenceEquals(c, owner) && m.Type.IsInstanceOfType(c)) is Component own
            && (w.Owners.Contains(own) || KindOf(m.Type, "") == w.Line.Kind))
        {
            m.Set(owner, own);
            return true;
        }

        if (m.Type != typeof(Label) || !m.Name.EndsWith("Label", StringComparison.Ordinal)) return false;
        var button = Member.Find(owner.GetType(), m.Name[..^5] + "Button") ?? Member.Find(owner.GetType(), m.Name == "Label" ? "Button" : m.Name[..^5]);
        if (button == null || !typeof(Button).IsAssignableFrom(button.Type)) return false;
        if (button.Get(owner) is Button b && Holds.From(b.Object, typeof(Label)) is Label label) m.Set(owner, label);
        return true;
    }

    /// <summary>"_bodyLabel" -> "Body"; nothing is left of "Button".</summary>
    private static string Words(string name)
    {
        var plain = WidgetWord().Replace(name.TrimStart('_'), "");
        return plain == "" ? "" : char.ToUpperInvariant(plain[0]) + WordStart().Replace(plain[1..], " $0").ToLowerInvariant();
    }

    [GeneratedRegex("Button|Label|Text")]
    private static partial Regex WidgetWord();

    [GeneratedRegex("(?<=[a-z])[A-Z]|(?<=[a-z])[0-9]")]
    private static partial Regex WordStart();
}
