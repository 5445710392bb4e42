namespace Sixfold.LocalServer;

/// <summary>What the player has bought for play money.</summary>
internal sealed class Purchases
{
    /// <summary>The month that <see cref="Taken"/> counts, as year and month.</summary>
    public int Month { get; set; }
    /// <summary>How often each product was bought in that month.</summary>
    public Dictionary<long, int> Taken { get; set; } = [];
}

/// <summary>A payment, which is completed only once, however often and by whomever its end is reported.</summary>
internal sealed class Payment
{
    public bool IsCompleted { get; set; }
}
