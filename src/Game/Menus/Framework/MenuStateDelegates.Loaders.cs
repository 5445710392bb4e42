using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Pictures that a screen needs beside its own. What the given map holds already isn't loaded again.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateSkinMidLoader(StateStack s, long skinId, PrefabMap map) => NotBuilt.Answer();
    public static void PushStateSkinBuLoader(StateStack s, IEnumerable<long> skinIds, ObjectPool pool) => NotBuilt.Answer();
    public static void PushStateSkinWinLoader(StateStack s, IEnumerable<long> skinIds, ObjectPool pool) => NotBuilt.Answer();
    public static void PushStateClanNameIconLoader(StateStack s, long clanId, TextureMap map) => PushStateClanNameIconLoader(s, [clanId], map);
    public static void PushStateClanNameIconLoader(StateStack s, IEnumerable<long> clanIds, TextureMap map) => NotBuilt.Answer();
    public static void PushStateClanFlavorLoader(StateStack s, long clanId, TextureMap map) => PushStateClanFlavorLoader(s, [clanId], map);
    public static void PushStateClanFlavorLoader(StateStack s, IEnumerable<long> clanIds, TextureMap map) => NotBuilt.Answer();
    public static void PushStateClanUnitLoader(StateStack s, IEnumerable<long> fightSkinIds, TextureMap map) => NotBuilt.Answer();
    public static void PushStateFightBgMaterialLoader(StateStack s, long fightBgId, MaterialMap map) => NotBuilt.Answer();
    /// <param name="bannerId">"bundle,asset".</param>
    public static void PushStateBannerLoader(StateStack s, string bannerId, TextureMap map) => PushStateBannerLoader(s, [bannerId], map);
    public static void PushStateBannerLoader(StateStack s, IEnumerable<string> bannerIds, TextureMap map) => NotBuilt.Answer();
    public static List<IllustHandle> PushStateCardLoader(StateStack s, ModelCard card, IllustKit? kit) => PushStateCardLoader(s, [card], kit);
    /// <summary>The list fills when the loading begins. Who asked releases the handles.</summary>
    public static List<IllustHandle> PushStateCardLoader(StateStack s, IEnumerable<ModelCard> cards, IllustKit? kit) => NotBuilt.Answer<List<IllustHandle>>([]);
}
