namespace Client.Scripts;

/// <summary>One sheet of a figure, bent in small squares.</summary>
public sealed class PuppetPaper : PuppetGraphic
{
    private const int Square = 34, Most = 40;
    private static readonly Vector2[] Above = new Vector2[Most + 1], Below = new Vector2[Most + 1];

    [Scene] public Sprite? Sprite { get; set; }
    [Scene] public PuppetPart Part { get; set; }

    public override void Build(Mesh mesh)
    {
        var box = Transform.Box;
        if (Shape == null || Sprite == null || Shape.Hides(Part, Transform.LocalPosition.X > 0)) return;
        var (columns, rows) = (Math.Clamp((int)(box.Width / Square), 2, Most), Math.Clamp((int)(box.Height / Square), 2, Most));
        var texture = new Vector2(Sprite.Texture.Width, Sprite.Texture.Height);
        var (corner, step) = (Sprite.Area.Min / texture, Sprite.Area.Size / texture / new Vector2(columns, rows));
        var color = Color.Packed;
        for (var y = 0; y <= rows; y++)
        {
            for (var x = 0; x <= columns; x++) Below[x] = Shape.Move(Part, FromPixels(new(box.X + box.Width * x / columns, box.Top - box.Height * y / rows)));
            for (var x = 0; x < columns && y > 0; x++)
            {
                var (from, to) = (corner + step * new Vector2(x, y - 1), corner + step * new Vector2(x + 1, y));
                var (a, b) = (Corner(Above[x], from, color), Corner(Above[x + 1], new(to.X, from.Y), color));
                var (c, d) = (Corner(Below[x + 1], to, color), Corner(Below[x], new(from.X, to.Y), color));
                mesh.Quad(Sprite.Texture, a, b, c, d);
            }

            Below.CopyTo(Above, 0);
        }
    }
}
