using Client.Scenes.BootUp;
using Plinth.AssetBundles;

namespace Client.Scenes.Title;

/// <summary>The download at the title, with a separate screen for each kind.</summary>
public sealed partial class LayerMain
{
    private IEnumerator CoStateDownload(StateStack s)
    {
        Model!.DownloadLayer = null;
        var context = Model.DownloadContext = new();
        var isFirst = !context.AssetDownloaded;
        if (!isFirst)
        {
            AssetBundleManager.SetCatalog(context.ClientCatalog);
            if (!context.NeedsDownload) yield break;
        }

        var isNewer = !isFirst && !context.NeedsRestore;
        if (isNewer)
        {
            // The player can look at what is already here while the rest arrives.
            SharedStateDelegates.PushStateLoadManifest(s, true);
            yield return null;
            yield return SceneBootUp.CoStateLoadResidentResources(s);
        }

        if (isFirst && GameData.HasTutorialStoryFinished) Show<LayerDownloadFirstTime>(s, "Title_DownloadFirstTime", "DOWNLOAD-FIRST_CONFIRMATION", false);
        else if (isFirst || isNewer) Show<LayerDownloadAdditional>(s, "Title_DownloadAdditional", "DOWNLOAD-ADDITIONAL_CONFIRMATION", isNewer);
        else Show<LayerDownloadRestore>(s, "Title_DownloadRestore", "DOWNLOAD-RESTORE_CONFIRMATION", false);
        yield return null;
        // The older cards are no longer shown. If their bundles stayed open, anything new would be missing until the next start.
        if (isNewer) AssetBundleManager.CloseOlder();
    }

    private void Show<TLayer>(StateStack s, string screen, string preset, bool isNewer) where TLayer : LayerDownloadBase =>
        Open<TLayer>(s, screen, layer => Model!.DownloadLayer = layer, [preset, isNewer]);
}
