using System.Text;

namespace Sixfold.ContentBuild;

/// <summary>Shaders with their values, one line per material: <c>card _ToneRatio=0</c>.</summary>
public sealed class Materials() : FileKind("materials", "*.mat")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack) =>
        pack.Put(bundle, name, "material", Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(bytes).Trim()));
}
