namespace Sixfold.LocalServer;

/// <summary>The player's own record.</summary>
internal sealed class Player
{
    public string Name { get; set; } = "";
    public string Comment { get; set; } = "";
    public long Title { get; set; }
    public long Emblem { get; set; }
    public long HomeSkin { get; set; }
    /// <summary>0 until the rewards of the first quests have been claimed.</summary>
    public int Grade { get; set; }
    /// <summary>A bit for each finished step.</summary>
    public long TutorialSteps { get; set; }
    public int Birth { get; set; }
    public DateTime LastVisit { get; set; }
    public int Stamina { get; set; }
    /// <summary>The time from which the next point of stamina is counted.</summary>
    public DateTime StaminaSince { get; set; }
}

/// <summary>Stamina refills bought today.</summary>
internal sealed class Refills
{
    public int Count { get; set; }
}
