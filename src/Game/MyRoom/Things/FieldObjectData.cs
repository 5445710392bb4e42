namespace Client.Scenes.Menus;

/// <summary>What a thing is and where it belongs. The room's lists, shop and warehouse hold these.</summary>
public sealed class FieldObjectData
{
    private static readonly PlacementType[] Layers =
    [
        PlacementType.Room, PlacementType.Floor, PlacementType.Rug, PlacementType.Wall, PlacementType.Room, PlacementType.Room, PlacementType.Room,
        PlacementType.Floor, PlacementType.Room, PlacementType.Back,
    ];

    /// <summary>The number of a piece or a figure; 0 is the room itself.</summary>
    public long Id { get; init; }
    public FieldObjectType Type { get; init; }
    public FurnitureCategory Category { get; init; }
    /// <summary>The thing's cells before it is turned: wall pieces have a height and no depth.</summary>
    public Block Size { get; init; } = new(1, 1, 1);
    public string AssetBundleName { get; init; } = "";
    /// <summary>The number under which its name, texts and pictures are found.</summary>
    public long ResourceId { get; init; }
    public long TalkGroupId { get; init; }
    public Block RootBlock { get; set; }
    public Direction Direction { get; set; }

    public FieldObjectData() { }

    public FieldObjectData(FieldObjectData other)
    {
        (Id, Type, Category, Size, AssetBundleName) = (other.Id, other.Type, other.Category, other.Size, other.AssetBundleName);
        (ResourceId, TalkGroupId, RootBlock, Direction) = (other.ResourceId, other.TalkGroupId, other.RootBlock, other.Direction);
    }

    public int PlacementId => PlacementInfo.BlockToPlacementId(RootBlock);
    public PlacementType PlacementType => LayerOf(Type);
    public bool IsCharacter => Type == FieldObjectType.Character;
    public bool IsTexture => Type == FieldObjectType.BackPattern;
    public bool IsMaterial => Type is FieldObjectType.Floor or FieldObjectType.Wall;
    public bool IsFurniture => !IsMaterial && !IsTexture && !IsCharacter;

    public int BlockCount => Type switch
    {
        FieldObjectType.OnFloor or FieldObjectType.Rug or FieldObjectType.Character => Size.X * Size.Z,
        FieldObjectType.OnWall => Size.X * Size.Y,
        _ => 1,
    };

    public string SizeText => Type switch
    {
        FieldObjectType.OnFloor or FieldObjectType.Rug or FieldObjectType.Character => $"{Size.X}x{Size.Z}",
        FieldObjectType.OnWall => $"{Size.X}x{Size.Y}",
        _ => "---",
    };

    public string NameText => IsCharacter ? GameData.GetLocalizedText($"ITEM_NAME_{ResourceId}") : GameData.GetFurnitureName(ResourceId);
    public string DescriptionText => IsCharacter ? "" : GameData.GetFurnitureDescription(ResourceId);

    /// <summary>Things and figures have their pictures under their own numbers.</summary>
    public string ThumbnailName => $"{ResourceId}";

    public static PlacementType LayerOf(FieldObjectType type) => (int)type > 0 && (int)type < Layers.Length ? Layers[(int)type] : PlacementType.Room;
}
