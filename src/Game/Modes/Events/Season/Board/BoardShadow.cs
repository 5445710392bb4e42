namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The shadow that a thing on the sheet casts.</summary>
public sealed class BoardShadow : Component
{
    [Scene] private Solid? _soft;

    /// <param name="place">The thing's place; the shadow lies below it.</param>
    /// <param name="size">Half the thing's width.</param>
    public void Fall(Vector3 place, float size)
    {
        if (_soft != null && _soft.Faces == null) _soft.Faces = Faces.Sheet(new(-1, 0, 1), new(1, 0, 1), new(1, 0, -1), new(-1, 0, -1), Sheen.Glows);
        // Higher things have wider and paler shadows.
        var high = MathF.Max(0, place.Y);
        Transform.LocalPosition = new(place.X, 0.36f, place.Z);
        Transform.LocalScale = new(size * (1 + high * 0.08f));
        _soft?.Color = Color.White.WithAlpha(Math.Clamp(0.8f - high * 0.07f, 0, 1));
    }
}
