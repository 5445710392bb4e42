namespace Plinth.AssetBundles;

/// <summary>Many assets on one template, by name and in order, so that they load in one go.</summary>
public abstract class Catalog<TItem, TMap, TPair> : Component
    where TPair : InspectableKvp<string, TItem>, new()
    where TMap : InspectableMap<string, TItem, TPair>, new()
{
    [Scene] private readonly TMap _items = new();
    private TItem[]? _array;

    /// <summary>The nearest one if the index is out of range.</summary>
    public TItem? this[int index] => MathHelper.SafeGetElementAt(ToArray(), index);
    public TItem this[string name] => ToDictionary()[name];

    public TItem[] ToArray() => _array ??= [.. _items.GetList().Select(p => p.Value)];
    public Dictionary<string, TItem> ToDictionary() => _items.GetDictionary();
}

public sealed class SpriteCatalog : Catalog<Sprite, SpriteMap, SpriteMapPair>;
public sealed class PrefabCatalog : Catalog<SceneObject, PrefabMap, PrefabMapPair>;
public sealed class ObjectCatalog : Catalog<EngineObject, EngineObjectMap, EngineObjectMapPair>;

public sealed class SpriteCatalogMapPair : InspectableKvp<string, SpriteCatalog>;
public sealed class SpriteCatalogMap : InspectableMap<string, SpriteCatalog, SpriteCatalogMapPair>;
public sealed class PrefabCatalogMapPair : InspectableKvp<string, PrefabCatalog>;
public sealed class PrefabCatalogMap : InspectableMap<string, PrefabCatalog, PrefabCatalogMapPair>;
public sealed class ObjectCatalogMapPair : InspectableKvp<string, ObjectCatalog>;
public sealed class ObjectCatalogMap : InspectableMap<string, ObjectCatalog, ObjectCatalogMapPair>;
