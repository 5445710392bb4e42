using System.IO.Enumeration;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>
/// Sources that are one file each, in one folder of content/. Subfolders name the bundle: none = "boot",
/// which comes with the program; gallery = "scenes/gallery"; cards/common = "cards/common".
/// </summary>
public abstract class FileKind(string folder, string pattern) : Kind
{
    public override IEnumerable<Unit> Units(string content) => Find(content, folder, pattern).Select(f => new Unit(f, f));

    public override void Build(string content, Unit unit, Pack pack)
    {
        var path = unit.Files[0];
        Build(Path.GetFileNameWithoutExtension(path), Read(Path.Combine(content, path)), Assets.BundleOf(path[(folder.Length + 1)..]), pack);
    }

    protected virtual byte[] Read(string path) => File.ReadAllBytes(path);

    /// <summary>A file is recognised by its ending or, where any ending will do, by the folder's name.</summary>
    public override bool Takes(string path) =>
        FileSystemName.MatchesSimpleExpression(pattern, Path.GetFileName(path))
        && (pattern != "*" || Path.GetDirectoryName(path)!.Split('/', '\\').Contains(folder));

    public override IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths) => paths.SelectMany(p => Check(p, File.ReadAllText(p)));

    protected virtual IEnumerable<Problem> Check(string path, string text) => [];

    protected abstract void Build(string name, byte[] bytes, string bundle, Pack pack);
}
