using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>Loading of the manifest, tables, bundles and screens.</summary>
public sealed partial class SharedStateDelegates
{
    public static uint BootUpPhase { get; set; }
    public static bool LoadManifestFinished => (BootUpPhase & 1) != 0;
    public static bool LoadClientTablesFinished => (BootUpPhase & 2) != 0;

    public static void PushStateLoadManifest(StateStack s, bool forceBootUp) => NotBuilt.Answer();
    public static void PushStateLoadClientTables(StateStack s, bool forceBootUp) => NotBuilt.Answer();
    public static void PushStateLoadAbilityChildTables(StateStack s) => NotBuilt.Answer();

    /// <summary>The callback gets the boxed 0. A bundle that can't be loaded ends in a dialog and a software reset.</summary>
    public static void PushStateAssetLoader(StateStack s, AssetBundleMap assetBundles, Action<object?>? cb = null) => NotBuilt.Answer();

    /// <summary>Answers the map: the caller keeps it, reads its assets from it and releases it.</summary>
    public static AssetBundleMap PushStateAssetLoader(StateStack s, string[] assetNames, Action<object?>? cb = null) => NotBuilt.Answer(new AssetBundleMap());

    /// <summary>The callback gets the screen's layer, still hidden.</summary>
    public static void PushStateLoadAdditiveScene(StateStack s, string sceneName, Action<object?>? cb) => NotBuilt.Answer();
    public static void PushStateLoadAdditiveSceneFromAssetBundle(StateStack s, string assetBundleName, string sceneName, Action<object?>? cb) => NotBuilt.Answer();
}
