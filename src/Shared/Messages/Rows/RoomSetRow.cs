namespace Nexa;

/// <summary>A room that the player has saved.</summary>
public class RoomSetRow : RoomRow
{
    public long MySetId { get => Get<long>(); init => Put(value); }
    public int Index { get => Get<int>(); init => Put(value); }
    public string SetName { get => Get<string>(); init => Put(value); }
}
