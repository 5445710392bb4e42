using Client.Scenes.BootUp;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Ways to another scene. Nothing that stands below on the stack runs any more.</summary>
public static partial class MenuStateDelegates
{
    private const float Quick = 0.05f, MusicFade = 0.25f, GoFade = 0.15f;

    /// <param name="s">The caller's stack.</param>
    /// <param name="sceneName">The scene to go to.</param>
    /// <param name="parcel">For the new scene.</param>
    /// <param name="transitionCheck">What may have changed since: then the game starts anew instead.</param>
    /// <param name="waiting">The new scene stays covered until it says that it is ready.</param>
    /// <param name="showUnitLoading">With a card to look at meanwhile.</param>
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
        // The server has begun the fight already: whoever started anew for a new day's sake would lose it.
        Check(s, sceneName == "Fight" ? TransitionCheck.AssetBundle : transitionCheck);

        void Change(TransitionTiming timing)
        {
            // Until it is covered, the old scene speaks. A snapshot serves once: without one the sounds would all go.
            if (timing == TransitionTiming.BeforeLoad && CueManager.Snapshot.GetList().Count > 0) CueManager.RestoreSnapshot();
        }
    }

    /// <summary>False, with a word to the player, for a place that nobody has built yet: who asks first stays where he is.</summary>
    public static bool IsBuilt(MenuScenes scene)
    {
        if (World.Has(MenuDefines.GetMenuSceneNames(scene))) return true;
        Log.Info($"There is no scene for {scene} yet");
        SystemUI.Dialog("MENUS_NOT_YET");
        return false;
    }

    /// <summary>A place without a scene of its own pushes nothing. On the way home the server is asked already for what the home screen shows.</summary>
    public static void PushStateMenuScenesTransition(
        StateStack s, MenuScenes scene, Parcel? parcel = null, TransitionCheck transitionCheck = TransitionCheck.All,
        bool waiting = true, bool showUnitLoading = true)
    {
        var name = MenuDefines.GetMenuSceneNames(scene);
        if (name == "") return;
        PushStateTransition(s, name, parcel, transitionCheck, waiting, showUnitLoading);
        // A new day begins at the title: asked now, its gifts would be booked and never shown.
        if (scene != MenuScenes.Home || IsChangedServerDateAndAssetVersion()) return;
        var request = new StateStack();
        SharedStateDelegates.PushStateRequestSyncHomeApi(request, false);
        ApiReceiver.AddRequest(GameData.ApiKeyOfSyncHome, request);
    }

    /// <summary>Leaves for another place with all that is open here, also when that place lies in the same scene.</summary>
    public static void PushStateGo(StateStack s, IOpener from, MenuTransitionData way, TransitionCheck transitionCheck = TransitionCheck.All)
    {
        if (MenuDefines.GetMenuSceneNames(way.MenuScene) == "" || !IsBuilt(way.MenuScene)) return;
        LeaveTable();
        PushStateMenuScenesTransition(s, way.MenuScene, way.ParcelFrom(from.Opener.Model!), transitionCheck);
        PushStateFadeOut(s, from.Opener.Layer, GoFade, isPullLayer: false);
    }

    private static void Check(StateStack s, TransitionCheck check)
    {
        if (check == TransitionCheck.AssetBundle) PushStateAssetVersionChangedSequence(s);
        if (check == TransitionCheck.ServerDate) PushStateServerDateChangedSequence(s);
        if (check == TransitionCheck.All) PushStateServerDateAndAssetVersionChangedSequence(s);
    }
}
