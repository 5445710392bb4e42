namespace Sixfold.LocalServer;

/// <summary>Where the player stands in ranked fights.</summary>
internal sealed class Ranking
{
    /// <summary>The season to which the points belong.</summary>
    public long Season { get; set; }
    public int Rank { get; set; }
    public long Points { get; set; }
    public int Streak { get; set; }
    /// <summary>The last five ranked fights, the newest last: 1 for a win.</summary>
    public List<int> Recent { get; set; } = [];
    public int Fights { get; set; }
    /// <summary>The attempts left at the promotion fight; 0: none is due.</summary>
    public int Promotion { get; set; }
}
