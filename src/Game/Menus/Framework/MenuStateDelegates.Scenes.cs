using Client.Scenes.BootUp;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Ways to another scene. Nothing below them on the stack runs any more.</summary>
public static partial class MenuStateDelegates
{
    private const float Quick = 0.05f, MusicFade = 0.25f, GoFade = 0.15f;

    /// <param name="s">The caller's stack.</param>
    /// <param name="sceneName">The scene to go to.</param>
    /// <param name="parcel">For the new scene.</param>
    /// <param name="transitionCheck">What may have changed in the meantime: the game then restarts instead.</param>
    /// <param name="waiting">The new scene stays covered until it says that it is ready.</param>
    /// <param name="showUnitLoading">Shows a card if the loading takes long.</param>
    /// <param name="duration">How long the fade takes, in seconds.</param>
    public static void PushStateTransition(
        StateStack s, string sceneName, Parcel? parcel = null, TransitionCheck transitionCheck = TransitionCheck.All,
        bool waiting = false, bool showUnitLoading = false, float duration = Quick)
    {
        if (sceneName == MenuDefines.GetMenuSceneNames(MenuScenes.MyRoom) && new DownloadContext("") is { AssetDownloaded: true, NeedsDownload: true })
        {
            PushStateMenuScenesTransition(s, MenuScenes.AssetDownload, new(MenuScenes.MyRoom), waiting: false, showUnitLoading: false);
            return;
        }

        MusicManager.RequestStop(CueingType.Cliff, MusicFade);
        if (showUnitLoading) SystemUI.ShowLoadingIfLong();
        SharedStateDelegates.PushStateTransition(s, sceneName, duration, 0, Change, parcel, waiting);
        // The server has already begun the fight: a restart for the new day would lose it.
        Check(s, sceneName == "Fight" ? TransitionCheck.AssetBundle : transitionCheck);

        void Change(TransitionTiming timing)
        {
            // The old scene can still be heard until it is covered. A snapshot serves only once: without one, all sounds would be removed.
            if (timing == TransitionTiming.BeforeLoad && CueManager.Snapshot.GetList().Count > 0) CueManager.RestoreSnapshot();
        }
    }

    /// <summary>False, with a message to the player, for a place that isn't built yet: a caller that checks first stays where it is.</summary>
    public static bool IsBuilt(MenuScenes scene)
    {
        if (World.Has(MenuDefines.GetMenuSceneNames(scene))) return true;
        Log.Info($"There is no scene for {scene} yet");
        SystemUI.Dialog("MENUS_NOT_YET");
        return false;
    }

    /// <summary>Pushes nothing for a place without a scene of its own. On the way home it already requests what the home screen shows.</summary>
    public static void PushStateMenuScenesTransition(
        StateStack s, MenuScenes scene, Parcel? parcel = null, TransitionCheck transitionCheck = TransitionCheck.All,
        bool waiting = true, bool showUnitLoading = true)
    {
        var name = MenuDefines.GetMenuSceneNames(scene);
        if (name == "") return;
        PushStateTransition(s, name, parcel, transitionCheck, waiting, showUnitLoading);
        // A new day begins at the title: requested now, its gifts would be booked and never shown.
        if (scene != MenuScenes.Home || IsChangedServerDateAndAssetVersion()) return;
        var request = new StateStack();
        SharedStateDelegates.PushStateRequestSyncHomeApi(request, false);
        ApiReceiver.AddRequest(GameData.ApiKeyOfSyncHome, request);
    }

    /// <summary>Leaves everything that is open here for another place, even in the same scene. Asks about unsaved changes first.</summary>
    public static void PushStateGo(StateStack s, IOpener from, MenuTransitionData way, TransitionCheck transitionCheck = TransitionCheck.All)
    {
        if (MenuDefines.GetMenuSceneNames(way.MenuScene) == "" || !IsBuilt(way.MenuScene)) return;
        for (var layer = from.Opener.Layer; layer != null; layer = layer.PrevLayer)
        {
            if (layer is not IUnsaved { HasChanged: true } screen) continue;
            s.Push(CoSaveAndGo(s, screen, from, way, transitionCheck));
            return;
        }

        LeaveTable();
        PushStateMenuScenesTransition(s, way.MenuScene, way.ParcelFrom(from.Opener.Model!), transitionCheck);
        PushStateFadeOut(s, from.Opener.Layer, GoFade, isPullLayer: false);
    }

    private static IEnumerator CoSaveAndGo(StateStack s, IUnsaved screen, IOpener from, MenuTransitionData way, TransitionCheck transitionCheck)
    {
        yield return screen.CoAskToSave(s, from);
        if (!screen.HasChanged) PushStateGo(s, from, way, transitionCheck);
    }

    private static void Check(StateStack s, TransitionCheck check)
    {
        if (check == TransitionCheck.AssetBundle) PushStateAssetVersionChangedSequence(s);
        if (check == TransitionCheck.ServerDate) PushStateServerDateChangedSequence(s);
        if (check == TransitionCheck.All) PushStateServerDateAndAssetVersionChangedSequence(s);
    }
}
