using System.Text;
using System.Text.RegularExpressions;

namespace Sixfold.ContentBuild;

/// <summary>Scenes, templates, and in the uppermost folder what all of them share: styles and common blocks.</summary>
public sealed partial class Layouts() : FileKind("ui", "*.ui")
{
    public override IEnumerable<Unit> Units(string content)
    {
        var files = base.Units(content).Select(u => u.Name).ToArray();
        var parts = files.Where(f => Path.GetFileName(f) == Engine.Parts.FileName).ToArray();
        return files.Except(parts).Select(f => new Unit(f, [f, .. parts.Where(p => Path.GetDirectoryName(p) == Path.GetDirectoryName(f))]));
    }

    protected override byte[] Read(string path) => Encoding.UTF8.GetBytes(Engine.Parts.Join(path, File.ReadAllText(path)));

    protected override void Build(string name, byte[] bytes, string bundle, Pack pack)
    {
        var text = Encoding.UTF8.GetString(bytes);
        pack.Put(bundle, name, KindOf(name, text), bytes);
        foreach (var picture in Picture().Matches(text).Select(m => m.Value).Distinct()) pack.Uses(bundle, picture);
    }

    protected override IEnumerable<Engine.Problem> Check(string path, string text)
    {
        Engine.Layouts.FromSources = true;
        return Engine.Layouts.Check(path, text);
    }

    /// <summary>An atlas, or a picture of its own.</summary>
    [GeneratedRegex(@"(?<=texture=)\w+|\w+(?=@\w)")]
    private static partial Regex Picture();

    private static string KindOf(string name, string text)
    {
        if (name is "styles" or "common") return "text";
        var root = text.Split('\n').Select(l => l.Split("# ", 2)[0].Split([' ', ':', '\r'], StringSplitOptions.RemoveEmptyEntries)).FirstOrDefault(w => w.Length > 1);
        return root?[1] is "template" or "row" ? "template" : Engine.Bundle.Scene;
    }
}
