namespace Sixfold.Engine;

/// <summary>Makes the objects of a layout as templates: first all objects, then all values, then all references.</summary>
internal sealed class LayoutBuilder
{
    /// <summary>Kinds that need no room in a column.</summary>
    public static readonly string?[] Unseen = ["node", "template", "camera", "fx", "sound"];

    private readonly List<Problem> _problems;
    private readonly List<Widget> _all = [];

    public LayoutBuilder(List<Problem> problems) => (_problems, Missing) = (problems, new(_all));

    public Missing Missing { get; }

    public SceneObject[] Build(IEnumerable<LayoutLine> lines)
    {
        var roots = lines.Select(l => Make(l, null).Object).ToArray();
        Finish(0);
        while (Complete()) { }
        foreach (var w in _all.Where(w => w.Apart)) w.Object.IsShared = true;
        return roots;
    }

    private Widget Make(LayoutLine line, Widget? parent)
    {
        void Wrong(string text) => _problems.Add(new(line.File, line.Line, text));
        var apart = line.Kind is "row" or "template";
        var w = new Widget(line, SceneObject.Template(line.Name, apart ? null : parent?.Inside.Transform), parent);
        _all.Add(w);
        foreach (var name in line.Classes)
            if (Classes.Find(name, out var problem) is { } type) Want(w, type);
            else Wrong(problem);
        Kinds.Make(w);
        foreach (var child in line.Children) Make(child, w);
        return w;
    }

    /// <summary>A class replaces the one that it extends: that is how a screen gives a part a class of its own.</summary>
    private static void Want(Widget w, Type type)
    {
        w.Wanted.RemoveAll(known => known.IsAssignableFrom(type));
        w.Wanted.Add(type);
    }

    private void Finish(int from)
    {
        // From the inside out: the text that a line gives a block wins over the one inside it.
        for (var i = _all.Count - 1; i >= from; i--) Do(Settings.Say, _all[i]);
        foreach (var step in new Action<Widget, Action<string>>[] { Binding.Enter, Settings.Apply, Binding.Fill })
            for (var i = from; i < _all.Count; i++) Do(step, _all[i]);
    }

    private void Do(Action<Widget, Action<string>> step, Widget w) => step(w, text =>
    {
        var line = Told(w);
        _problems.Add(new(line.File, line.Line, text));
    });

    /// <summary>What is wrong within a part is reported where the part is used.</summary>
    private static LayoutLine Told(Widget w)
    {
        while (w.Line.File != w.Root.Line.File) w = w.Parent!;
        return w.Line;
    }

    /// <summary>Adds widgets for the fields that are still empty; these may have classes with fields of their own.</summary>
    private bool Complete()
    {
        var before = _all.Count;
        for (var i = 0; i < before; i++)
        {
            var w = _all[i];
            Widget? column = null;
            foreach (var line in Missing.Lines(w).ToArray())
                Make(line, Unseen.Contains(line.Kind) ? w : column ??= w.Line.Kind == "stack" ? w : Make(Column(w), w));
        }

        Finish(before);
        return _all.Count > before;
    }

    private static LayoutLine Column(Widget w)
    {
        var screen = w.Line.Kind == "layer";
        var line = new LayoutLine { File = w.Line.File, Line = w.Line.Line, Name = "Unplaced", Kind = screen ? "scroll" : "stack" };
        if (screen) (line.Anchor, line.Offset) = ("full", new(56, 168));
        line.Values.Add(new("align", "top"));
        return line;
    }
}
