namespace Sixfold.Engine;

/// <summary>Makes the objects of a layout as templates: first all objects, then all values, then all references.</summary>
internal sealed class LayoutBuilder(List<Problem> problems)
{
    private readonly List<Widget> _all = [];

    public SceneObject[] Build(IEnumerable<LayoutLine> lines)
    {
        var roots = lines.Select(l => Make(l, null).Object).ToArray();
        foreach (var w in _all) Settings.Apply(w, (text) => problems.Add(new(w.Line.File, w.Line.Line, text)));
        return roots;
    }

    private Widget Make(LayoutLine line, Widget? parent)
    {
        void Wrong(string text) => problems.Add(new(line.File, line.Line, text));
        var apart = line.Kind is "row" or "template";
        var w = new Widget(line, SceneObject.Template(line.Name, apart ? null : parent?.Inside.Transform), parent);
        _all.Add(w);
        foreach (var name in line.Classes)
            if (Classes.Find(name, out var problem) is { } type) w.Wanted.Add(type);
            else Wrong(problem);
        if (Kinds.Wrong(line.Kind) is { } wrong) Wrong(wrong);
        Kinds.Make(w);
        foreach (var child in line.Children) Make(child, w);
        return w;
    }
}
