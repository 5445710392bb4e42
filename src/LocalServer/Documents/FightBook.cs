namespace Sixfold.LocalServer;

/// <summary>The fight that is open, and the answer that closed the last one.</summary>
internal sealed class FightBook
{
    public OpenFight? Open { get; set; }
    public string LastSession { get; set; } = "";
    public string LastAnswer { get; set; } = "";
    /// <summary>The player's session when that answer was given.</summary>
    public string LastLogin { get; set; } = "";
}

/// <summary>What the call that started a fight said. The call with the result doesn't repeat it.</summary>
internal sealed class OpenFight
{
    public string Session { get; set; } = "";
    public FightType Type { get; set; }
    public long Id { get; set; }
    /// <summary>A second number that some kinds need: a grade, a square, a stage.</summary>
    public long Id2 { get; set; }
    /// <summary>The other player's friend id, and the clan; 0 against the computer.</summary>
    public long Opponent { get; set; }
    public long OpponentClan { get; set; }
    public long Deck { get; set; }
    /// <summary>How many fights are settled at once: several only when they are quick.</summary>
    public int Count { get; set; } = 1;
    public bool IsQuick { get; set; }
    /// <summary>The price in stamina, charged with the result: only that answer reports it.</summary>
    public int Stamina { get; set; }
    /// <summary>The opponent's session of the same fight; empty: the opponent hasn't started it.</summary>
    public string Against { get; set; } = "";
    /// <summary>The outcome that the opponent has reported.</summary>
    public FightWinningId OpponentSays { get; set; }
    /// <summary>The opponent's victory has counted.</summary>
    public bool IsLost { get; set; }
}

/// <summary>Trainings and challenges, by their ids.</summary>
internal sealed class ExtraFights
{
    public HashSet<long> Trainings { get; set; } = [];
    public HashSet<long> Challenges { get; set; } = [];
    public HashSet<long> SeenTrainings { get; set; } = [];
    public HashSet<long> SeenChallenges { get; set; } = [];

    /// <summary>Both in one, as earlier versions stored them: what was seen then stays seen.</summary>
    public HashSet<long> Seen
    {
        get => [];
        set
        {
            SeenTrainings.UnionWith(value);
            SeenChallenges.UnionWith(value);
        }
    }
}
