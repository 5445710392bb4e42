using Plinth.AssetBundles;

namespace Plinth.Process;

/// <summary>Screens that are scenes of their own: they are added to the current one, and the caller gets their layer.</summary>
public sealed partial class SharedStateDelegates
{
    /// <summary>Once a scene from a bundle is loaded, its screen takes a moment to settle.</summary>
    private const float Settling = 0.17f;

    /// <summary>The callback gets the screen's layer; if the scene has none, it isn't called.</summary>
    public static void PushStateLoadAdditiveScene(StateStack s, string sceneName, Action<object?>? cb)
    {
        s.Push(SqStateLoadAdditiveScene);
        (s.Label, s.CustomCallback) = (sceneName, cb);
    }

    public static void PushStateLoadAdditiveSceneFromAssetBundle(StateStack s, string assetBundleName, string sceneName, Action<object?>? cb)
    {
        s.Push(SqStateLoadAdditiveSceneFromAssetBundle);
        (s.Array, s.CustomCallback) = ([assetBundleName, sceneName], cb);
    }

    /// <summary>The screen can't be seen until it is handed over. Without a bundle it comes with the program.</summary>
    internal static void PushStateLoadUnseenScreen(StateStack s, string? bundle, string screen, Action<object?> open)
    {
        if (bundle == null) PushStateLoadAdditiveScene(s, screen, open);
        else PushStateLoadAdditiveSceneFromAssetBundle(s, bundle, screen, open);
        s.Check = true;
    }

    private static StateStackResult SqStateLoadAdditiveScene(StateStack s)
    {
        if (s.Began && !SceneHelper.IsLoaded(s.Label)) s.Extra = World.Load(s.Label, add: true);
        if (s.Extra is AsyncOp { Done: false }) return StateStackResult.Yield;
        if (s.Extra is AsyncOp { Error: { } error }) return Fail(s, error);
        return HandOver(s, s.Label);
    }

    private static StateStackResult SqStateLoadAdditiveSceneFromAssetBundle(StateStack s)
    {
        var (bundle, scene) = ((string)s.Array![0]!, (string)s.Array[1]!);
        if (s.Began && !SceneHelper.IsLoaded(scene)) s.Extra = AssetBundleManager.LoadSceneAsync(bundle, scene, add: true);
        if (s.Extra is not LoadOperation op) return HandOver(s, scene);
        if (!op.IsDone && !op.HasError) return StateStackResult.Yield;
        var failed = op.HasError;
        AssetBundleManager.ReleaseOperation(op);
        s.Extra = null;
        if (failed) return Fail(s, $"The scene '{scene}' can't be had from the bundle '{bundle}'");
        if (s.Check) Draw(scene, false);
        PushStateWaitForSeconds(s, Settling);
        return StateStackResult.Yield;
    }

    private static StateStackResult Fail(StateStack s, string why)
    {
        Log.Warn(why);
        s.Swap(SqStateLoadFailed);
        return StateStackResult.Yield;
    }

    private static StateStackResult HandOver(StateStack s, string scene)
    {
        var (tell, unseen) = (s.CustomCallback, s.Check);
        s.Pull();
        var layer = LoadScene.FindLayer(scene);
        if (layer == null)
        {
            if (tell != null)
                Log.Error($"{scene}.ui: there is no layer on its root '{scene}', so it can't be opened: derive the root's class from SceneLayer<TModel>");
            if (unseen) SceneHelper.UnloadSceneWithName(scene);
            return StateStackResult.Yield;
        }

        if (unseen) Draw(scene, true);
        tell?.Invoke(layer);
        return StateStackResult.Yield;
    }

    /// <summary>A screen that isn't drawn runs all the same: lists and texts are complete when it appears.</summary>
    private static void Draw(string scene, bool drawn)
    {
        foreach (var canvas in SceneHelper.GetSceneByName(scene).Roots.SelectMany(root => root.All<Canvas>(Reach.Below, hidden: true)))
            if (canvas.Root == canvas) canvas.Enabled = drawn;
    }
}
