using System.Reflection;

namespace Sixfold.Engine;

/// <summary>
/// A button sends its name to the class above. Where that class keeps a <see cref="Clicked{TId}"/>, or has an enum of its buttons,
/// the name must be a member.
/// </summary>
internal sealed class ButtonNames : IUiCheck
{
    private static readonly string[] Endings = ["ButtonId", "EventId"];
    private static readonly string[] Handlers = [Calls.Usual, "OnButtonClicked"];

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from button in layout.Roots.SelectMany(r => r.All<Button>(Reach.Below, true))
        from bound in button.Clicked.Bounds
        where Handlers.Contains(bound.Method) && bound.Arg is string
        let name = (string)bound.Arg!
        let type = bound.Target.GetType()
        let taken = TakenBy(type)
        let known = taken ?? NamesLike(type)
        where known.Length > 0 && !known.Contains(name)
        let line = layout.All.FirstOrDefault(l => l.Name == button.Name)
        where line != null && (taken != null || line.Value("click") == null && line.Targets.Count == 0 && !Held(bound.Target, button))
        select layout.Wrong(line, $"{type.Name} has no button '{name}'{Problem.Near(name, known)}");

    /// <summary>Code may listen to a button that is in a field.</summary>
    private static bool Held(Component target, Button button) =>
        Member.Of(target.GetType()).Select(m => m.Get(target)).Any(v => ReferenceEquals(v, button) || ReferenceEquals(v, button.Object));

    /// <summary>The members that a click is looked up in while the game runs; null if the class looks at names itself.</summary>
    private static string[]? TakenBy(Type type) =>
        Bases(type).SelectMany(t => t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Select(f => f.FieldType).FirstOrDefault(f => f.IsGenericType && f.GetGenericTypeDefinition() == typeof(Clicked<>)) is { } clicked
            ? Enum.GetNames(clicked.GenericTypeArguments[0]) : null;

    private static string[] NamesLike(Type type) =>
        Bases(type).Select(t => t.Assembly.GetTypes().FirstOrDefault(e => e.IsEnum && Endings.Any(x => e.Name == t.Name.Split('`')[0] + x)))
            .FirstOrDefault(e => e != null) is { } names ? Enum.GetNames(names) : [];

    private static IEnumerable<Type> Bases(Type type)
    {
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType) yield return t;
    }
}
