using Plinth.AssetBundles;

namespace Client.DataModel;

/// <summary>Atlases that screens have registered, and the sprites in them by name.</summary>
public sealed partial class GameData
{
    public static SpriteAtlasMap SpriteAtlasMap { get; } = new();
    public static ObjectCatalogMap ObjectCatalogMap { get; } = new();

    public static void ClearSpriteAtlas() => SpriteAtlasMap.Clear();
    public static void AddSpriteAtlas(Atlas atlas, string? name = null) => SpriteAtlasMap.SetValue(string.IsNullOrEmpty(name) ? atlas.Name : name, atlas);
    public static void RemoveSpriteAtlas(string? name)
    {
        if (!string.IsNullOrEmpty(name)) SpriteAtlasMap.Remove(name, true);
    }

    public static Atlas? GetSpriteAtlas(string name) => SpriteAtlasMap[name];

    /// <summary>A copy, which the caller may destroy, from the first registered atlas that has the sprite.</summary>
    public static Sprite? GetSpriteFromAtlas(string name)
    {
        var found = SpriteAtlasMap.GetList().Select(pair => pair.Value.Get(name)).FirstOrDefault(sprite => sprite != null);
        return found == null ? null : World.Copy(found);
    }
    public static Sprite[] GetSpritesFromAtlas(IEnumerable<string> names) => [.. names.Select(GetSpriteFromAtlas).OfType<Sprite>()];
    public static Sprite[] GetSpritesFromAtlas(Atlas atlas) => SpriteHelper.GetSpritesFromAtlas(atlas);
    public static Sprite[] GetSpritesByAtlasName(string atlasName) => SpriteHelper.GetSpritesFromAtlas(GetSpriteAtlas(atlasName));

    public static void ClearObjectCatalog() => ObjectCatalogMap.Clear();
    public static void RemoveObjectCatalog(string name) => ObjectCatalogMap.Remove(name, true);
    public static void AddObjectCatalog(EngineObject? asset, string? name = null)
    {
        var catalog = (asset as SceneObject)?.Get<ObjectCatalog>();
        if (catalog != null) ObjectCatalogMap.SetValue(string.IsNullOrEmpty(name) ? asset!.Name : name, catalog);
    }

    public static void AddObjectCatalog(IEnumerable<EngineObject> assets)
    {
        foreach (var asset in assets) AddObjectCatalog(asset);
    }
}
