namespace Client.Scenes.Menus;

/// <summary>A thing that a finger pushes over the floor.</summary>
public abstract class FloorThing : FieldObject
{
    public override void Select(FieldObjectData? data = null)
    {
        base.Select(data);
        MoveTo(Transform.Position with { Y = PlacementInfo.SelectedPositionOffset });
    }

    public override void UpdatePlacementBlock(in SurfaceHit hit)
    {
        if (hit.Normal.Y <= 0.5f || !SetPlacementIdsFromPosition(hit.Point)) return;
        var before = Transform.Position;
        MoveTo(PositionFromRootPlacementId with { Y = PlacementInfo.SelectedPositionOffset });
        Motion.Follow(before - Transform.Position);
    }

    public override void UpdateDirection()
    {
        var before = Transform.Position;
        SetRotateFromDirection(PlacementInfo.Next(Direction, 3));
        SetPlacementIdsFromRotate();
        MoveTo(PositionFromRootPlacementId with { Y = PlacementInfo.SelectedPositionOffset });
        Motion.Turn(90);
        Motion.Follow(before - Transform.Position);
    }
}

/// <summary>Furniture that stands, with a shadow.</summary>
public sealed class OnFloor : FloorThing
{
    private PlaneShadow? _planeShadow;

    protected override void SetPlacement(FieldObjectData data)
    {
        base.SetPlacement(data);
        _planeShadow = Model.NewObjectAsComponent<PlaneShadow>("PlaneShadow");
        _planeShadow?.Initialize(this);
    }

    public override void Clear()
    {
        if (_planeShadow != null) Model.DelObject(_planeShadow.Object);
        _planeShadow = null;
        base.Clear();
    }
}

/// <summary>A rug lies below all that stands, in cells of a layer of its own.</summary>
public sealed class Rug : FloorThing
{
    private const float Held = 0.03f;

    protected override int Order => RoomOrders.Rugs;

    /// <summary>Lifts the rug only a little: flat as it is, it would seem to lie beside its cells if it hung as high as a chair.</summary>
    public override void Select(FieldObjectData? data = null)
    {
        base.Select(data);
        Motion.Lift = Held;
    }
}
