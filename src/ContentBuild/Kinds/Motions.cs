namespace Sixfold.ContentBuild;

/// <summary>Clips, animators and effects.</summary>
public sealed class Motions() : FileKind("motion", "*")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack) => pack.Put(bundle, name, "motion", bytes);
}
