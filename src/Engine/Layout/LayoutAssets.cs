namespace Sixfold.Engine;

/// <summary>Assets that layouts name: "atlas@sprite", or a plain name of the wanted kind, in any open bundle.</summary>
internal static class LayoutAssets
{
    public static EngineObject? Find(Type type, string name)
    {
        if (type != typeof(Sprite)) return Assets.Find(type, name);
        var parts = name.Split('@', 2);
        if (parts.Length < 2) return Assets.Find(type, name);
        // Some atlases have sprites that are named in full, as the game asks for them.
        var sprites = Assets.Find<Atlas>(parts[0])?.Sprites;
        return sprites?.GetValueOrDefault(parts[1], sprites.GetValueOrDefault(name)!);
    }

    /// <summary>A panel of the style file, as the content build has drawn it.</summary>
    public static Sprite? Panel(string name) => Find(typeof(Sprite), "ui@panel_" + name) as Sprite;

    public static Sprite? Icon(string name) => Find(typeof(Sprite), "ui@" + name) as Sprite;
}
