namespace Client.Scenes.Menus;

/// <summary>Pictures of layouts, always from the front.</summary>
public partial class ModelMyRoom
{
    public ViewController? View { get; set; }

    /// <summary>Takes a picture of the room as it is.</summary>
    public void TakePicture(int slot)
    {
        if (View == null) return;
        SetDisplayOnWalls(Direction.Dir0);
        View.LookFromFront(() => RoomCapture.Take(MainCamera, slot));
        SetDisplayOnWalls(View.NearWall);
    }

    /// <summary>
    /// Puts a layout that has no picture into the room, just to take one. Its figures are left out: they would have to find their places first.
    /// </summary>
    public void TakePicture(PlacementContainer.MySetContent layout)
    {
        var room = ObjManager.Room;
        if (room == null) return;
        var own = ObjManager.List.Where(thing => thing is not Room).ToArray();
        foreach (var thing in own) thing.Object.Active = false;
        var guests = layout.Contents.Where(data => !data.IsCharacter)
            .Select(data => FieldObjectFactory.Build(this, data, room.Transform.Parent)).OfType<FieldObject>()
            .Where(thing => thing != room).ToArray();
        foreach (var thing in guests) thing.UpdateBehavior();
        View?.LookFromFront(() => RoomCapture.Take(MainCamera, layout.Index));
        foreach (var thing in guests) FieldObjectFactory.DestroyObject(this, thing);
        room.Return();
        foreach (var thing in own) thing.Object.Active = true;
        if (View != null) SetDisplayOnWalls(View.NearWall);
    }
}
