using Client.Scenes.BootUp;
using Client.Scenes.Menus;

namespace Client.Scenes.Title;

/// <summary>Shared by the title's screens.</summary>
public class ModelTitle : ModelMenuBase
{
    /// <summary>The screen of the last download; null when nothing had to be fetched.</summary>
    public SceneLayerBase? DownloadLayer { get; set; }
    public DownloadContext? DownloadContext { get; set; }
    /// <summary>How the download ended. 0: finished; 1: the player didn't want it.</summary>
    public int DownloadResult => DownloadLayer == null ? 0 : DownloadLayer.ExitCode;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        (DownloadLayer, DownloadContext) = (null, null);
    }
}
