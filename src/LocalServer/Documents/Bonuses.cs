namespace Sixfold.LocalServer;

/// <summary>The days reached on each login bonus card.</summary>
internal sealed class Bonuses
{
    public Dictionary<long, int> Days { get; set; } = [];
    /// <summary>The first day of each limited card, as of its last stamp.</summary>
    public Dictionary<long, long> Begun { get; set; } = [];
    public int LastBirthday { get; set; }
}

/// <summary>Whether today's first login has had its bonuses.</summary>
internal sealed class BonusesToday
{
    public bool AreGiven { get; set; }
}
