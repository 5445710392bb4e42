namespace Sixfold.ContentBuild;

/// <summary>Small settings as JSON, read by the game as they are.</summary>
public sealed class Settings() : FileKind("settings", "*.json")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack) => pack.Put(bundle, name, "text", bytes);
}
