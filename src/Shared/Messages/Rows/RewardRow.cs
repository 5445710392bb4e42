namespace Nexa;

public class RewardRow : Row
{
    public int Type { get => Get<int>(); init => Put(value); }
    public long ItemId { get => Get<long>(); init => Put(value); }
    public long Count { get => Get<long>(); init => Put(value); }
}
