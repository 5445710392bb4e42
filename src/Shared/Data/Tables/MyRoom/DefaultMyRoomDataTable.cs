namespace Client.DataModel.Tables;

/// <summary>The room of a new player, and those of invented ones.</summary>
public sealed class DefaultMyRoomDataRecord : MasterRecord<long>
{
    [Ref("MyRoomCharacter")] public long[] MyRoomCharacterId = new long[5];
    [Ref("Furniture")] public long[] FurnitureId = new long[100];
    public int[] FurnitureDir = new int[100];
    [Ref("Furniture")] public long[] RugId = new long[100];
    public int[] RugDir = new int[100];
    [Ref("Furniture")] public long[] WallId = new long[90];
    [Ref("Furniture")] public long FloorPatternId;
    [Ref("Furniture")] public long WallPatternId;
}

public sealed class DefaultMyRoomDataTable : MasterTable<long, DefaultMyRoomDataRecord>;
