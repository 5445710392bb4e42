namespace Nexa;

/// <summary>A player as seen by others.</summary>
public class PlayerRow : Row
{
    public long FriendId { get => Get<long>(); init => Put(value); }
    public string Name { get => Get<string>(); init => Put(value); }
    public long Emblem { get => Get<long>(); init => Put(value); }
    public long Title { get => Get<long>(); init => Put(value); }
    public int CardsCount { get => Get<int>(); init => Put(value); }
    public DateTime LastLoginDate { get => Get<DateTime>(); init => Put(value); }
    /// <summary>Likes of the room.</summary>
    public int GoodCount { get => Get<int>(); init => Put(value); }
    /// <summary>This player has liked the room.</summary>
    public bool IsGood { get => Get<bool>(); init => Put(value); }
    /// <summary>This player has sent a request.</summary>
    public bool IsRequesting { get => Get<bool>(); init => Put(value); }
}
