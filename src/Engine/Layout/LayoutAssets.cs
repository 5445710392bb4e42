namespace Sixfold.Engine;

/// <summary>Assets that layouts name: "atlas@sprite", or a plain name of the wanted kind, in any open bundle.</summary>
internal static class LayoutAssets
{
    public static EngineObject? Find(Type type, string name)
    {
        if (type != typeof(Sprite)) return InBundles(type, name);
        var parts = name.Split('@', 2);
        return parts.Length == 2 ? (InBundles(typeof(Atlas), parts[0]) as Atlas)?.Get(parts[1]) : InBundles(type, name);
    }

    /// <summary>A panel of the style file, or an icon: both lie in the atlas "ui".</summary>
    public static Sprite? Panel(string name) => Find(typeof(Sprite), "ui@" + name) as Sprite;

    private static EngineObject? InBundles(Type type, string name) => Bundle.Opened.Select(b => b.Load(name, type)).FirstOrDefault(a => a != null);
}
