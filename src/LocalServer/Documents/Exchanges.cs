namespace Sixfold.LocalServer;

/// <summary>How often the player has taken each offer of the stall, by its id.</summary>
internal sealed class Exchanges
{
    public Dictionary<long, int> Taken { get; set; } = [];
}
