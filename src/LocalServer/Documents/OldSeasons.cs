namespace Sixfold.LocalServer;

/// <summary>The player's best in each season, the running one too, by its id.</summary>
internal sealed class OldSeasons
{
    public SortedDictionary<long, Result> All { get; set; } = [];

    public sealed class Result
    {
        public int Rank { get; set; }
        /// <summary>Those of the best rank.</summary>
        public long Points { get; set; }
        /// <summary>Among the legends.</summary>
        public long Score { get; set; }
        /// <summary>A season may end twice, when the clock goes back.</summary>
        public bool IsPaid { get; set; }
    }
}
