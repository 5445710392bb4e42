namespace Client.Scenes.Fight;

/// <summary>Where cards travel to.</summary>
public abstract partial class CardTweener
{
    protected Camera Camera3D => Owner.Camera3D!;
    protected Camera Camera2D => Owner.Camera2D!;
    protected LayerMainContext.Player Board => Owner.UIContext!;
    /// <summary>Where cards lie on the unit's circle.</summary>
    protected Transform? Slot => SlotOf(Unit!.CircleId);
    protected Transform? SlotOf(CircleId circle) => Owner.GetCircleController(circle)?.CardSlot;

    /// <summary>Where the next card will lie on the drop pile.</summary>
    protected Vector3 DropTop => Board.DropZone.Locator!.Position + Vector3.UnitY * Board.DropZone.IncOneHeight;
    protected Vector3 LibraryTop => Board.Library.Transform.Position + Vector3.UnitY * Board.Library.GetHeightFromTop(0);

    /// <summary>The rotation of a card that faces a camera.</summary>
    protected static Vector3 Facing(Camera camera) => Turn.ToAngles(Turn.Towards(camera.Forward, Vector3.UnitY));

    protected void To2D() => Owner.SetCardTo2D(Card);
    protected void To3D() => Owner.SetCardTo3D(Card);

    /// <summary>A point this far from one place towards another.</summary>
    protected static Vector3 Towards(Vector3 from, Vector3 to, float distance)
    {
        var way = to - from;
        return way == Vector3.Zero ? from : from + Vector3.Normalize(way) * distance;
    }

    /// <summary>Upright, unscaled, with its face up: as it lies on a pile.</summary>
    protected void Straighten()
    {
        Transform.LocalScale = Vector3.One;
        (Card.DeformScale, Card.Tilt, Card.Flip) = (1, 0, 0);
    }

    protected void Settle(Transform parent) => GameHelper.SetParentAndResetSRT(Transform, parent);
}

/// <summary>A card on its way to one of several places in a row.</summary>
public abstract class CardTweenToPlace : CardTweener
{
    public int Index, Count = 1;
}
