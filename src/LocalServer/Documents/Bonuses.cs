namespace Sixfold.LocalServer;

/// <summary>Days reached on each card of login bonuses.</summary>
internal sealed class Bonuses
{
    public Dictionary<long, int> Days { get; set; } = [];
    /// <summary>The days on which cards for a short time had begun when they were stamped last.</summary>
    public Dictionary<long, long> Begun { get; set; } = [];
    public int LastBirthday { get; set; }
}

/// <summary>Whether today's first login has had its bonuses.</summary>
internal sealed class BonusesToday
{
    public bool AreGiven { get; set; }
}
