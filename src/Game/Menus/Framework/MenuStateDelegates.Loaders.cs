using Client.Scripts;
using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Pictures that a screen needs besides its own. Whatever the given map already holds isn't loaded again.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateSkinMidLoader(StateStack s, long skinId, PrefabMap map) =>
        s.Push(CoStateLoader_<SceneObject>(
            [skinId], GameData.SkinIdToSkinMidAssetBundleName, GameData.SkinIdToSkinMidAssetName, map.ContainsKey, (name, skin) => map.Add(name, skin)));

    public static void PushStateSkinBuLoader(StateStack s, IEnumerable<long> skinIds, ObjectPool pool) =>
        s.Push(CoStateLoader_<SceneObject>(
            skinIds, GameData.FightSkinIdToSkinBuAssetBundleName, GameData.FightSkinIdToSkinBuAssetName,
            pool.ContainsPrefab, (name, skin) => pool.AddPrefab(skin, name)));

    public static void PushStateSkinWinLoader(StateStack s, IEnumerable<long> skinIds, ObjectPool pool) =>
        s.Push(CoStateLoader_<SceneObject>(
            skinIds, GameData.FightSkinIdToSkinWinAssetBundleName, GameData.FightSkinIdToSkinWinAssetName,
            pool.ContainsPrefab, (name, skin) => pool.AddPrefab(skin, name)));

    public static void PushStateFigureLoader(StateStack s, IEnumerable<long> skinIds, ObjectPool pool) => s.Push(CoLoadFigures(skinIds, pool));

    /// <summary>Loads figures for <see cref="LivingFigure"/> and <see cref="FighterStage"/>.</summary>
    public static IEnumerator CoLoadFigures(IEnumerable<long> skinIds, ObjectPool pool) =>
        CoStateLoader_<SceneObject, long>(
            skinIds, GameData.FightSkinIdToPuppet2DAssetBundleName, GameData.FightSkinIdToPuppet2DAssetBundleName, pool.ContainsPrefab,
            (name, figure) => pool.AddPrefab(figure, name), keep: pool.Object.GetOrAdd<OpenBundles>().Keep);

    /// <summary>Loads atlases for <see cref="GameData.GetSpriteFromAtlas"/>. Those registered earlier still belong to whoever registered them.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="names">Their names, which are also those of their bundles.</param>
    /// <param name="own">Receives the new ones: only these are for the caller to remove.</param>
    public static void PushStateAtlasLoader(StateStack s, IEnumerable<string> names, ICollection<string>? own = null) =>
        s.Push(CoStateAtlasLoader_(names, own));

    public static void PushStateClanNameIconLoader(StateStack s, long clanId, TextureMap map) => PushStateClanNameIconLoader(s, [clanId], map);
    public static void PushStateClanNameIconLoader(StateStack s, IEnumerable<long> clanIds, TextureMap map) =>
        PushTextureLoader(s, clanIds, GameData.ClanIdToClanNameIconAssetBundleName, GameData.ClanIdToClanNameIconAssetName, map);

    public static void PushStateClanFlavorLoader(StateStack s, long clanId, TextureMap map) => PushStateClanFlavorLoader(s, [clanId], map);
    public static void PushStateClanFlavorLoader(StateStack s, IEnumerable<long> clanIds, TextureMap map) =>
        PushTextureLoader(s, clanIds, GameData.ClanIdToClanFlavorAssetBundleName, GameData.ClanIdToClanFlavorAssetName, map);

    public static void PushStateClanUnitLoader(StateStack s, IEnumerable<long> fightSkinIds, TextureMap map) =>
        PushTextureLoader(s, fightSkinIds, GameData.FightSkinIdToClanUnitAssetBundleName, GameData.FightSkinIdToClanUnitAssetName, map);

    public static void PushStateFightBgMaterialLoader(StateStack s, long fightBgId, MaterialMap map) =>
        s.Push(CoStateLoader_<Material>(
            [fightBgId], GameData.FightBgIdToFightBgAssetBundleName, GameData.FightBgIdToFightBgAssetName, map.ContainsKey,
            (name, material) => map.Add(name, material)));

    /// <param name="s">The caller's stack.</param>
    /// <param name="bannerId">"bundle,asset".</param>
    /// <param name="map">Receives the picture under the full id.</param>
    public static void PushStateBannerLoader(StateStack s, string bannerId, TextureMap map) => PushStateBannerLoader(s, [bannerId], map);

    public static void PushStateBannerLoader(StateStack s, IEnumerable<string> bannerIds, TextureMap map)
    {
        string[] missing = [.. bannerIds.Where(id => !map.ContainsKey(id))];
        if (missing.Length > 0)
            s.Push(CoStateLoader_<Texture, string>(
                missing, static id => id.Split(',')[0], static id => id, map.ContainsKey, (name, banner) => map.Add(name, banner),
                static id => id.Split(',').ElementAtOrDefault(1) ?? ""));
    }

    public static List<IllustHandle> PushStateCardLoader(StateStack s, ModelCard card, IllustKit? kit) => PushStateCardLoader(s, [card], kit);

    /// <summary>The list fills when the loading begins. The caller releases the handles.</summary>
    public static List<IllustHandle> PushStateCardLoader(StateStack s, IEnumerable<ModelCard> cards, IllustKit? kit)
    {
        var handles = new List<IllustHandle>();
        if (kit != null) s.Push(CoStateCardLoader_(cards, kit, handles));
        return handles;
    }

    /// <summary>Loads one asset from each of these bundles and keeps it under the bundle's name.</summary>
    public static void PushStateBundleLoader<T>(
        StateStack s, IEnumerable<string> bundles, Func<string, string> asset, Func<string, bool> has,
        Action<string, T> add, Action<LoadAssetOperation>? keep = null) where T : EngineObject
    {
        string[] missing = [.. bundles.Where(name => name != "" && !has(name)).Distinct()];
        if (missing.Length > 0) s.Push(CoStateLoader_<T, string>(missing, static name => name, static name => name, has, add, asset, keep));
    }

    private static void PushTextureLoader(StateStack s, IEnumerable<long> ids, Func<long, string> bundle, Func<long, string> asset, TextureMap map) =>
        s.Push(CoStateLoader_<Texture>(ids, bundle, asset, map.ContainsKey, (name, texture) => map.Add(name, texture)));

    private static IEnumerator CoStateLoader_<T>(
        IEnumerable<long> ids, Func<long, string> bundle, Func<long, string> name, Func<string, bool> has, Action<string, T> add) where T : EngineObject =>
        CoStateLoader_<T, long>(ids, bundle, name, has, add);

    /// <summary>Loads all bundles side by side. One that fails leaves its picture out and delays nothing.</summary>
    /// <param name="ids">The ids to load.</param>
    /// <param name="bundle">An id's bundle.</param>
    /// <param name="name">The name under which its asset is kept.</param>
    /// <param name="has">Whether that name is already kept.</param>
    /// <param name="add">Keeps the asset.</param>
    /// <param name="asset">The asset's name in the bundle; without it, the first one of that type.</param>
    /// <param name="keep">Takes over the load; without it, the bundle is closed at once.</param>
    private static IEnumerator CoStateLoader_<T, TId>(
        IEnumerable<TId> ids, Func<TId, string> bundle, Func<TId, string> name, Func<string, bool> has, Action<string, T> add,
        Func<TId, string>? asset = null, Action<LoadAssetOperation>? keep = null) where T : EngineObject
    {
        var loads = ids.Where(id => !has(name(id))).Distinct().Select(id => (Id: id, Op: AssetBundleManager.LoadAllAssetsAsync(bundle(id)))).ToArray();
        // Loads are handed over at once: a screen that closes before they finish releases them all the same.
        foreach (var load in loads) keep?.Invoke(load.Op);
        yield return null;
        while (loads.Any(load => !load.Op.IsDone && !load.Op.HasError)) yield return null;
        foreach (var (id, op) in loads)
        {
            var found = op.IsDone ? op.GetAllAssets()?.OfType<T>().FirstOrDefault(a => asset == null || a.Name == asset(id)) : null;
            if (found != null && !has(name(id))) add(name(id), found);
            if (keep == null) AssetBundleManager.ReleaseOperation(op);
        }
    }

    private static IEnumerator CoStateAtlasLoader_(IEnumerable<string> names, ICollection<string>? own)
    {
        var loads = names.Where(name => GameData.GetSpriteAtlas(name) == null)
            .Select(name => (Name: name, Op: AssetBundleManager.LoadAssetAsync<Atlas>("atlases/" + name, name))).ToArray();
        while (loads.Any(load => !load.Op.IsDone && !load.Op.HasError)) yield return null;
        foreach (var (name, op) in loads)
        {
            var atlas = op.IsDone ? op.GetAsset<Atlas>() : null;
            if (atlas != null && GameData.GetSpriteAtlas(name) == null)
            {
                GameData.AddSpriteAtlas(atlas, name);
                own?.Add(name);
            }

            AssetBundleManager.ReleaseOperation(op);
        }
    }

    private static IEnumerator CoStateCardLoader_(IEnumerable<ModelCard> cards, IllustKit kit, List<IllustHandle> handles)
    {
        foreach (var card in cards.DistinctBy(card => card.Id).Where(card => !kit.ContainsUnitId(card.Id))) handles.Add(CardPictures.Take(kit, card));
        yield return null;
        while (kit.Tick()) yield return null;
    }
}
