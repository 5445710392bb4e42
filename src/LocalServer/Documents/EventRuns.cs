namespace Sixfold.LocalServer;

/// <summary>The player's progress on the season's board in one run of the event.</summary>
internal sealed class SeasonRun
{
    public bool HasJoined { get; set; }
    public BoardState Board { get; set; } = new();
    /// <summary>The time from which the next die is counted.</summary>
    public DateTime DiceSince { get; set; }
    public int Bosses { get; set; }
    public HashSet<long> Stories { get; set; } = [];
    /// <summary>Special dice that are paid for but not rolled yet.</summary>
    public HashSet<long> Bought { get; set; } = [];
}

/// <summary>Free special dice that have been rolled today.</summary>
internal sealed class TodaysFreeDice
{
    public HashSet<long> Rolled { get; set; } = [];
}

/// <summary>For scripts: the die's next numbers, and the wheel's next stops.</summary>
internal sealed class LoadedDice
{
    public List<int> Rolls { get; set; } = [];
    public List<int> Spots { get; set; } = [];
}

internal sealed class ClanEventRun
{
    public long Points { get; set; }
    public HashSet<long> Stories { get; set; } = [];
    /// <summary>The missions of each fight, by its id.</summary>
    public Dictionary<long, bool[]> Missions { get; set; } = [];
    public Dictionary<long, int> Fights { get; set; } = [];
}

internal sealed class TodaysClanFights
{
    public Dictionary<long, int> Fought { get; set; } = [];
}

internal sealed class ElementalEventRun
{
    public bool HasJoined { get; set; }
    public HashSet<long> Stories { get; set; } = [];
    public Dictionary<long, bool[]> Missions { get; set; } = [];
}
