namespace Nexa;

public class FriendRow : PlayerRow
{
    public DateTime FriendRegDate { get => Get<DateTime>(); init => Put(value); }
}
