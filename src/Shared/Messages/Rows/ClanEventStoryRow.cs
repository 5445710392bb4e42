namespace Nexa;

public class ClanEventStoryRow : Row
{
    public long ClanEventId { get => Get<long>(); init => Put(value); }
    public long ClanEventStoryId { get => Get<long>(); init => Put(value); }
    public int Order { get => Get<int>(); init => Put(value); }
    public int Type { get => Get<int>(); init => Put(value); }
    public long ItemId { get => Get<long>(); init => Put(value); }
    public long Count { get => Get<long>(); init => Put(value); }
    public bool IsReceived { get => Get<bool>(); init => Put(value); }
    public long StoryLevel { get => Get<long>(); init => Put(value); }
}
