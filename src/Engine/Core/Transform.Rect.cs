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
    public Vector2 SizeDelta { get => _sizeDelta; set { if (_sizeDelta != value) { _sizeDelta = value; Resized(); } } }

    /// <summary>A changed pivot keeps the anchored position.</summary>
    public Vector2 Pivot { get => _pivot; set { if (_pivot != value) { _pivot = value; Resized(); } } }

    /// <summary>The same value as <see cref="LocalPosition"/>, seen from the anchors.</summary>
    public Vector3 AnchoredPosition { get => _anchored; set { if (_anchored != value) { _anchored = value; Moved(); } } }

    public Vector2 Size
    {
        get
        {
            Arranger.Settle();
            return _anchorMin == _anchorMax || Parent == null ? _sizeDelta : (_anchorMax - _anchorMin) * Parent.Size + _sizeDelta;
        }
    }

    /// <summary>The rectangle in own coordinates.</summary>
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

    /// <summary>Takes over another one's whole placement.</summary>
    internal void Take(Transform from)
    {
        (_anchorMin, _anchorMax, _pivot, _sizeDelta, _anchored) = (from._anchorMin, from._anchorMax, from._pivot, from._sizeDelta, from._anchored);
        (_rotation, _scale) = (from._rotation, from._scale);
        Resized();
    }

    private Vector3 Offset()
    {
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
