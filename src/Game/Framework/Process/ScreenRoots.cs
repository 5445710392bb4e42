namespace Plinth.Process;

/// <summary>What a screen needs before it can be opened. Without it the layout is still shown, so it is noticed nowhere but here.</summary>
internal sealed class ScreenRoots : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from line in layout.Lines
        from root in layout.Roots
        where root.Name == line.Name
        let wrong = line.Kind switch { "layer" => WrongLayer(line, root), "scene" => WrongScene(layout, root), _ => null }
        where wrong != null
        select layout.Wrong(line, wrong);

    private static string? WrongLayer(LayoutLine line, SceneObject root) =>
        line.Classes.Count == 0 || root.Get<SceneLayerBase>() != null
            ? null
            : $"'{line.Name}' can't be opened: {line.Classes[0]} must derive from SceneLayer<TModel>";

    /// <summary>Fields that no line fills get plain widgets. A model made that way lacks its cameras and templates.</summary>
    private static string? WrongScene(CheckedLayout layout, SceneObject root)
    {
        var frame = root.Get<SceneFrameBase>();
        var model = frame?.GetType().GetField(nameof(SceneFrame<SceneModel>.Model));
        if (model?.GetValue(frame) is not Component given || layout.All.Any(line => line.Name == given.Name)) return null;
        return $"'{root.Name}' has no model: its layout needs a line 'Model node:{model.FieldType.Name}'";
    }
}
