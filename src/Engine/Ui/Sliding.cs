namespace Sixfold.Engine;

/// <summary>A control whose handle follows a finger along one axis.</summary>
public abstract class Sliding : Control, IDrag
{
    private float _grip;

    [Scene] public bool Vertical { get; set; }
    [Scene] public Transform? Handle { get; set; }

    /// <summary>Where the handle is: 0 = left or bottom, 1 = right or top.</summary>
    protected abstract float Part { get; set; }

    private Transform Track => Handle?.Parent != null ? Handle.Parent : Transform;

    /// <summary>A finger beside the handle makes it jump there; on the handle it takes hold of it.</summary>
    public override void OnDown(PointerEvent e)
    {
        base.OnDown(e);
        if (!Held) return;
        var place = Along(e) - Part * Way;
        var length = Length(Handle);
        _grip = place >= 0 && place <= length ? place : length / 2;
        OnDrag(e);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (Held && Way > 0) Part = Math.Clamp((Along(e) - _grip) / Way, 0, 1);
    }

    /// <summary>A finger that moves across the track scrolls what is around it instead.</summary>
    public virtual bool TakesDrag(PointerEvent e)
    {
        var way = Vector2.Abs(e.Travel);
        return Held && (Vertical ? way.Y > way.X : way.X >= way.Y);
    }

    /// <summary>How far the handle can go.</summary>
    private float Way => Length(Track) - Length(Handle);

    private float Length(Transform? t) => t == null ? 0 : Vertical ? t.Size.Y : t.Size.X;

    private float Along(PointerEvent e)
    {
        if (!DrawList.CameraOf(Object).Meets(Track, e.Position, out var own)) return 0;
        own -= Track.Box.Min;
        return Vertical ? own.Y : own.X;
    }

    /// <summary>Stretches a piece between two points of the track.</summary>
    protected void Span(Transform? piece, float from, float to)
    {
        if (piece == null) return;
        piece.AnchorMin = Vertical ? new(piece.AnchorMin.X, from) : new(from, piece.AnchorMin.Y);
        piece.AnchorMax = Vertical ? new(piece.AnchorMax.X, to) : new(to, piece.AnchorMax.Y);
    }
}
