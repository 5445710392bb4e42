namespace Plinth.Utility;

/// <summary>Sprites out of atlases, under the names they were drawn with. They belong to the caller, who releases them.</summary>
public static class SpriteHelper
{
    private const string Clone = "(Clone)";

    public static Sprite[] GetSpritesFromAtlas(Atlas? atlas)
    {
        if (atlas == null) return [];
        var sprites = atlas.All();
        foreach (var s in sprites) s.Name = s.Name[..^Clone.Length];
        return sprites;
    }

    public static Sprite[] GetSpritesFromAtlasWithNames(Atlas? atlas, IEnumerable<string> names) =>
        [.. GetSpritesFromAtlas(atlas).Where(s => names.Contains(s.Name))];

    public static SpriteMap ToSpriteMap(IEnumerable<Sprite> sprites)
    {
        var map = new SpriteMap();
        AddSpritesToMap(map, sprites);
        return map;
    }

    /// <summary>The first sprite of a name stays.</summary>
    public static void AddSpritesToMap(SpriteMap map, IEnumerable<Sprite> sprites)
    {
        foreach (var s in sprites) map.Add(s.Name, s);
    }

    public static void ReleaseSprites(IEnumerable<Sprite>? sprites)
    {
        foreach (var s in sprites ?? []) World.Destroy(s);
    }

    public static void ReleaseSpriteMap(SpriteMap? map)
    {
        if (map == null) return;
        ReleaseSprites(map.GetList().Select(p => p.Value));
        map.Clear();
    }
}
