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
        /// <summary>The place among the legends; 0 without one.</summary>
        public int Place { get; set; }
        public long Score { get; set; }
    }
}
