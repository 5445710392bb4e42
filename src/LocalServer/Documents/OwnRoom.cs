namespace Sixfold.LocalServer;

/// <summary>The player's room, and what others think of it.</summary>
internal sealed class OwnRoom
{
    public const int MostSaved = 6;

    /// <summary>The room; null until the player has moved in.</summary>
    public RoomLayout? Now { get; set; }
    public List<SavedRoom> Saved { get; set; } = [];
    public long LastSaved { get; set; }

    public int Likes { get; set; }
    /// <summary>The day up to which visits by invented players have been counted.</summary>
    public long LookedInUntil { get; set; }
    /// <summary>The room has changed since the last visitors: more will come to see it.</summary>
    public bool IsChanged { get; set; }

    /// <summary>Rooms that this player has liked.</summary>
    public HashSet<long> Liked { get; set; } = [];
    public long LastVisited { get; set; }
    /// <summary>The day of the last present.</summary>
    public long PresentOn { get; set; }
    /// <summary>The day on which the player first saw each article of the shop; 0 for those that were there on the first visit.</summary>
    public Dictionary<long, long> Offered { get; set; } = [];
    /// <summary>All rooms that the player visits look like damaged old saves.</summary>
    public bool IsStreetTorn { get; set; }
}

/// <summary>Things by the number of their root cell: see <see cref="RoomRow"/>.</summary>
internal class RoomLayout
{
    public long[] Figures { get; set; } = new long[5];
    public long[] Furniture { get; set; } = new long[100];
    public int[] FurnitureDirs { get; set; } = new int[100];
    public long[] Rugs { get; set; } = new long[100];
    public int[] RugDirs { get; set; } = new int[100];
    public long[] Walls { get; set; } = new long[90];
    public long Floor { get; set; }
    public long Wallpaper { get; set; }

    public T Row<T>() where T : RoomRow, new() => new()
    {
        MyRoomCharacterIds = Figures,
        FurnitureIds = Furniture,
        FurnitureDirs = FurnitureDirs,
        RugIds = Rugs,
        RugDirs = RugDirs,
        WallIds = Walls,
        FloorPatternId = Floor,
        WallPatternId = Wallpaper,
    };

    /// <summary>A room from the tables.</summary>
    public static RoomLayout Of(DefaultMyRoomDataRecord room) => new()
    {
        Figures = [.. room.MyRoomCharacterId],
        Furniture = [.. room.FurnitureId],
        FurnitureDirs = [.. room.FurnitureDir],
        Rugs = [.. room.RugId],
        RugDirs = [.. room.RugDir],
        Walls = [.. room.WallId],
        Floor = room.FloorPatternId,
        Wallpaper = room.WallPatternId,
    };
}

/// <summary>A layout that the player has saved.</summary>
internal sealed class SavedRoom
{
    public long Id { get; set; }
    public int Index { get; set; }
    public string Name { get; set; } = "";
    public RoomLayout Layout { get; set; } = new();

    public T Row<T>() where T : RoomSetRow, new()
    {
        var room = Layout;
        return new()
        {
            MySetId = Id,
            Index = Index,
            SetName = Name,
            MyRoomCharacterIds = room.Figures,
            FurnitureIds = room.Furniture,
            FurnitureDirs = room.FurnitureDirs,
            RugIds = room.Rugs,
            RugDirs = room.RugDirs,
            WallIds = room.Walls,
            FloorPatternId = room.Floor,
            WallPatternId = room.Wallpaper,
        };
    }
}
