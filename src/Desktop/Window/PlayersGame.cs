using Plinth.AssetBundles;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>How the game runs in a player's window. Scripts run it the same way: otherwise some faults would only show up for players.</summary>
internal static class PlayersGame
{
    /// <param name="keeps">What was shown is kept for a while. Scripts that count what is left want it released at once.</param>
    public static void Begin(bool keeps = true)
    {
        AssetBundleManager.KeepSeconds = keeps ? 20 : 0;
        Picture.LooksAhead = keeps;
    }
}
