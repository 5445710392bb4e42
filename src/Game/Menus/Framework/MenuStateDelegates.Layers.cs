using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Screens over screens. The caller sleeps until the new one has closed.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>
    /// Only for <see cref="WayIn"/>. Loads the screen's layout if it isn't there yet, hands the screen its arguments and puts it above the caller.
    /// </summary>
    internal static Answer PushStateAddSceneLayerSequence(StateStack s, Opener from, ScreenName screen, object?[] argv)
    {
        var loads = from.Screens[screen.Name] == null;
        var opening = new Opening(from, screen.Name, loads, argv);
        PushStateMigrationLayer(s, opening);
        if (!loads) return opening.Answer;
        s.Push(CoStateLoadLayers(s, opening, screen));
        s.Push(CoStateViewConnecting());
        return opening.Answer;
    }

    private static void PushStateMigrationLayer(StateStack s, Opening opening) => s.Push(StateMigrationLayer_, level => level.Extra = opening);

    /// <summary>Stays until the new screen has closed.</summary>
    private static StateStackResult StateMigrationLayer_(StateStack s)
    {
        var opening = (Opening)s.Extra!;
        if (s.Began && opening.Open()) return StateStackResult.Yield;
        if (opening.IsOpen) return StateStackResult.Yield;
        if (opening.Again is { } scene)
        {
            opening.Again = null;
            s.Pull();
            PushStateMigrationLayer(s, opening);
            s.Push(CoStateLoadLayers(s, opening, scene));
            return StateStackResult.Continue;
        }

        opening.Close();
        s.Pull();
        return StateStackResult.Continue;
    }

    /// <summary>Whether this layer is waiting for a screen that isn't there yet.</summary>
    public static bool IsOpening(SceneLayerBase top) => top.Hfsm.SelectMany(stack => stack.Values.Take(stack.Sp)).Any(level => level.Extra is Opening);

    /// <summary>
    /// For changing the game while it runs: unloads the scene of an open screen and loads it
    /// again, and gives the screen the same arguments once more.
    /// </summary>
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

    private static IEnumerator CoStateLoadLayers(StateStack s, Opening opening, ScreenName screen)
    {
        if (!SceneHelper.IsLoaded(screen.Layout))
        {
            var exists = AssetBundleManager.ContainsInManifest(screen.Bundle);
            var loader = LoadLayers(screen.Bundle, screen.Layout, opening.From.Screens);
            while (!loader.IsDone) yield return null;
            var (error, damaged) = (loader.Error, loader[0]!.Op?.Handle?.HasError != false);
            loader.CleanUp();
            if (error != null)
            {
                opening.Fail(error);
                // The player gets the message where they are, not in the dark.
                SystemUI.SetConnectingEnabled(false);
                while (!TransitionController.Uncover(0.15f)) yield return null;
                if (exists && damaged) SharedStateDelegates.PushStateLoadFailed(s);
                else SystemUI.Dialog("MENUS_NOT_YET");
                yield break;
            }
        }

        TakeLayers(screen.Layout, opening.From.Screens);
    }

    /// <summary>Adds a scene and keeps its screens hidden until they are opened. Clean the loader up when it is done.</summary>
    public static SceneLoader LoadLayers(string bundle, string scene, SceneLayerMap layerMap) =>
        new([new(bundle, scene) { Opened = () => TakeLayers(scene, layerMap) }]);

    private static void TakeLayers(string scene, SceneLayerMap layerMap)
    {
        var layers = SceneHelper.GetSceneByName(scene).Roots.SelectMany(root => root.All<SceneLayerBase>(Reach.Below, hidden: true)).ToArray();
        foreach (var layer in layers.Where(layer => layer.PrevLayer == null)) GameHelper.SetActive(layer, false);
        layerMap.AddDicitionary(layers.ToDictionary(layer => layer.Name));
    }

    private sealed class Opening(Opener from, string name, bool sign, object?[] argv)
    {
        private SceneLayerBase? _screen;
        private bool _failed;

        public Opener From => from;
        /// <summary>The scene to load before the screen opens once more.</summary>
        public ScreenName? Again { get; set; }
        public Answer Answer { get; } = new();
        public bool IsOpen => _screen != null && _screen.PrevLayer != null;

        /// <summary>False if there is no such screen: the caller continues without an answer.</summary>
        public bool Open()
        {
            if (sign) SystemUI.SetConnectingEnabled(false);
            from.Result.ResetResult();
            _screen = from.Screens[name];
            if (_screen == null && !_failed) Log.Error($"There is no screen '{name}': {string.Join(", ", from.Screens.GetDictionary().Keys)} are there");
            if (_screen == null) return false;
            // A screen that is already open further down is reopened: otherwise its back button would stay hidden below the others in the header.
            if (IsOpen) GameHelper.SetActive(_screen, false);
            if (_screen is LayerMenuDialogBase dialog) dialog.From = from;
            _screen.Initialize(argv);
            from.Layer.PushLayer(_screen);
            return true;
        }

        public void Close()
        {
            if (_screen != null) Answer.Take(from.Result);
        }

        public void Fail(string why)
        {
            _failed = true;
            Log.Warn($"The screen '{name}' doesn't open: {why}");
        }
    }
}
