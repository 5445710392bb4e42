using System.Text;

namespace Sixfold.ContentBuild;

/// <summary>Scenes, templates and, in the top folder, what all of them share: styles and common blocks.</summary>
public sealed class Layouts() : FileKind("ui", "*.ui")
{
    public override string[] Code => [$"Kinds/{nameof(Layouts)}.cs", "../Engine/Layout"];

    public override IEnumerable<Unit> Units(string content)
    {
        var files = base.Units(content).Select(u => u.Name).ToArray();
        var parts = files.Where(f => Path.GetFileName(f) == Engine.Parts.FileName).ToArray();
        var common = files.Where(f => f == "ui/common.ui").ToArray();
        return files.Except(parts).Select(f => new Unit(f, [f, .. common, .. parts.Where(p => Path.GetDirectoryName(p) == Path.GetDirectoryName(f))]));
    }

    protected override byte[] Read(string path) => Encoding.UTF8.GetBytes(Engine.Parts.Join(path, File.ReadAllText(path)));

    protected override void Build(string name, byte[] bytes, string bundle, Pack pack)
    {
        var text = Encoding.UTF8.GetString(bytes);
        pack.Put(bundle, name, KindOf(name, text), bytes);
        Engine.Layouts.FromSources = true;
        foreach (var picture in Engine.Layouts.Pictures(name + ".ui", text).Distinct()) pack.Uses(bundle, picture);
    }

    protected override IEnumerable<Engine.Problem> Check(string path, string text)
    {
        Engine.Layouts.FromSources = true;
        return Engine.Layouts.Check(path, text);
    }

    private static string KindOf(string name, string text)
    {
        if (name is "styles" or "common") return "text";
        var root = text.Split('\n').Select(l => l.Split("# ", 2)[0].Split([' ', ':', '\r'], StringSplitOptions.RemoveEmptyEntries))
            .FirstOrDefault(w => w.Length > 1);
        return root?[1] is "template" or "row" ? "template" : Engine.Bundle.Scene;
    }
}
