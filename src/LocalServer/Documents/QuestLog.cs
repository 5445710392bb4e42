namespace Sixfold.LocalServer;

/// <summary>The progress of quests, by id.</summary>
internal class QuestLog
{
    public Dictionary<long, int> Counts { get; set; } = [];
    public HashSet<long> Received { get; set; } = [];
}

/// <summary>Progress that counts only today, and the quests drawn for today.</summary>
internal sealed class TodaysQuests : QuestLog
{
    public List<long>? Drawn { get; set; }
}
