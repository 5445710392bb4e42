namespace Sixfold.LocalServer;

/// <summary>How far quests are, by their ids.</summary>
internal class QuestLog
{
    public Dictionary<long, int> Counts { get; set; } = [];
    public HashSet<long> Received { get; set; } = [];
}

/// <summary>The quests that only today counts, and which of them today brings.</summary>
internal sealed class TodaysQuests : QuestLog
{
    public List<long>? Drawn { get; set; }
}
