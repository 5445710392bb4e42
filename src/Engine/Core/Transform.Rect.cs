namespace Sixfold.Engine;

/// <summary>
/// The rectangle. Its origin is its own pivot:
/// Size = (AnchorMax − AnchorMin) · parent.Size + SizeDelta;
/// LocalPosition = (AnchorMin + (AnchorMax − AnchorMin) · Pivot − parent.Pivot) · parent.Size + AnchoredPosition.
/// </summary>
public sealed partial class Transform
{
    private static readonly Vector2 Middle = new(0.5f);
    private Vector2 _anchorMin = Middle, _anchorMax = Middle, _pivot = Middle, _sizeDelta;
    private Vector3 _anchored;

    public Vector2 AnchorMin { get => _anchorMin; set { if (_anchorMin != value) { _anchorMin = value; Resized(); } } }
    public Vector2 AnchorMax { get => _anchorMax; set { if (_anchorMax != value) { _anchorMax = value; Resized(); } } }
    public Vector2 SizeDelta { get { Arranger.Settle(); return _sizeDelta; } set { if (_sizeDelta != value) { _sizeDelta = value; Resized(); } } }

    /// <summary>A changed pivot keeps the anchored position.</summary>
    public Vector2 Pivot { get => _pivot; set { if (_pivot != value) { _pivot = value; Resized(); } } }

    /// <summary>The same value as <see cref="LocalPosition"/>, seen from the anchors.</summary>
    public Vector3 AnchoredPosition { get { Arranger.Settle(); return _anchored; } set { if (_anchored != value) { _anchored = value; Moved(); } } }

    public Vector2 Size
    {
        get
        {
            Arranger.Settle();
            return _anchorMin == _anchorMax || Parent == null ? _sizeDelta : (_anchorMax - _anchorMin) * Parent.Size + _sizeDelta;
        }
    }

    /// <summary>The rectangle in its own coordinates.</summary>
    public Rect Box
    {
        get { var size = Size; return new(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y); }
    }

    /// <summary>Gives the rectangle this size, whatever its anchors.</summary>
    public void Resize(float width, float height)
    {
        var stretch = Parent == null ? Vector2.Zero : (_anchorMax - _anchorMin) * Parent.Size;
        SizeDelta = new Vector2(width, height) - stretch;
    }

    /// <summary>Copies another transform's whole placement.</summary>
    internal void Take(Transform from)
    {
        (_anchorMin, _anchorMax, _pivot, _sizeDelta, _anchored) = (from._anchorMin, from._anchorMax, from._pivot, from._sizeDelta, from._anchored);
        (_rotation, _scale) = (from._rotation, from._scale);
        Resized();
    }

    // Kept here for stacks, grids and fitted widgets, so that a change finds them at once.
    internal Arranged? Arranged;
    internal Fit? Fit;
    internal bool Unsettled;
    private Vector2 _own, _given = new(-1);

    internal bool Stretches => _anchorMin != _anchorMax;

    /// <summary>The rectangle's size before a stack or grid gave it another one.</summary>
    internal Vector2 Own => Size is var size && size == _given ? _own : size;

    /// <summary>Puts the rectangle where a stack or grid wants it, measured from the parent's upper left corner.</summary>
    internal void Seat(Vector2 corner, Vector2 size)
    {
        if (size != Size) (_own, _given) = (Own, size);
        if (_anchorMin != Vector2.UnitY || _anchorMax != Vector2.UnitY || _sizeDelta != size)
        {
            (_anchorMin, _anchorMax, _sizeDelta) = (Vector2.UnitY, Vector2.UnitY, size);
            Resized();
        }

        AnchoredPosition = new(corner.X + _pivot.X * size.X, (_pivot.Y - 1) * size.Y - corner.Y, _anchored.Z);
    }

    private Vector3 Offset()
    {
        Arranger.Settle();
        if (Parent == null) return Vector3.Zero;
        var place = _anchorMin + (_anchorMax - _anchorMin) * _pivot - Parent._pivot;
        return place == Vector2.Zero ? Vector3.Zero : new(place * Parent.Size, 0);
    }

    private void Resized()
    {
        Moved();
        Arranger.Resized(this);
    }
}
