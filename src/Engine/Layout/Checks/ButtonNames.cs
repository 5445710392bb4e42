namespace Sixfold.Engine;

/// <summary>A button sends its name to the class above. Where that class has an enum of its buttons, the name must be a member.</summary>
internal sealed class ButtonNames : IUiCheck
{
    private static readonly string[] Endings = ["ButtonId", "EventId"];

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from button in layout.Roots.SelectMany(r => r.All<Button>(Reach.Below, true))
        from bound in button.Clicked.Bounds
        where bound.Method == Calls.Usual && bound.Arg is string
        let known = NamesOf(bound.Target.GetType())
        where known.Length > 0 && !known.Contains((string)bound.Arg!)
        let line = layout.All.FirstOrDefault(l => l.Name == button.Name)
        where line != null && line.Value("click") == null && line.Targets.Count == 0 && !Held(bound.Target, button)
        select layout.Wrong(line, $"{bound.Target.GetType().Name} has no button '{button.Name}'{Problem.Near(button.Name, known)}");

    /// <summary>What stands in a field may be listened to by code.</summary>
    private static bool Held(Component target, Button button) =>
        Member.Of(target.GetType()).Select(m => m.Get(target)).Any(v => ReferenceEquals(v, button) || ReferenceEquals(v, button.Object));

    private static string[] NamesOf(Type type)
    {
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
            if (t.Assembly.GetTypes().FirstOrDefault(e => e.IsEnum && Endings.Any(x => e.Name == t.Name.Split('`')[0] + x)) is { } names) return Enum.GetNames(names);
        return [];
    }
}
