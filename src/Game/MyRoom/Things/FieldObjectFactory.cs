namespace Client.Scenes.Menus;

/// <summary>Makes things from their numbers, and puts them away.</summary>
public static class FieldObjectFactory
{
    public const long DefaultFloor = 7101600101, DefaultWall = 7101500101;

    private static readonly Block _defaultBlock = new(4, 0, 4), _onWallDefaultBlock = new(4, 1, 9);

    private static readonly Dictionary<FieldObjectType, Func<ModelMyRoom, FieldObjectData, Transform?, FieldObject?>> Builds = new()
    {
        [FieldObjectType.OnFloor] = Build<OnFloor>,
        [FieldObjectType.Rug] = Build<Rug>,
        [FieldObjectType.OnWall] = Build<OnWall>,
        [FieldObjectType.Character] = Build<Character>,
        [FieldObjectType.Room] = Build<Room>,
        [FieldObjectType.Floor] = BuildRoomPattern,
        [FieldObjectType.Wall] = BuildRoomPattern,
    };

    /// <summary>Describes a thing. Its type is None for a number that no table knows.</summary>
    public static FieldObjectData CreateData(long id)
    {
        if (GameData.FurnitureTable?[id] is { } piece)
        {
            var onWall = piece.ObtainItemType == (int)FieldObjectType.OnWall;
            return new()
            {
                Id = id,
                ResourceId = id,
                Type = (FieldObjectType)piece.ObtainItemType,
                Category = (FurnitureCategory)piece.Category,
                AssetBundleName = GetAssetBundleName(id),
                Size = onWall ? new(piece.SizeX, piece.SizeY, 1) : new(piece.SizeX, 1, piece.SizeY),
                RootBlock = onWall ? _onWallDefaultBlock : _defaultBlock,
                Direction = Direction.Dir180,
            };
        }

        var figure = GameData.MyRoomCharacterTable?[id];
        return new()
        {
            Id = figure?.Id ?? 0,
            ResourceId = figure?.Id ?? 0,
            Type = figure == null ? FieldObjectType.None : FieldObjectType.Character,
            TalkGroupId = figure?.TalkGroupId ?? 0,
            AssetBundleName = figure == null ? "" : GameData.MyRoomCharacterIdToModel3DAssetBundleName(id),
            RootBlock = _defaultBlock,
            Direction = Direction.Dir180,
        };
    }

    public static FieldObjectData CreateData(long id, Block root, Direction direction)
    {
        var data = CreateData(id);
        (data.RootBlock, data.Direction) = (root, direction);
        return data;
    }

    public static string GetAssetBundleName(long id) => $"furnitures/{id}";

    /// <summary>Builds a thing. Null for what can't be in a room. Patterns are put onto the room itself, which is then returned.</summary>
    public static FieldObject? Build(ModelMyRoom model, FieldObjectData data, Transform? parent) =>
        Builds.GetValueOrDefault(data.Type)?.Invoke(model, data, parent);

    /// <summary>Puts a thing away. The room gets its first papers back, anything else is removed.</summary>
    public static void Delete(ModelMyRoom model, FieldObject? thing)
    {
        if (thing is Room room) ResetPattern(room);
        else if (thing != null) DestroyObject(model, thing);
    }

    public static void DestroyObject(ModelMyRoom model, FieldObject thing)
    {
        thing.Clear();
        model.DelObject(thing.Object);
    }

    private static FieldObject? Build<T>(ModelMyRoom model, FieldObjectData data, Transform? parent) where T : FieldObject
    {
        var thing = model.NewObjectAsComponent<T>(data.Type.ToString());
        if (thing == null) return null;
        GameHelper.SetParentAndResetSRT(thing.Transform, parent);
        // A thing from the pool must be active first: it finds only active objects below it.
        GameHelper.SetActive(thing, true);
        thing.Initialize(model, data);
        return thing;
    }

    private static Room? BuildRoomPattern(ModelMyRoom model, FieldObjectData data, Transform? parent)
    {
        var room = model.ObjManager.Room;
        room?.Try(data);
        return room;
    }

    private static void ResetPattern(Room room)
    {
        room.Select(CreateData(DefaultFloor));
        room.Select(CreateData(DefaultWall));
        room.Decide();
    }
}
