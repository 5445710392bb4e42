using Client.Scenes.BootUp;
using Client.Scenes.Menus;

namespace Client.Scenes.Title;

/// <summary>Shared by the title's screens.</summary>
public partial class ModelTitle : ModelMenuBase
{
    public SceneLayerBase? DownloadLayer { get; set; }
    public DownloadContext? DownloadContext { get; set; }
    /// <summary>0: finished; 1: the player didn't want it.</summary>
    public int DownloadResult => DownloadLayer?.ExitCode ?? 0;
}

public sealed partial class LayerTermsOfService : LayerMenuBase<ModelTitle>
{
    /// <summary>The page, below the server's root.</summary>
    public const string TermsOfServiceRelativeUrl = "TermsService";
}
