using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Turns lists of things into the arrays that client and server exchange, and back: a thing is stored at its root cell, figures at none.</summary>
public sealed partial class PlacementContainer
{
    /// <summary>A room as the server keeps it: see <see cref="RoomRow"/>.</summary>
    public sealed class ContentsForAPI
    {
        /// <summary>The layout's number; -1: the room itself; 0: a saved one that the server doesn't know yet.</summary>
        public long MySetId = -1;
        public int Index = -1;
        public string SetName = "";
        public bool DeleteMySet;
        public long[] MyRoomCharacterIds = new long[PlacementInfo.MaxCountOfCharacter];
        public long[] FurnitureIds = new long[100], RugIds = new long[100], WallIds = new long[90];
        public int[] FurnitureDirs = new int[100], RugDirs = new int[100];
        public long FloorPatternId, WallPatternId;
        /// <summary>The count is never sent.</summary>
        public int CharacterCount;

        public void Set(FieldObjectData thing)
        {
            var cell = PlacementInfo.FloorIndex(thing.RootBlock);
            switch (thing.Type)
            {
                case FieldObjectType.OnFloor: (FurnitureIds[cell], FurnitureDirs[cell]) = (thing.Id, (int)thing.Direction); break;
                case FieldObjectType.Rug: (RugIds[cell], RugDirs[cell]) = (thing.Id, (int)thing.Direction); break;
                case FieldObjectType.OnWall: WallIds[PlacementInfo.WallIndex(thing.RootBlock, thing.Direction)] = thing.Id; break;
                case FieldObjectType.Floor: FloorPatternId = thing.Id; break;
                case FieldObjectType.Wall: WallPatternId = thing.Id; break;
                case FieldObjectType.Character when CharacterCount < MyRoomCharacterIds.Length: MyRoomCharacterIds[CharacterCount++] = thing.Id; break;
            }
        }

        /// <summary>True: saving would change nothing on the server.</summary>
        public bool Equals(ContentsForAPI? other) => other != null && MySetId == other.MySetId
            && FloorPatternId == other.FloorPatternId && WallPatternId == other.WallPatternId
            && MyRoomCharacterIds.SequenceEqual(other.MyRoomCharacterIds)
            && FurnitureIds.SequenceEqual(other.FurnitureIds) && FurnitureDirs.SequenceEqual(other.FurnitureDirs)
            && RugIds.SequenceEqual(other.RugIds) && RugDirs.SequenceEqual(other.RugDirs) && WallIds.SequenceEqual(other.WallIds);
    }

    public static ContentsForAPI MakeForAPIFromContents(IEnumerable<FieldObjectData> things)
    {
        var layout = new ContentsForAPI();
        foreach (var thing in things) layout.Set(thing);
        return layout;
    }

    /// <summary>Reads a room: floor, rugs, walls, patterns, figures. Other players' rooms may hold anything: what is unknown is left out.</summary>
    public static List<FieldObjectData> MakeContentsFromForAPI(RoomRow? room)
    {
        if (room == null) return [];
        var things = new List<FieldObjectData>();
        void Floor(long[]? ids, int[]? ways)
        {
            for (var i = 0; i < Math.Min(100, ids?.Length ?? 0); i++)
                Add(ids![i], PlacementInfo.FloorBlock(i), (Direction)(((ways?.ElementAtOrDefault(i) ?? 0) % 4 + 4) % 4));
        }

        void Add(long id, Block root, Direction direction)
        {
            if (id == 0) return;
            var thing = FieldObjectFactory.CreateData(id, root, direction);
            if (thing.Type != FieldObjectType.None) things.Add(thing);
        }

        Floor(room.FurnitureIds, room.FurnitureDirs);
        Floor(room.RugIds, room.RugDirs);
        for (var i = 0; i < Math.Min(90, room.WallIds?.Length ?? 0); i++) Add(room.WallIds![i], PlacementInfo.WallBlock(i), PlacementInfo.WallOf(i));
        Add(room.FloorPatternId, Block.Zero, Direction.Dir0);
        Add(room.WallPatternId, Block.Zero, Direction.Dir0);
        foreach (var id in room.MyRoomCharacterIds?.Take(PlacementInfo.MaxCountOfCharacter) ?? []) Add(id, Block.Zero, Direction.Dir0);
        return things;
    }
}
