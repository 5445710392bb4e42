namespace Sixfold.ContentBuild;

public sealed class Shaders() : FileKind("shaders", "*")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack) => pack.Put(bundle, "shaders/" + name, "text", bytes);
}
