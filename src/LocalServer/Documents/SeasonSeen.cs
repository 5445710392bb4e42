namespace Sixfold.LocalServer;

/// <summary>How much of a season's beginning the player has been through.</summary>
internal sealed class SeasonSeen
{
    /// <summary>The points of the last season have been taken, and its prizes sent.</summary>
    public bool HasBegun { get; set; }
    /// <summary>The home screen has announced the season, which it does once.</summary>
    public bool IsTold { get; set; }
    /// <summary>The last season's points of a player who returned while the clock was still in doubt: points won since belong to the new season.</summary>
    public long? Old { get; set; }
    /// <summary>The points won since. Their rewards come with the next points.</summary>
    public long Kept { get; set; }
    /// <summary>Season points taken from the player that no answer has reported yet.</summary>
    public long Taken { get; set; }
}
