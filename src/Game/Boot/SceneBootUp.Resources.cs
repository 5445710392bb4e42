using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.BootUp;

/// <summary>Resources that all screens use, before the first download and after it. The title and the first run load them, too.</summary>
public sealed partial class SceneBootUp
{
    private const string ShippedSounds = "mw/atom/";
    private const string CommonAtlas = "atlases/common", ItemAtlas = "atlases/itemicon", Cards = "cards/common";

    /// <summary>Loads the sounds that came with the program, because the downloaded ones are about to be deleted.</summary>
    public static IEnumerator CoStateMiddlewareSetupUseStreamingAssets()
    {
        DropSounds();
        yield return null;
        RegisterShippedSounds();
    }

    /// <summary>Loads the downloaded sounds that are always needed; screens load their own.</summary>
    public static IEnumerator CoStateMiddlewareSetup()
    {
        DropSounds();
        yield return null;
        CueManager.RegisterAcfWithPath(GameData.ToCueSheetAssetBundlePath("nexa.acf"));
        CueManager.Register("common", "common.acb");
        CueManager.Register("bgm", "bgm.acb", "bgm.awb");
    }

    /// <summary>Loads the tables, the shared atlases, and the cache of card pictures. Fonts and shaders come with the program.</summary>
    public static IEnumerator CoStateLoadResidentResources(StateStack s)
    {
        SharedStateDelegates.PushStateLoadClientTables(s, true);
        yield return null;
        var bundles = SharedStateDelegates.PushStateAssetLoader(s, [CommonAtlas, ItemAtlas, Cards]);
        yield return null;
        foreach (var name in new[] { CommonAtlas, ItemAtlas })
            if (bundles[name]!.LoadOneAsset<Atlas>(Path.GetFileName(name)) is var atlas && atlas != null) GameData.AddSpriteAtlas(atlas);
        var cards = bundles[Cards]!.LoadOneAsset<SceneObject>(nameof(IllustManager));
        // The cards' frames belong to their bundle: a newer one has others, and a reset removes them.
        World.DestroyNow(IllustManager.Instance?.Object);
        if (cards != null) Director.LockObject(World.Copy(cards));
        // The common atlas stays open: layouts look for its sprites.
        bundles.Release(ItemAtlas);
        bundles.Release(Cards);
    }

    /// <summary>Makes everything that was downloaded available to all screens.</summary>
    public static IEnumerator CoStateLoadDownloaded(StateStack s)
    {
        SharedStateDelegates.PushStateLoadManifest(s, true);
        yield return null;
        yield return CoStateLoadResidentResources(s);
        yield return CoStateMiddlewareSetup();
    }

    private static void DropSounds()
    {
        MusicManager.Abort();
        CueManager.ReleaseAll();
    }

    private static void RegisterShippedSounds()
    {
        CueManager.RegisterAcfWithPath(ShippedSounds + "nexa.acf");
        CueManager.RegisterWithFullPath("common", ShippedSounds + "common.acb");
        CueManager.RegisterWithFullPath("bgm", ShippedSounds + "bgm_bootup.acb", ShippedSounds + "bgm_bootup.awb");
        CueManager.RegisterWithFullPath("title", ShippedSounds + "title.acb");
    }
}
