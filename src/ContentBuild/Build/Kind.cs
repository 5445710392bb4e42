namespace Sixfold.ContentBuild;

/// <summary>What can be built and cached by itself: a name and the files (relative to content/) that its result depends on.</summary>
public sealed record Unit(string Name, params string[] Files);

/// <summary>One kind of source. The build finds these classes by itself: a new kind is a new file.</summary>
public abstract class Kind
{
    public abstract IEnumerable<Unit> Units(string content);

    /// <summary>The same files must give the same bytes.</summary>
    public abstract void Build(string content, Unit unit, Pack pack);

    /// <summary>Grows when the code below changes what it makes of the same files.</summary>
    public virtual int Version => 1;
}
