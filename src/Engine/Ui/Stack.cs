namespace Sixfold.Engine;

/// <summary>A column or a row.</summary>
public sealed class Stack : Arranged
{
    private bool _horizontal, _stretch;
    private float _spacing;

    [Scene] public bool Horizontal { get => _horizontal; set => Set(ref _horizontal, value); }
    [Scene] public float Spacing { get => _spacing; set => Set(ref _spacing, value); }
    /// <summary>Children take the whole width of a column, the whole height of a row.</summary>
    [Scene] public bool Stretch { get => _stretch; set => Set(ref _stretch, value); }

    internal override (bool X, bool Y) Decides => (_stretch && !_horizontal, _stretch && _horizontal);

    internal override float RoomFor(float inner) => _horizontal ? float.PositiveInfinity : inner;

    internal override Vector2 Measure(List<Transform> children, Vector2 inner)
    {
        var (along, across) = (Math.Max(0, children.Count - 1) * _spacing, 0f);
        foreach (var c in children)
        {
            var size = Arranger.Wish(c);
            along += _horizontal ? size.X : size.Y;
            across = MathF.Max(across, _horizontal ? size.Y : size.X);
        }

        return _horizontal ? new(along, across) : new(across, along);
    }

    internal override void Place(List<Transform> children, Vector2 inner, Vector2 needed)
    {
        var at = Corner(inner, needed);
        foreach (var c in children)
        {
            var size = Arranger.Wish(c);
            if (_horizontal)
            {
                if (_stretch) size.Y = inner.Y;
                c.Seat(new(at.X, Padding.W + (inner.Y - size.Y) * Side.Y), size);
                at.X += size.X + _spacing;
            }
            else
            {
                if (_stretch) size.X = inner.X;
                c.Seat(new(Padding.X + (inner.X - size.X) * Side.X, at.Y), size);
                at.Y += size.Y + _spacing;
            }
        }
    }
}
