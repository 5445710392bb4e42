namespace Sixfold.LocalServer;

/// <summary>Packs bought today at prices with a daily limit, by the price's id.</summary>
internal sealed class TodaysDraws
{
    public Dictionary<long, int> Bought { get; set; } = [];
}
