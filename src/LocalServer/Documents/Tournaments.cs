namespace Sixfold.LocalServer;

/// <summary>The tournament that the player is in: one at a time.</summary>
internal sealed class Tournaments
{
    /// <summary>The tournament's id; 0: none. It stays after the tournament's end, until its prizes have been claimed.</summary>
    public long Current { get; set; }
}

/// <summary>The player's record in one tournament. A player who enters again starts from the bottom.</summary>
internal sealed class TournamentRun
{
    public bool IsIn { get; set; }
    public bool HasEnteredFree { get; set; }
    public int EnteredForGems { get; set; }
    /// <summary>The player has won it before: the prizes for first place are given once.</summary>
    public bool HasWon { get; set; }
    public List<Bout> Bouts { get; set; } = [];

    public int Wins => Bouts.Count(bout => bout.IsWin);
    public int Losses => Bouts.Count - Wins;
    public bool IsOver(ShopTournamentRecord held) => Wins >= held.MaxWin || Losses >= held.MaxLose;
}

/// <summary>A tournament's fight, and its opponent.</summary>
internal sealed record Bout(bool IsWin, string Name, long Title, long Emblem);
