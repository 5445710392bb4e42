namespace Sixfold.Engine;

/// <summary>A control with nothing that catches touches looks as it should, but no finger can use it.</summary>
internal sealed class OutOfReach : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from control in layout.Roots.SelectMany(r => r.All<Control>(Reach.Below, true))
        where !control.Object.All<Graphic>(Reach.Below, true).Exists(g => g.Touchable)
        let line = layout.All.FirstOrDefault(l => l.Name == control.Name) ?? layout.Lines[0]
        select layout.Wrong(line, $"nobody can touch the {control.GetType().Name.ToLowerInvariant()} {control.Transform.Path}: say 'touch'");
}
