namespace Client.Scenes.BootUp;

/// <summary>What is still to be fetched of the game's files.</summary>
/// <param name="dialogId">The preset that tells its size and asks.</param>
public sealed partial class DownloadContext(string dialogId)
{
    public string DialogId { get; set; } = dialogId;
    /// <summary>A download has been finished before.</summary>
    public bool AssetDownloaded => NotBuilt.Answer(true);
    public bool NeedsDownload => NotBuilt.Answer(false);
    public bool NeedsRestore => NotBuilt.Answer(false);
}
