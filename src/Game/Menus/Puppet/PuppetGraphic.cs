namespace Client.Scripts;

/// <summary>A piece of a figure that is drawn through its shape. Its parent is at the bridge of the nose.</summary>
public abstract class PuppetGraphic : Graphic
{
    /// <summary>Null until a figure has taken the piece.</summary>
    public PuppetShape? Shape { get; set; }

    protected override Snap Snap => Snap.None;

    protected Vector2 FromPixels(Vector2 own)
    {
        var place = Transform.LocalPosition;
        return new((own.X + place.X) / PuppetShape.HeadSize, -(own.Y + place.Y) / PuppetShape.HeadSize);
    }

    public Vertex Corner(Vector2 heads, Vector2 uv, uint color)
    {
        var place = Transform.LocalPosition;
        return new(new(heads.X * PuppetShape.HeadSize - place.X, -heads.Y * PuppetShape.HeadSize - place.Y, 0), uv, color);
    }
}
