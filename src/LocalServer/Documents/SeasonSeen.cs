namespace Sixfold.LocalServer;

/// <summary>How far the player has come into a season.</summary>
internal sealed class SeasonSeen
{
    /// <summary>The player's points of the last season are gone, and its prizes have been sent.</summary>
    public bool HasBegun { get; set; }
    /// <summary>The home screen has told of the season, as it does once.</summary>
    public bool IsTold { get; set; }
    /// <summary>The last season's points of a player who came before the clock was sure of the new one: what he wins from then on belongs to that.</summary>
    public long? Old { get; set; }
    /// <summary>What he has won so. The rewards on that way come with his next points.</summary>
    public long Kept { get; set; }
    /// <summary>Season points that were taken from the player, until an answer with trades says so.</summary>
    public long Taken { get; set; }
}
