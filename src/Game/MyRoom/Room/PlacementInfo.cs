namespace Client.Scenes.Menus;

/// <summary>
/// The room's grid: 10 × 10 cells, three rows on each of three walls. Cells have three names: the block, its index in a list of cells
/// (floor x + 10z; walls 30 each: back, right, left), and the placement id, which packs a block into 12 bits.
/// </summary>
public static class PlacementInfo
{
    private const int _splitXZCount = 10, _splitYCount = 3, WallCells = _splitXZCount * _splitYCount;
    public const int BlockXZMax = _splitXZCount - 1, BlockYMax = _splitYCount - 1;
    public const float SizeParBlock = 0.8f, HalfSizeParBlock = SizeParBlock * 0.5f;

    /// <summary>How high a held thing floats.</summary>
    public const float SelectedPositionOffset = 0.1f;
    public const int MaxCountOfCharacter = 5, MaxCountOfFloorBlock = 95, MaxCountOfWallBlock = 90, MaxCountOfRagBlock = 100;

    public static readonly Vector3 StartBlockPosition = new(-3.6f, 0, -3.6f);
    /// <summary>The sizes of touchable boxes: a standing thing leaves gaps for fingers; a selected one is easier to catch.</summary>
    public static readonly Vector3 PlacedColliderScale = new(0.8f), SelectedColliderScale = new(2, 1, 2);

    public static int MaxCountOfBlockByPlacementType(PlacementType type) => type switch
    {
        PlacementType.Floor => MaxCountOfFloorBlock,
        PlacementType.Wall => MaxCountOfWallBlock,
        _ => MaxCountOfRagBlock,
    };

    public static int BlockToPlacementId(Block b) => (b.Y & 15) << 8 | (b.X & 15) << 4 | b.Z & 15;
    public static Block PlacementIdToBlock(int id) => new(id >> 4 & 15, id >> 8 & 15, id & 15);
    public static Vector3 BlockToPosition(Block b) => (Vector3)b * SizeParBlock + StartBlockPosition;
    public static Vector3 PlacementIdToBlockPosition(int id) => BlockToPosition(PlacementIdToBlock(id));
    public static int PlacementIdToBlockIndex(int id, PlacementType type, Direction direction) => BlockToBlockIndex(PlacementIdToBlock(id), type, direction);
    public static int BlockToBlockIndex(Block b, PlacementType type, Direction direction) =>
        type == PlacementType.Wall ? WallIndex(b, direction) : FloorIndex(b);
    public static int FloorIndex(Block b) => b.X + _splitXZCount * b.Z;

    public static int WallIndex(Block b, Direction direction) => direction switch
    {
        Direction.Dir180 => b.X + _splitXZCount * b.Y,
        Direction.Dir270 => WallCells + b.Z + _splitXZCount * b.Y,
        Direction.Dir90 => 2 * WallCells + b.Z + _splitXZCount * b.Y,
        _ => 0,
    };

    public static Block BlockIndexToBlock(int index, PlacementType type) => type == PlacementType.Wall ? WallBlock(index) : FloorBlock(index);
    public static Vector3 BlockIndexToBlockPosition(int index, PlacementType type) => BlockToPosition(BlockIndexToBlock(index, type));
    public static int BlockIndexToPlacementId(int index, PlacementType type) => BlockToPlacementId(BlockIndexToBlock(index, type));
    public static Block FloorBlock(int index) => new(index % _splitXZCount, 0, index / _splitXZCount % _splitXZCount);

    public static Block WallBlock(int index)
    {
        var (along, up) = (index % _splitXZCount, index % WallCells / _splitXZCount);
        return (index / WallCells) switch
        {
            0 => new(along, up, BlockXZMax),
            1 => new(BlockXZMax, up, along),
            2 => new(0, up, along),
            _ => Block.Zero,
        };
    }

    /// <summary>The wall that holds a cell of the wall list.</summary>
    public static Direction WallOf(int index) =>
        (index / WallCells) switch { 0 => Direction.Dir180, 1 => Direction.Dir270, 2 => Direction.Dir90, _ => Direction.Dir0 };

    /// <summary>The cell nearest to a place; there is always one.</summary>
    public static Block PositionToBlock(Vector3 p)
    {
        static int Cell(float from, int most) => (int)Math.Clamp(from / SizeParBlock, 0, most);
        var from = p - StartBlockPosition + new Vector3(HalfSizeParBlock);
        return new(Cell(from.X, BlockXZMax), Cell(p.Y, BlockYMax), Cell(from.Z, BlockXZMax));
    }

    public static float Angle(Direction d) => d is Direction.Max ? 0 : (int)d * 90;
    public static Direction Next(Direction d, int quarters) => (Direction)(((int)d + quarters) % 4);

    /// <summary>Turns a vector about the vertical axis by whole quarters.</summary>
    public static Vector3 Turn(Vector3 v, Direction d) => d switch
    {
        Direction.Dir90 => new(v.Z, v.Y, -v.X),
        Direction.Dir180 => new(-v.X, v.Y, -v.Z),
        Direction.Dir270 => new(-v.Z, v.Y, v.X),
        _ => v,
    };
}
