namespace Sixfold.LocalServer;

/// <summary>The player's best in each season, including the current one, by the season's id.</summary>
internal sealed class OldSeasons
{
    public SortedDictionary<long, Result> All { get; set; } = [];

    public sealed class Result
    {
        public int Rank { get; set; }
        /// <summary>The points of the best rank.</summary>
        public long Points { get; set; }
        /// <summary>The score among the legends.</summary>
        public long Score { get; set; }
        /// <summary>Whether the prizes have been sent: a season may end twice if the clock goes back.</summary>
        public bool IsPaid { get; set; }
    }
}
