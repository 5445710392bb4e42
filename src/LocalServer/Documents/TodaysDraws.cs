namespace Sixfold.LocalServer;

/// <summary>Packs bought today at prices that the stalls have only a few times, by the price's id.</summary>
internal sealed class TodaysDraws
{
    public Dictionary<long, int> Bought { get; set; } = [];
}
