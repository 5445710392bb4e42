namespace Sixfold.Engine;

/// <summary>A layout as checks see it: its lines, and what was made of them.</summary>
public sealed record CheckedLayout(string File, IReadOnlyList<LayoutLine> Lines, IReadOnlyList<SceneObject> Roots)
{
    public IEnumerable<LayoutLine> All => Lines.SelectMany(l => l.All());

    public Problem Wrong(LayoutLine line, string text) => new(line.File, line.Line, text);
}

/// <summary>
/// Something that <c>./dev ui check</c> looks at: text ids, presets, cues, states. Every class that implements this is found
/// automatically, in the game too. One file per check.
/// </summary>
public interface IUiCheck
{
    IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts);
}
