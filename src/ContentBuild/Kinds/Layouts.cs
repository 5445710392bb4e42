using System.Text;

namespace Sixfold.ContentBuild;

/// <summary>Scenes, templates, and in the uppermost folder what all of them share: styles and common blocks.</summary>
public sealed class Layouts() : FileKind("ui", "*.ui")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack) => pack.Put(bundle, name, KindOf(name, Encoding.UTF8.GetString(bytes)), bytes);

    private static string KindOf(string name, string text)
    {
        if (name is "styles" or "common") return "text";
        var root = text.Split('\n').Select(l => l.Split("# ", 2)[0].Split([' ', ':', '\r'], StringSplitOptions.RemoveEmptyEntries)).FirstOrDefault(w => w.Length > 1);
        return root?[1] is "template" or "row" ? "template" : Engine.Bundle.Scene;
    }
}
