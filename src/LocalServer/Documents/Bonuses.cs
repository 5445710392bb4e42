namespace Sixfold.LocalServer;

/// <summary>Days reached on each card of login bonuses.</summary>
internal sealed class Bonuses
{
    public Dictionary<long, int> Days { get; set; } = [];
    public int LastBirthday { get; set; }
}

/// <summary>Whether today's first login has had its bonuses.</summary>
internal sealed class BonusesToday
{
    public bool AreGiven { get; set; }
}
