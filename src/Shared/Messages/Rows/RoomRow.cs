namespace Nexa;

/// <summary>
/// A room: five characters, floors of 10 × 10 cells (x + 10z), three walls of 10 × 3 (x + 10y, 30 + z + 10y, 60 + z + 10y); 0 is an empty cell.
/// </summary>
public class RoomRow : Row
{
    public long[] MyRoomCharacterIds { get => Get<long[]>(); init => Put(value); }
    public long[] FurnitureIds { get => Get<long[]>(); init => Put(value); }
    /// <summary>Quarter turns.</summary>
    public int[] FurnitureDirs { get => Get<int[]>(); init => Put(value); }
    public long[] RugIds { get => Get<long[]>(); init => Put(value); }
    public int[] RugDirs { get => Get<int[]>(); init => Put(value); }
    /// <summary>The cell determines the direction.</summary>
    public long[] WallIds { get => Get<long[]>(); init => Put(value); }
    public long FloorPatternId { get => Get<long>(); init => Put(value); }
    public long WallPatternId { get => Get<long>(); init => Put(value); }
}
