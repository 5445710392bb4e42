namespace Sixfold.Engine;

/// <summary>Assets that layouts name: "atlas@sprite", or a plain name of the wanted kind, in any open bundle.</summary>
internal static class LayoutAssets
{
    public static EngineObject? Find(Type type, string name)
    {
        if (type != typeof(Sprite)) return Assets.Find(type, name);
        var parts = name.Split('@', 2);
        return parts.Length == 2 ? Assets.Find<Atlas>(parts[0])?.Get(parts[1]) : Assets.Find(type, name);
    }

    /// <summary>A panel of the style file, as the content build has drawn it.</summary>
    public static Sprite? Panel(string name) => Find(typeof(Sprite), "ui@panel_" + name) as Sprite;

    public static Sprite? Icon(string name) => Find(typeof(Sprite), "ui@" + name) as Sprite;
}
