namespace Nexa;

/// <summary>One grade of an event's fights.</summary>
public class ClanEventGradeRow : Row
{
    public long ClanEventId { get => Get<long>(); init => Put(value); }
    public long ClanEventFightDeckId { get => Get<long>(); init => Put(value); }
    public int ChallengeItemConsumption { get => Get<int>(); init => Put(value); }
    public int Grade { get => Get<int>(); init => Put(value); }
    public int FightCount { get => Get<int>(); init => Put(value); }
    public long MissionId1 { get => Get<long>(); init => Put(value); }
    public bool MissionCleared1 { get => Get<bool>(); init => Put(value); }
    public long MissionId2 { get => Get<long>(); init => Put(value); }
    public bool MissionCleared2 { get => Get<bool>(); init => Put(value); }
    public long MissionId3 { get => Get<long>(); init => Put(value); }
    public bool MissionCleared3 { get => Get<bool>(); init => Put(value); }
    /// <summary>The master table's row of this grade has the same.</summary>
    public long StoryLevel { get => Get<long>(); init => Put(value); }
    public long DropStoryPoint { get => Get<long>(); init => Put(value); }
    /// <summary>Fights of today; the table holds the limit.</summary>
    public long DailyFightCount { get => Get<long>(); init => Put(value); }
}
