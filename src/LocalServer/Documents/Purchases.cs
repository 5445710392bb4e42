namespace Sixfold.LocalServer;

/// <summary>What the player has bought for play money.</summary>
internal sealed class Purchases
{
    /// <summary>The month that <see cref="Taken"/> counts, as year and month.</summary>
    public int Month { get; set; }
    /// <summary>How often each product was bought in it.</summary>
    public Dictionary<long, int> Taken { get; set; } = [];
    /// <summary>Each purchase is completed once, however often its end is reported.</summary>
    public HashSet<string> Completed { get; set; } = [];
}
