namespace Client.Scenes.Menus;

/// <summary>The cells that a thing covers. Its position is their middle; the first one is the root, from which the others extend as it is turned.</summary>
public abstract partial class FieldObject
{
    private int[] _placementIds = [0];
    private int[]? _prevPlacementIds;
    private Vector3 _offsetToRootBlock;

    public Direction Direction { get; private set; }
    /// <summary>The thing's direction when it was last put down; Max until then.</summary>
    public Direction PrevDirection { get; private set; } = Direction.Max;
    /// <summary>A part of the thing would stand outside.</summary>
    public bool Protruding { get; private set; }

    public int RootPlacementId => _placementIds[0];
    public int RootBlockIndex => IndexOf(RootPlacementId, Direction);
    public IEnumerable<int> BlockIndexes => _placementIds.Select(id => IndexOf(id, Direction));
    /// <summary>The cells where the thing was last put down; none for a new one.</summary>
    public IEnumerable<int> PrevBlockIndexes => (_prevPlacementIds ?? []).Select(id => IndexOf(id, PrevDirection));
    public Vector3 PositionFromRootPlacementId => PlacementInfo.PlacementIdToBlockPosition(RootPlacementId) - _offsetToRootBlock;

    /// <summary>Makes the present cells those to which the thing returns.</summary>
    protected void Keep() => (PrevDirection, _prevPlacementIds) = (Direction, [.. _placementIds]);

    private int IndexOf(int placementId, Direction direction) => PlacementInfo.PlacementIdToBlockIndex(placementId, PlacementType, direction);

    protected virtual void SetPlacement(FieldObjectData data)
    {
        SetRotateFromDirection(data.Direction);
        SetPlacementIds(data.PlacementId);
        MoveTo(PositionFromRootPlacementId);
    }

    protected void SetRotateFromDirection(Direction direction)
    {
        Direction = direction;
        Transform.LocalAngles = new(0, PlacementInfo.Angle(direction), 0);
        _offsetToRootBlock = PlacementInfo.Turn(new Vector3(1 - Size.X, 0, 1 - Size.Z) * PlacementInfo.HalfSizeParBlock, direction);
    }

    /// <summary>All cells from a root on, including those outside the room, and how far they reach beyond it.</summary>
    public List<Block> BlockToBlocks(Block root, out Block protrusion)
    {
        var turned = Size == new Block(1, 1, 1) ? new Vector3(1) : PlacementInfo.Turn(Size, Direction);
        var (wide, deep) = ((int)MathF.Abs(turned.X), (int)MathF.Abs(turned.Z));
        var cells = new List<Block>(wide * deep * Size.Y);
        for (var j = 0; j < Size.Y; j++)
            for (var i = 0; i < wide; i++)
                for (var k = 0; k < deep; k++) cells.Add(new(root.X + i * MathF.Sign(turned.X), root.Y + j, root.Z + k * MathF.Sign(turned.Z)));
        static int Beyond(IEnumerable<int> at, int most)
        {
            var (low, high) = (at.Min(), at.Max());
            return low < 0 ? low : Math.Max(0, high - most);
        }

        protrusion = new(
            Beyond(cells.Select(c => c.X), PlacementInfo.BlockXZMax),
            Beyond(cells.Select(c => c.Y), PlacementInfo.BlockYMax),
            Beyond(cells.Select(c => c.Z), PlacementInfo.BlockXZMax));
        return cells;
    }

    protected void SetPlacementIds(int root) => SetPlacementIds(PlacementInfo.PlacementIdToBlock(root));

    private void SetPlacementIds(Block root)
    {
        _placementIds = [.. BlockToBlocks(root, out var protrusion).Select(PlacementInfo.BlockToPlacementId)];
        Protruding = protrusion != Block.Zero;
    }

    /// <summary>Puts the thing onto a cell of its layer's list.</summary>
    public void UpdatePlacementId(int blockIndex) => SetPlacementIds(PlacementInfo.BlockIndexToPlacementId(blockIndex, PlacementType));

    /// <summary>Brings the thing's middle as near as the room allows: at an edge it slides along. False: the cells are the same.</summary>
    protected bool SetPlacementIdsFromPosition(Vector3 middle)
    {
        var root = PlacementInfo.PositionToBlock(middle + _offsetToRootBlock);
        var cells = BlockToBlocks(root, out var protrusion);
        root -= protrusion;
        if (protrusion != Block.Zero) cells = BlockToBlocks(root, out _);
        Protruding = false;
        if (PlacementInfo.BlockToPlacementId(root) == RootPlacementId && cells.Count == _placementIds.Length) return false;
        _placementIds = [.. cells.Select(PlacementInfo.BlockToPlacementId)];
        return true;
    }

    /// <summary>The cells after a turn. The thing keeps its middle, except with one odd and one even side, where that is impossible.</summary>
    protected void SetPlacementIdsFromRotate()
    {
        var (middle, half) = (Transform.Position with { Y = 0 }, new Vector3(Size.X - 1, Size.Y - 1, Size.Z - 1) * 0.5f);
        if ((Size.X + Size.Z) % 2 != 0)
        {
            if (half.X <= 0.5f && half.Z <= 0.5f)
            {
                middle = PlacementInfo.PlacementIdToBlockPosition(RootPlacementId);
                (half.X, half.Z) = (0, 0);
            }
            else
            {
                var isDeep = half.X < half.Z;
                var corner = new Vector3(isDeep ? half.X : 0, half.Y, isDeep ? 0 : half.Z);
                middle += PlacementInfo.Turn(-corner, PlacementInfo.Next(Direction, 3)) * PlacementInfo.HalfSizeParBlock;
                half *= isDeep ? new Vector3(0, 1, 1) : new Vector3(1, 1, 0);
            }
        }

        SetPlacementIds(PlacementInfo.PositionToBlock(middle + PlacementInfo.Turn(-half, Direction) * PlacementInfo.SizeParBlock));
    }
}
