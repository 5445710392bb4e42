namespace Sixfold.ContentBuild;

public sealed class Fonts() : FileKind("fonts", "*.ttf")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack) => pack.Put(bundle, name, "font", bytes);
}
