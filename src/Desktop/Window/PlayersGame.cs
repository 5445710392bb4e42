using Plinth.AssetBundles;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>How the game runs in a player's window. Scripts run it so, too: else faults would hide where only players meet them.</summary>
internal static class PlayersGame
{
    /// <param name="keeps">What was shown stays at hand for a while. Scripts that count what is left want it to go at once.</param>
    public static void Begin(bool keeps = true)
    {
        AssetBundleManager.KeepSeconds = keeps ? 20 : 0;
        Picture.LooksAhead = keeps;
    }
}
