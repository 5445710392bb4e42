namespace Nexa;

public class EventCardRow : Row
{
    public long SeasonEventDeckId { get => Get<long>(); init => Put(value); }
    public int Index { get => Get<int>(); init => Put(value); }
}
