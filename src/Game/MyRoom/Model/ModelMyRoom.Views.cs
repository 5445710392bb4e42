namespace Client.Scenes.Menus;

/// <summary>Converts between places in the room and places on the screen.</summary>
public partial class ModelMyRoom
{
    private readonly List<SurfaceHit> _hits = [];

    /// <summary>Everything under a point of the screen, the nearest first.</summary>
    public IReadOnlyList<SurfaceHit> Cast(Vector2 pixel)
    {
        if (MainCamera != null) Shape.Cast(MainCamera, pixel, _hits);
        return _hits;
    }

    /// <summary>Where a finger meets floor or walls, whatever stands in front of them.</summary>
    public SurfaceHit? TouchedRoom(Vector2 pixel)
    {
        var room = ObjManager.Room?.Collider;
        foreach (var hit in Cast(pixel))
            if (hit.Shape == room) return hit;
        return null;
    }

    public FieldObject? FindTouchedFieldObject(in SurfaceHit hit)
    {
        foreach (var thing in ObjManager.List)
            if (thing is not Room && thing.Collider == hit.Shape) return thing;
        return null;
    }

    /// <summary>Hides what hangs on the wall that the camera looks through, except the thing in the hand. Dir0 shows everything.</summary>
    public void SetDisplayOnWalls(Direction wall)
    {
        foreach (var thing in ObjManager.List.OfType<OnWall>())
            GameHelper.SetActive(thing, wall == Direction.Dir0 || thing.Direction != wall || thing == SelectedObj);
        ObjManager.SetHideWall(wall);
    }

    public Vector2 SelectedObjScreenPosition => SelectedObj == null ? Screen.Size / 2 : WorldToMainCameraScreenPosition(SelectedObj.Transform.Position);

    /// <summary>Whether a place is in sight, and not half out at the side.</summary>
    private bool IsInSight(Vector3 place) => WorldToMainCameraScreenPosition(place).X / Screen.Width is > 0.12f and < 0.88f;

    public Vector2 WorldToMainCameraScreenPosition(Vector3 place)
    {
        var seen = MainCamera?.ToScreen(place) ?? default;
        return new(seen.X, seen.Y);
    }

    /// <summary>A place in the room, on the plane of the screen's widgets.</summary>
    public Vector3 WorldToUICameraWorldPosition(Vector3 place) =>
        UICamera?.ToWorld(new(WorldToMainCameraScreenPosition(place), UICamera.ScreenDistance)) ?? default;
}
