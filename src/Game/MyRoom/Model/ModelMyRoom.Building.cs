namespace Client.Scenes.Menus;

/// <summary>How rooms are built from layouts, and emptied again.</summary>
public partial class ModelMyRoom
{
    /// <summary>Seconds from the first thing to the last, when a room unfolds.</summary>
    private const float UnfoldSeconds = 0.5f;

    public void BuildRoom(Transform parent)
    {
        var room = BuildNewFieldObject(new FieldObjectData { Type = FieldObjectType.Room }, parent);
        if (room == null) return;
        SetPlacedBlocks(room, true);
        room.Decide();
    }

    /// <summary>Builds the player's own room. Things that are no longer in the warehouse are left out.</summary>
    public void BuildAndPlacementFieldObjects(Transform parent)
    {
        ResetRoom(true);
        Build(parent, true);
    }

    public void BuildAndPlacementOtherRoomFieldObjects(Transform parent)
    {
        ResetRoom(false);
        Build(parent, false);
    }

    /// <summary>Takes a thing out of warehouse or shop, and puts it where the player is looking, or beside the last copy.</summary>
    public FieldObject? BuildNewFieldObject(long id, Transform parent, FieldObject? beside = null)
    {
        var data = FieldObjectFactory.CreateData(id);
        if (beside != null) (data.RootBlock, data.Direction) = (Beside(beside), beside.Direction);
        else if (!data.IsCharacter) data.RootBlock = InView(data);
        var thing = BuildNewFieldObject(data, parent);
        if (thing == null) return null;
        UpdateObjEnablePlacement(thing);
        return thing;
    }

    public FieldObject? BuildNewFieldObject(FieldObjectData data, Transform? parent)
    {
        var thing = FieldObjectFactory.Build(this, data, parent);
        if (thing != null) ObjManager.Register(thing);
        return thing;
    }

    /// <summary>Stores everything but the figures; the first papers come back.</summary>
    public void BulkStorage(bool updatePossession) => Empty(updatePossession, thing => thing is not Character);

    public void ResetRoom(bool updatePossession) => Empty(updatePossession, static _ => true);

    public void DestroyRoom()
    {
        foreach (var thing in ObjManager.List.ToArray()) FieldObjectFactory.DestroyObject(this, thing);
        ObjManager.Delete(static _ => true);
        foreach (var layer in _placedBlocks) Array.Clear(layer);
    }

    private void Empty(bool updatePossession, Func<FieldObject, bool> which)
    {
        SelectObject(null);
        SetDisplayOnWalls(Direction.Dir0);
        foreach (var thing in ObjManager.List.Where(which).ToArray())
        {
            ClearPlacedBlocks(thing, updatePossession);
            FieldObjectFactory.Delete(this, thing);
        }

        if (updatePossession) TakeOutPapers();
        ObjManager.Delete(thing => thing is not Room && which(thing));
    }

    /// <summary>Takes the papers on floor and walls out of the warehouse: they aren't in store.</summary>
    private void TakeOutPapers()
    {
        var room = ObjManager.Room;
        if (room == null) return;
        MyRoomContainers.Possession.SubContent(room.WallPattern, 1, true);
        MyRoomContainers.Possession.SubContent(room.FloorPattern, 1, true);
    }

    private void Build(Transform parent, bool own)
    {
        var stored = MyRoomContainers.Possession;
        foreach (var data in MyRoomContainers.Placement.Contents)
        {
            if (own && stored.GetContent(data.Id)?.CanPlace != true) continue;
            var thing = BuildNewFieldObject(data, parent);
            if (thing == null) continue;
            SetPlacedBlocks(thing, own);
            thing.Decide();
        }

        // The room unfolds from the back to the front.
        foreach (var thing in ObjManager.List)
            if (thing is not Room) thing.Unfold((4 - thing.Transform.Position.Z) / 8 * UnfoldSeconds);
    }

    /// <summary>The root cell with which the middle of the thing is where the player is looking.</summary>
    private Block InView(FieldObjectData data)
    {
        var (onWall, size) = (data.Type == FieldObjectType.OnWall, data.Size);
        var seen = TouchedRoom(new(Screen.Width * 0.5f, Screen.Height * (onWall ? 0.6f : 0.4f)));
        // A wall piece that met the floor would hang in mid-air.
        if (seen is not { } hit || (onWall && hit.Normal.Y > 0.5f)) return data.RootBlock;
        var cell = PlacementInfo.PositionToBlock(hit.Point);
        if (!onWall)
            return new(Math.Min(PlacementInfo.BlockXZMax, cell.X + (size.X - 1) / 2), 0, Math.Min(PlacementInfo.BlockXZMax, cell.Z + (size.Z - 1) / 2));
        data.Direction = OnWall.WallOf(hit.Normal);
        var up = Math.Max(0, 1 - (size.Y - 1) / 2);
        return data.Direction == Direction.Dir180 ? new(Math.Min(PlacementInfo.BlockXZMax, cell.X + (size.X + 1) / 2), up, cell.Z) : cell with { Y = up };
    }

    /// <summary>Where the next copy fits best: right, left, in front of or behind the last one, preferably in sight; on top of it if all is full.</summary>
    private Block Beside(FieldObject last)
    {
        var root = PlacementInfo.PlacementIdToBlock(last.RootPlacementId);
        var cells = last.BlockToBlocks(root, out _);
        var (wide, high, deep) = (cells.Max(c => c.X) - cells.Min(c => c.X) + 1, last.Size.Y, cells.Max(c => c.Z) - cells.Min(c => c.Z) + 1);
        Block[] aside = [new(wide, 0, 0), new(-wide, 0, 0)], along = [new(0, 0, -deep), new(0, 0, deep)], up = [new(0, high, 0), new(0, -high, 0)];
        Block[] ways = last.PlacementType != PlacementType.Wall ? [.. aside, .. along]
            : last.Direction == Direction.Dir180 ? [.. aside, .. up]
            : [.. along, .. up];
        foreach (var way in ways.OrderByDescending(way => IsInSight(last.Transform.Position + (Vector3)way * PlacementInfo.SizeParBlock)))
        {
            var next = new Block(root.X + way.X, root.Y + way.Y, root.Z + way.Z);
            var fits = last.BlockToBlocks(next, out var beyond)
                .TrueForAll(c => At(last.PlacementType, PlacementInfo.BlockToBlockIndex(c, last.PlacementType, last.Direction)) is null or Character);
            if (beyond == Block.Zero && fits) return next;
        }

        return root;
    }
}
