namespace Client.Scenes.Menus;

/// <summary>A wall piece hangs on one of three walls and looks into the room.</summary>
public sealed class OnWall : FieldObject
{
    /// <summary>How far the wall is from the middle of its cells, but for a hair.</summary>
    private const float ToWall = 0.001f - PlacementInfo.HalfSizeParBlock;

    protected override void SetPlacement(FieldObjectData data)
    {
        base.SetPlacement(data);
        Motion.Rest(new(0, 0, ToWall));
    }

    public override void UpdatePlacementBlock(in SurfaceHit hit)
    {
        if (hit.Normal.Y >= 0.1f) return;
        var (old, before) = (Direction, Transform.Position);
        SetRotateFromDirection(WallOf(hit.Normal));
        if (!SetPlacementIdsFromPosition(hit.Point - Vector3.UnitY * (Size.Y - 1) * PlacementInfo.HalfSizeParBlock))
        {
            SetRotateFromDirection(old);
            return;
        }

        MoveTo(PositionFromRootPlacementId);
        if (old == Direction) Motion.Follow(before - Transform.Position);
    }

    public override void SetPlacementPlaneTransform() => Lay(
        PositionFromRootPlacementId + Vector3.Transform(new(0, PlacementInfo.HalfSizeParBlock * Size.Y, ToWall + 0.01f), Transform.Rotation),
        new(90, PlacementInfo.Angle(Direction), 0), new(Size.X, 1, Size.Y));

    /// <summary>The wall whose inner side faces that way.</summary>
    public static Direction WallOf(Vector3 normal) =>
        MathF.Abs(normal.X) < MathF.Abs(normal.Z) ? Direction.Dir180 : normal.X < 0 ? Direction.Dir270 : normal.X > 0 ? Direction.Dir90 : Direction.Dir0;
}
