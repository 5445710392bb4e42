namespace Client.Scenes.Menus;

/// <summary>Which thing stands in which cell. Each layer has cells of its own, so a table can stand on a rug.</summary>
public partial class ModelMyRoom
{
    private const int Ring = 3;
    private readonly FieldObject?[][] _placedBlocks =
        [new FieldObject?[1], new FieldObject?[100], new FieldObject?[100], new FieldObject?[90], new FieldObject?[1]];

    public FieldObject? At(PlacementType layer, int blockIndex) => _placedBlocks[(int)layer].ElementAtOrDefault(blockIndex);

    /// <param name="thing">Takes its present cells.</param>
    /// <param name="updatePossession">A new one comes out of the warehouse.</param>
    public void SetPlacedBlocks(FieldObject thing, bool updatePossession)
    {
        if (thing.IsNewBuild && updatePossession) SubPossesionContent(thing, 1);
        var cells = _placedBlocks[(int)thing.PlacementType];
        foreach (var i in thing.BlockIndexes)
            if (i >= 0 && i < cells.Length) cells[i] = thing;
    }

    /// <param name="thing">Leaves the cells where it was last put down.</param>
    /// <param name="updatePossession">It goes back into the warehouse.</param>
    public void ClearPlacedBlocks(FieldObject thing, bool updatePossession)
    {
        if (!thing.IsNewBuild && updatePossession)
        {
            long[] ids = thing is Room room ? [room.WallPattern, room.FloorPattern] : [thing.Id];
            foreach (var id in ids) MyRoomContainers.Possession.AddContent(id, 1, true);
        }

        var cells = _placedBlocks[(int)thing.PlacementType];
        foreach (var i in thing.PrevBlockIndexes)
            if (i >= 0 && i < cells.Length && cells[i] == thing) cells[i] = null;
    }

    public void SubPossesionContent(FieldObject thing, int count)
    {
        MyRoomContainers.Possession.SubContent(thing.Id, count, true);
        if (thing is Room room) MyRoomContainers.Possession.AddContent(room.PrevId, count, true);
    }

    /// <summary>How many cells of a layer are taken. Figures don't count: they find another place.</summary>
    public int GetPlacedBlocksCount(PlacementType layer) => _placedBlocks[(int)layer].Count(cell => cell is not null and not Character);

    /// <summary>Whether a layer has no room for a thing.</summary>
    public bool IsMaxCountOfPlacedBlocks(FieldObjectData data) =>
        PlacementInfo.MaxCountOfBlockByPlacementType(data.PlacementType) < GetPlacedBlocksCount(data.PlacementType) + data.BlockCount;

    /// <summary>A free cell around this one; -1 when there is none.</summary>
    public int GetBlankFloorBlockIndexRandomFromAround(int blockIndex, int range = Ring)
    {
        var (cell, half) = (PlacementInfo.FloorBlock(blockIndex), (range - 1) / 2);
        return Pick(
            from dx in Enumerable.Range(-half, range)
            from dz in Enumerable.Range(-half, range)
            where dx != 0 || dz != 0
            select (cell.X + dx, cell.Z + dz));
    }

    public int GetBlankFloorBlockIndexRandom() => Pick(Enumerable.Range(0, 100).Select(i => (i % 10, i / 10)));

    public int GetBlankFloorBlockIndexRandomFromCross(int blockIndex)
    {
        var cell = PlacementInfo.FloorBlock(blockIndex);
        return Pick([(cell.X - 1, cell.Z), (cell.X + 1, cell.Z), (cell.X, cell.Z - 1), (cell.X, cell.Z + 1)]);
    }

    private int Pick(IEnumerable<(int X, int Z)> cells)
    {
        int[] free = [.. cells.Where(c => c.X is >= 0 and <= PlacementInfo.BlockXZMax && c.Z is >= 0 and <= PlacementInfo.BlockXZMax)
            .Select(c => PlacementInfo.FloorIndex(new(c.X, 0, c.Z))).Where(i => _placedBlocks[(int)PlacementType.Floor][i] == null)];
        return free.Length == 0 ? -1 : Chance.Show.Pick(free);
    }
}
