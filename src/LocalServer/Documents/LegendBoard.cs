namespace Sixfold.LocalServer;

/// <summary>The legends of one season. Everybody shares it, and once the season is over it stays as it was.</summary>
internal sealed class LegendBoard
{
    /// <summary>Scores by account: those of real players, and of sparring partners, which don't count.</summary>
    public SortedDictionary<long, long> Scores { get; set; } = [];
    /// <summary>The final order, stored when somebody first looks after the season's end.</summary>
    public LegendPlace[]? Final { get; set; }
}

/// <summary>A place among the legends. Invented players have no account.</summary>
internal sealed record LegendPlace(int Place, long Account, long FriendId, string Name, long Score, long Title, long Emblem);
