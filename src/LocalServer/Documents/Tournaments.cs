namespace Sixfold.LocalServer;

/// <summary>Where the player is entered: one tournament at a time.</summary>
internal sealed class Tournaments
{
    /// <summary>The tournament's number; 0: none. It stays when the tournament ends, until its prizes have been fetched.</summary>
    public long Current { get; set; }
}

/// <summary>What became of the player in one tournament. One who enters anew begins from below.</summary>
internal sealed class TournamentRun
{
    public bool IsIn { get; set; }
    public bool HasEnteredFree { get; set; }
    public int EnteredForGems { get; set; }
    /// <summary>Prizes of the first place are given once.</summary>
    public bool HasWon { get; set; }
    public List<Bout> Bouts { get; set; } = [];

    public int Wins => Bouts.Count(bout => bout.IsWin);
    public int Losses => Bouts.Count - Wins;
    public bool IsOver(ShopTournamentRecord held) => Wins >= held.MaxWin || Losses >= held.MaxLose;
}

/// <summary>A fight of a tournament, and against whom.</summary>
internal sealed record Bout(bool IsWin, string Name, long Title, long Emblem);
