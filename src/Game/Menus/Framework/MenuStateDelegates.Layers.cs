using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>
/// Screens over screens. The caller sleeps until the new one has left, then reads its answer from the model's <see cref="ResultMenuDialog"/>:
/// opening one clears the answer before.
/// </summary>
public static partial class MenuStateDelegates
{
    /// <summary>Loads the scene if its screen isn't known yet, hands it the arguments and puts it above <paramref name="layer"/>.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="layer">The caller.</param>
    /// <param name="layerMap">Where the scene's screens are kept.</param>
    /// <param name="assetBundleName">"scenes/" and a folder of content/ui.</param>
    /// <param name="sceneName">A layout in it.</param>
    /// <param name="migrationLayerName">The screen, where the layout has several.</param>
    /// <param name="isShowConnectingUI">With the sign that tells to wait: for a dialog always, for a screen while it loads.</param>
    /// <param name="isDialog">It leaves the caller in sight.</param>
    /// <param name="argv">For its Initialize: the model first, or for dialogs the answer's record and the camera.</param>
    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string assetBundleName, string sceneName, string migrationLayerName, bool isShowConnectingUI, bool isDialog, params object?[] argv)
    {
        var sign = isShowConnectingUI && (isDialog || !SceneHelper.IsLoaded(sceneName));
        var opening = new Opening(layer, layerMap, migrationLayerName, sign, argv) { From = FromOf(layer, layerMap, argv) };
        s.Push(StateMigrationLayer_, level => level.Extra = opening);
        if (layerMap[migrationLayerName] == null) s.Push(CoStateLoadLayers(s, opening, assetBundleName, sceneName));
        if (sign) s.Push(CoStateViewConnecting());
        return opening.Answer;
    }

    private static Opener? FromOf(SceneLayerBase? layer, SceneLayerMap layers, object?[] argv)
    {
        if (layer == null) return null;
        var model = argv.FirstOrDefault() as ModelMenuBase;
        if (model == null) model = (layer as IOpener)?.Opener.Model;
        var camera = argv.ElementAtOrDefault(1) as Camera;
        if (camera == null) camera = model?.UICamera;
        var result = argv.FirstOrDefault() as ResultMenuDialog ?? model?.ResultDialog;
        return result == null ? null : new(layer, layers, result, camera, model);
    }

    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string assetBundleName, string sceneName, bool isShowConnectingUI, bool isDialog, params object?[] argv) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, assetBundleName, sceneName, sceneName, isShowConnectingUI, isDialog, argv);

    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string assetBundleName, string sceneName, string migrationLayerName, bool isDialog) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, assetBundleName, sceneName, migrationLayerName, true, isDialog, model);

    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string assetBundleName, string sceneName, bool isDialog) =>
        PushStateAddSceneLayerSequence(s, layer, model, assetBundleName, sceneName, sceneName, isDialog);

    /// <summary>Opens a screen that is there already: it lies in its opener's file. It never loads.</summary>
    public static Answer PushStateMigrationLayer(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string migrationLayerName, bool isShowConnectedUI, params object?[] argv)
    {
        var opening = new Opening(layer, layerMap, migrationLayerName, isShowConnectedUI, argv) { From = FromOf(layer, layerMap, argv) };
        s.Push(StateMigrationLayer_, level => level.Extra = opening);
        return opening.Answer;
    }

    public static Answer PushStateMigrationLayer(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string migrationLayerName) =>
        PushStateMigrationLayer(s, layer, model.LoadedLayerMap, migrationLayerName, false, model);

    /// <summary>For <see cref="WayIn"/> alone. Loads the screen's layout if it isn't there yet.</summary>
    internal static Answer PushStateOpen(StateStack s, Opener from, ScreenName screen, object?[] argv)
    {
        var loads = from.Screens[screen.Name] == null;
        var opening = new Opening(from.Layer, from.Screens, screen.Name, loads, argv) { From = from };
        s.Push(StateMigrationLayer_, level => level.Extra = opening);
        if (!loads) return opening.Answer;
        s.Push(CoStateLoadLayers(s, opening, screen.Bundle, screen.Layout));
        s.Push(CoStateViewConnecting());
        return opening.Answer;
    }

    /// <summary>Stays until the new screen has left.</summary>
    private static StateStackResult StateMigrationLayer_(StateStack s)
    {
        var opening = (Opening)s.Extra!;
        if (s.Began && opening.Open()) return StateStackResult.Yield;
        if (opening.IsOpen) return StateStackResult.Yield;
        if (opening.Again is { } scene)
        {
            opening.Again = null;
            s.Swap(StateMigrationLayer_, level => level.Extra = opening);
            s.Push(CoStateLoadLayers(s, opening, scene.Bundle, scene.Layout));
            return StateStackResult.Continue;
        }

        opening.Close();
        s.Pull();
        return StateStackResult.Continue;
    }

    /// <summary>This layer waits for a screen that isn't there yet.</summary>
    public static bool IsOpening(SceneLayerBase top) => top.Hfsm.SelectMany(stack => stack.Values.Take(stack.Sp)).Any(level => level.Extra is Opening);

    /// <summary>For those who change the game while it runs: the scene of an open screen leaves and is loaded anew, and the screen gets the same arguments once more.</summary>
    public static void Reopen(SceneLayerBase screen)
    {
        var scene = screen.Object.Scene!;
        foreach (var stack in screen.PrevLayer?.Hfsm ?? [])
            if (stack.Extra is Opening opening) opening.Again = scene.Name;
        World.Unload(scene);
    }

    private static IEnumerator CoStateViewConnecting()
    {
        SystemUI.SetConnectingEnabled(true);
        yield return null;
    }

    private static IEnumerator CoStateLoadLayers(StateStack s, Opening opening, string bundle, string scene)
    {
        if (!SceneHelper.IsLoaded(scene))
        {
            var exists = AssetBundleManager.ContainsInManifest(bundle);
            var loader = LoadLayers(bundle, scene, opening.Layers);
            while (!loader.IsDone) yield return null;
            var (error, damaged) = (loader.Error, loader[0]!.Op?.Handle?.HasError != false);
            loader.CleanUp();
            if (error != null)
            {
                opening.Fail(error);
                // The player is told where he stands, not in the dark.
                SystemUI.SetConnectingEnabled(false);
                while (!TransitionController.Uncover(0.15f)) yield return null;
                if (exists && damaged) SharedStateDelegates.PushStateLoadFailed(s);
                else SystemUI.Dialog("MENUS_NOT_YET");
                yield break;
            }
        }

        TakeLayers(scene, opening.Layers);
    }

    /// <summary>Adds a scene and keeps its screens, hidden, for whoever opens them. Clean the loader up when it is done.</summary>
    public static SceneLoader LoadLayers(string bundle, string scene, SceneLayerMap layerMap) => new([new(bundle, scene) { Opened = () => TakeLayers(scene, layerMap) }]);

    private static void TakeLayers(string scene, SceneLayerMap layerMap)
    {
        var layers = SceneHelper.GetSceneByName(scene).Roots.SelectMany(root => root.All<SceneLayerBase>(Reach.Below, hidden: true)).ToArray();
        foreach (var layer in layers.Where(layer => layer.PrevLayer == null)) GameHelper.SetActive(layer, false);
        layerMap.AddDicitionary(layers.ToDictionary(layer => layer.Name));
    }

    private sealed class Opening(SceneLayerBase? opener, SceneLayerMap layers, string name, bool sign, object?[] argv)
    {
        private SceneLayerBase? _screen;
        private bool _failed;

        public Opener? From { get; init; }
        /// <summary>The scene to load before the screen opens once more.</summary>
        public ScreenName? Again { get; set; }
        public Answer Answer { get; } = new();
        public SceneLayerMap Layers => layers;
        public bool IsOpen => _screen != null && _screen.PrevLayer != null;

        /// <summary>False when there is no such screen: the caller goes on without an answer.</summary>
        public bool Open()
        {
            if (sign) SystemUI.SetConnectingEnabled(false);
            (argv.FirstOrDefault() as ResultMenuDialog ?? (argv.FirstOrDefault() as ModelMenuBase)?.ResultDialog)?.ResetResult();
            _screen = layers[name];
            if (_screen == null && !_failed) Log.Error($"There is no screen '{name}': {string.Join(", ", layers.GetDictionary().Keys)} are there");
            if (_screen == null || opener == null) return false;
            if (_screen is LayerMenuDialogBase dialog && From != null) dialog.From = From;
            _screen.Initialize(argv);
            opener.PushLayer(_screen);
            return true;
        }

        public void Close()
        {
            if (_screen != null && From != null) Answer.Take(From.Result);
        }

        public void Fail(string why)
        {
            _failed = true;
            Log.Warn($"The screen '{name}' doesn't open: {why}");
        }
    }
}
