using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Plinth.Process;

/// <summary>Loads the manifest, tables and bundles. If the game can't go on without one that fails, a dialog and a software reset follow.</summary>
public sealed partial class SharedStateDelegates
{
    private const uint ManifestBit = 1, ClientTablesBit = 2;
    /// <summary>A damaged file is deleted at the first try: more tries than these can't help.</summary>
    private const int Tries = 3;

    static SharedStateDelegates() => World.Resetting += () => BootUpPhase = 0;

    /// <summary>A bit for each load that has succeeded since it was last forced.</summary>
    public static uint BootUpPhase { get; set; }
    public static bool LoadManifestFinished => (BootUpPhase & ManifestBit) != 0;
    public static bool LoadClientTablesFinished => (BootUpPhase & ClientTablesBit) != 0;

    public static void PushStateLoadManifest(StateStack s, bool forceBootUp) => PushBootLoad(s, SqStateLoadManifest, ManifestBit, forceBootUp);
    public static void PushStateLoadClientTables(StateStack s, bool forceBootUp) => PushBootLoad(s, SqStateLoadClientTables, ClientTablesBit, forceBootUp);
    public static void PushStateLoadAbilityChildTables(StateStack s) => s.Push(LoadAbilityChildTablesCoroutine(s));

    /// <summary>The callback gets a boxed 0. It mustn't push onto this stack. A bundle that can't be loaded ends in a dialog and a software reset.</summary>
    public static void PushStateAssetLoader(StateStack s, AssetBundleMap assetBundles, Action<object?>? cb = null)
    {
        s.Push(SqStateAssetLoader);
        (s.Extra, s.CustomCallback) = (assetBundles, cb);
    }

    /// <summary>Returns the map: the caller keeps it, reads its assets from it and releases it.</summary>
    public static AssetBundleMap PushStateAssetLoader(StateStack s, string[] assetNames, Action<object?>? cb = null)
    {
        var bundles = new AssetBundleMap();
        foreach (var name in assetNames) bundles.Add(name, new());
        PushStateAssetLoader(s, bundles, cb);
        return bundles;
    }

    /// <summary>Something that the game needs can't be read: a dialog says so, and the boot that follows fetches it again.</summary>
    public static void PushStateLoadFailed(StateStack s) => s.Push(SqStateLoadFailed);

    private static void PushBootLoad(StateStack s, StateStackDelegate state, uint bit, bool force)
    {
        if (force) BootUpPhase &= ~bit;
        s.Push(state);
    }

    private static StateStackResult SqStateLoadManifest(StateStack s) => TryBootLoad(s, ManifestBit, LoadManifestCoroutine);
    private static StateStackResult SqStateLoadClientTables(StateStack s) => TryBootLoad(s, ClientTablesBit, LoadClientTablesCoroutine);

    private static StateStackResult TryBootLoad(StateStack s, uint bit, Func<IEnumerator> load)
    {
        if ((BootUpPhase & bit) != 0) s.Pull();
        else if (s.Count++ < Tries) s.Push(load());
        else s.Swap(SqStateLoadFailed);
        return StateStackResult.Yield;
    }

    private static IEnumerator LoadManifestCoroutine()
    {
        if (AssetBundleManager.Initialize() is { } op)
        {
            while (!op.IsDone && !op.HasError) yield return null;
            op.Release();
        }

        if (AssetBundleManager.IsReady) BootUpPhase |= ManifestBit;
    }

    private static IEnumerator LoadClientTablesCoroutine() => LoadTables("required/clienttables", assets =>
    {
        GameData.SetLocalDatabase(assets);
        BootUpPhase |= ClientTablesBit;
    });

    /// <summary>Without these tables a fight would go on, but no ability would do anything.</summary>
    private static IEnumerator LoadAbilityChildTablesCoroutine(StateStack s)
    {
        if (GameData.ContainsLocalDatabase("abilityeffecttable")) yield break;
        yield return LoadTables("ability/clienttables", GameData.AddLocalDatabase);
        if (!GameData.ContainsLocalDatabase("abilityeffecttable")) PushStateLoadFailed(s);
    }

    private static IEnumerator LoadTables(string bundle, Action<EngineObject[]> take)
    {
        var op = AssetBundleManager.LoadAllAssetsAsync(bundle);
        while (!op.IsDone && !op.HasError) yield return null;
        if (!op.HasError) take(op.GetAllAssets()!);
        AssetBundleManager.ReleaseOperation(op);
    }

    private static StateStackResult SqStateAssetLoader(StateStack s)
    {
        var bundles = (AssetBundleMap)s.Extra!;
        if (s.Phase == 0)
        {
            s.Phase = 1;
            s.Push(SharedCoroutines.AssetLoaderCoroutine(bundles));
        }
        else if (bundles.IsLoaded)
        {
            s.CustomCallback?.Invoke(0);
            s.Pull();
        }
        else
        {
            s.Swap(SqStateLoadFailed);
        }

        return StateStackResult.Yield;
    }

    private static StateStackResult SqStateLoadFailed(StateStack s)
    {
        if (s.Began) SystemUI.Ask(s, SystemUI.Dialog("ERROR_ASSET_LOAD_FROM_STORAGE", static _ => SoundManager.PlayCommon("decide_big")));
        else PushStateSoftwareReset(s, ResetReason.Fatal);
        return StateStackResult.Yield;
    }
}
