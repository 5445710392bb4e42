namespace Nexa;

/// <summary>Progress of an episode.</summary>
public class StoryRow : KeptRow
{
    public long StoryId { get => Get<long>(); init => Put(value); }
    /// <summary>Not played yet.</summary>
    public bool IsNew { get => Get<bool>(); init => Put(value); }
    public bool MissionCleared1 { get => Get<bool>(); init => Put(value); }
    public bool MissionCleared2 { get => Get<bool>(); init => Put(value); }
    public bool MissionCleared3 { get => Get<bool>(); init => Put(value); }
    public bool IsClear { get => Get<bool>(); init => Put(value); }
}
