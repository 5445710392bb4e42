namespace Client.Scenes.Menus;

public sealed partial class PlacementContainer
{
    /// <summary>A room as the server keeps it: see <see cref="Nexa.RoomRow"/>.</summary>
    public sealed class ContentsForAPI
    {
        /// <summary>-1: the room itself; 0: a saved one that the server doesn't know yet.</summary>
        public long MySetId = -1;
        public int Index = -1;
        public string SetName = "";
        public bool DeleteMySet;
        public long[] MyRoomCharacterIds = new long[5];
        public long[] FurnitureIds = new long[100], RugIds = new long[100], WallIds = new long[90];
        public int[] FurnitureDirs = new int[100], RugDirs = new int[100];
        public long FloorPatternId, WallPatternId;
        // These two never travel.
        public long BackGroundCollarId;
        public int CharacterCount;
    }
}
