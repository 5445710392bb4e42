using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>
/// What can be built and cached by itself: a name, and the files (relative to content/) that it is made
/// from. <see cref="Reads"/> finds out what else it looks at.
/// </summary>
public sealed record Unit(string Name, params string[] Files);

/// <summary>One kind of source. The build finds these classes by itself: a new kind is a new file.</summary>
public abstract class Kind
{
    public abstract IEnumerable<Unit> Units(string content);

    /// <summary>The same files must give the same bytes.</summary>
    public abstract void Build(string content, Unit unit, Pack pack);

    /// <summary>Whether a file, wherever it is, is a source of this kind.</summary>
    public virtual bool Takes(string path) => false;

    /// <summary>All mistakes in these files, as if they were in content/. Problems name the path as given here.</summary>
    public virtual IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths) => [];

    /// <summary>What the last check found worth mentioning besides mistakes.</summary>
    public virtual IEnumerable<string> Remarks => [];

    /// <summary>What the last check counted, for its closing line: <c>207 tables, 62 cards</c>.</summary>
    public virtual string Counted => "";

    /// <summary>
    /// Files and folders in src/ContentBuild that decide which bytes come out: when they change, all units are built again, so name nothing else.
    /// By default the kind's own file, or its whole folder if it has a namespace of its own.
    /// </summary>
    public virtual string[] Code => [GetType().Namespace == typeof(Kind).Namespace ? $"Kinds/{GetType().Name}.cs" : GetType().Namespace!.Split('.')[^1]];

    /// <summary>All kinds, in a fixed order.</summary>
    public static Kind[] All { get; } =
    [
        .. typeof(Kind).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Kind)) && !t.IsAbstract)
            .OrderBy(t => t.Name, StringComparer.Ordinal).Select(t => (Kind)Activator.CreateInstance(t)!),
    ];

    /// <summary>Files below a folder of content/, as units name them.</summary>
    protected static IEnumerable<string> Find(string content, string folder, string pattern)
    {
        var root = Path.Combine(content, folder);
        return !Directory.Exists(root) ? [] : Directory.EnumerateFiles(root, pattern, SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(content, f).Replace('\\', '/')).Order(StringComparer.Ordinal);
    }
}
