namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>What stands on the sheet darkens it.</summary>
public sealed class BoardShadow : Component
{
    [Scene] private Solid? _soft;

    /// <param name="place">Where something is; the shadow lies below.</param>
    /// <param name="size">Half of its width.</param>
    public void Fall(Vector3 place, float size)
    {
        if (_soft != null && _soft.Faces == null) _soft.Faces = Faces.Sheet(new(-1, 0, 1), new(1, 0, 1), new(1, 0, -1), new(-1, 0, -1), Sheen.Glows);
        // Higher things have wider and paler ones.
        var high = MathF.Max(0, place.Y);
        Transform.LocalPosition = new(place.X, 0.36f, place.Z);
        Transform.LocalScale = new(size * (1 + high * 0.08f));
        _soft?.Color = Color.White.WithAlpha(Math.Clamp(0.8f - high * 0.07f, 0, 1));
    }
}
