namespace Nexa;

public class SeasonEventStoryRow : Row
{
    public long SeasonEventStoryId { get => Get<long>(); init => Put(value); }
    public bool IsReceived { get => Get<bool>(); init => Put(value); }
}
