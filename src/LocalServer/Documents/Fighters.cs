namespace Sixfold.LocalServer;

/// <summary>Bonds with fighters, and the progress of their quests.</summary>
internal sealed class Fighters
{
    /// <summary>Bonds by character.</summary>
    public SortedDictionary<long, Bond> Bonds { get; set; } = [];
    /// <summary>Grades by row of <c>CharacterFightDeck</c>; only those that are open.</summary>
    public SortedDictionary<long, Grade> Grades { get; set; } = [];

    public sealed class Bond
    {
        public int Level { get; set; } = 1;
        public int Points { get; set; }
    }

    public sealed class Grade
    {
        public int Clears { get; set; }
        public int Starts { get; set; }
        public bool[] Missions { get; set; } = new bool[3];
    }
}

/// <summary>Today's fights of limited grades, and the refills bought for them.</summary>
internal sealed class TodaysFights
{
    public Dictionary<long, int> Fought { get; set; } = [];
    public Dictionary<long, int> Refills { get; set; } = [];
}
