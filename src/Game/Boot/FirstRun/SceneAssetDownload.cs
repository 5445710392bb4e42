using Client.Scenes.BootUp;
using Client.Scenes.Title;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public sealed class ModelAssetDownload : ModelTitle;

/// <summary>The gate before a place whose files may still be missing. If there is nothing to fetch, the player doesn't see it.</summary>
public sealed class SceneAssetDownload : SceneMenuBase
{
    private const float Fade = 0.05f;
    private const int Large = 150;

    public MenuScenes NextScene { get; private set; }

    private ModelAssetDownload Download => (ModelAssetDownload)Model!;

    public override void OnReceiveParcel(Parcel? parcel) => NextScene = parcel?.Open<MenuScenes>() ?? MenuScenes.Home;

    protected override StateStackResult StateIdle(StateStack s)
    {
        if (s.Began) s.Push(CoPass(s));
        return StateStackResult.Yield;
    }

    /// <summary>The question before a download of this many MiB.</summary>
    internal static string PresetFor(float size, MenuScenes next) =>
        next == MenuScenes.MyRoom ? "DOWNLOAD-MYROOM_CONFIRMATION" : size >= Large ? "DOWNLOAD-FIRST_CONFIRMATION" : "DOWNLOAD-ADDITIONAL_CONFIRMATION";

    private IEnumerator CoPass(StateStack s)
    {
        yield return CoDownload(s);
        if (Download.DownloadResult == 0)
        {
            yield return SceneBootUp.CoStateLoadDownloaded(s);
            CueManager.TakeSnapshot();
            var isGrown = GameData.HasTutorialStoryFinished;
            // The daily hello with its gift also comes before the first visit home.
            GoTo(s, NextScene == MenuScenes.Home && ModelLoginBonus.ShouldTransitionLoginBonus() ? MenuScenes.LoginBonus : NextScene, isGrown);
        }
        else if (NextScene == MenuScenes.MyRoom) GoTo(s, MenuScenes.Home, true);
        else MenuStateDelegates.PushStateSoftwareResetByRebootError(s, ResetReason.Fatal);
        yield return null;
    }

    private IEnumerator CoDownload(StateStack s)
    {
        Download.DownloadLayer = null;
        var context = new DownloadContext();
        if (context.AssetDownloaded)
        {
            AssetBundleManager.SetCatalog(context.ClientCatalog);
            if (!context.NeedsDownload) yield break;
        }

        Download.DownloadContext = context;
        var size = context.GetDownloadSize();
        MenuStateDelegates.PushStateFadeIn(s, Fade);
        yield return null;
        if (size >= Large) Show<LayerDownloadFirstTime>(s, "Title_DownloadFirstTime", size);
        else Show<LayerDownloadAdditional>(s, "Title_DownloadAdditional", size);
        yield return null;
    }

    private void Show<TLayer>(StateStack s, string screen, float size) where TLayer : LayerDownloadBase =>
        Open<TLayer>(s, screen, layer => Download.DownloadLayer = layer, [PresetFor(size, NextScene), true]);

    private static void GoTo(StateStack s, MenuScenes scene, bool isGrown) =>
        MenuStateDelegates.PushStateMenuScenesTransition(s, scene, null, isGrown ? TransitionCheck.All : TransitionCheck.None, showUnitLoading: isGrown);
}
