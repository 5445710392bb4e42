namespace Sixfold.Engine;

/// <summary>Cells of one size, row by row.</summary>
public sealed class Grid : Arranged
{
    private Vector2 _cell = new(100), _spacing;
    private int _columns;

    [Scene] public Vector2 Cell { get => _cell; set => Set(ref _cell, value); }
    [Scene] public Vector2 Spacing { get => _spacing; set => Set(ref _spacing, value); }
    /// <summary>Columns; 0 = as many as fit.</summary>
    [Scene] public int Columns { get => _columns; set => Set(ref _columns, value); }

    internal override (bool X, bool Y) Decides => (true, true);

    internal override float RoomFor(float inner) => _cell.X;

    internal override Vector2 Measure(List<Transform> children, Vector2 inner)
    {
        var across = Math.Min(Across(inner.X), children.Count);
        var down = across == 0 ? 0 : (children.Count + across - 1) / across;
        return Vector2.Max(Vector2.Zero, new Vector2(across, down) * (_cell + _spacing) - _spacing);
    }

    internal override void Place(List<Transform> children, Vector2 inner, Vector2 needed)
    {
        var (corner, across) = (Corner(inner, needed), Across(inner.X));
        for (var i = 0; i < children.Count; i++)
            children[i].Seat(corner + new Vector2(i % across, i / across) * (_cell + _spacing), _cell);
    }

    private int Across(float width) => _columns > 0 ? _columns : Math.Max(1, (int)((width + _spacing.X + 0.01f) / MathF.Max(1, _cell.X + _spacing.X)));
}
