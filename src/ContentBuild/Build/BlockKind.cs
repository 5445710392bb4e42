using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Text files of many blocks: each becomes an asset of its own, and its first word is the asset's kind.</summary>
public abstract class BlockKind(string folder, string pattern) : FileKind(folder, pattern)
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack)
    {
        var text = Encoding.UTF8.GetString(bytes);
        var problems = Check(name, text).ToArray();
        if (problems.Length > 0) throw new InvalidDataException(string.Join('\n', problems));
        foreach (var block in TextBlock.Read(name, text)) pack.Put(bundle, block.Name, block.Kind, Encoding.UTF8.GetBytes(block.ToString()));
    }
}
