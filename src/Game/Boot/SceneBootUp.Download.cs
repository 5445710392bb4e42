using Sixfold.Game.Boot;

namespace Client.Scenes.BootUp;

/// <summary>The download, as a state of the screen that shows it.</summary>
public sealed partial class SceneBootUp
{
    /// <summary>Asks for the player's consent if the download costs something, then fetches what is missing.</summary>
    /// <param name="stateValue">Its Error is the outcome: 0 done or nothing to do, 1 declined, -1 the server's catalogue couldn't be fetched.</param>
    /// <param name="context">What to fetch.</param>
    /// <param name="progress">Called once, when the download begins.</param>
    /// <param name="completed">Called for each file.</param>
    public static IEnumerator CoDownload(
        StateValue stateValue, DownloadContext context, DownloadProgressCallback? progress = null, DownloadCompleteCallback? completed = null)
    {
        var update = new AssetUpdate(context) { Began = progress, FileArrived = completed };
        stateValue.Error = AssetUpdate.Done;
        yield return update.Try();
        FilesFetched = update.Arrived;
        stateValue.Error = update.Outcome;
    }
}
