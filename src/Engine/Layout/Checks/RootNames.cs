namespace Sixfold.Engine;

/// <summary>Screens are found and unloaded by the name of their root.</summary>
internal sealed class RootNames : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        where !Parts.In(layout.File)
        let scene = Path.GetFileNameWithoutExtension(layout.File)
        where layout.Lines.Count(l => l.Kind == "layer") == 1
        from line in layout.Lines
        where line.Kind == "layer" && line.Name != scene
        select layout.Wrong(line, $"the layer is named '{line.Name}', its scene '{scene}': they must be alike");
}
