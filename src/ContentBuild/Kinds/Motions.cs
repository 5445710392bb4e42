using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Clips and animators: a file may hold many, each becomes an asset of its own.</summary>
public sealed class Motions() : FileKind("motion", "*.clip")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack)
    {
        var text = Encoding.UTF8.GetString(bytes);
        var problems = MotionFile.Read(text, name + ".clip").Problems;
        if (problems.Count > 0) throw new InvalidDataException(string.Join('\n', problems));
        foreach (var block in TextBlock.Read(name, text)) pack.Put(bundle, block.Name, block.Kind, Encoding.UTF8.GetBytes(block.ToString()));
    }
}
