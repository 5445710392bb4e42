namespace Client.Scripts;

/// <summary>Draws on a face that may be turned: everything goes through its shape.</summary>
public sealed class PuppetPen(PuppetGraphic face)
{
    private readonly Vector3[] _stroke = new Vector3[24];
    private int _count;

    public Mesh Mesh { get; set; } = null!;
    /// <summary>The centre of what is drawn, and how far it stands out from the face.</summary>
    public Vector2 At { get; set; }
    public float Outwards { get; set; }

    /// <summary>A quad with its places on the sprite, each from 0 to 1; corners clockwise from the upper left.</summary>
    public void Piece(
        Sprite sprite, (Vector2 Place, Vector2 Part) a, (Vector2 Place, Vector2 Part) b, (Vector2 Place, Vector2 Part) c, (Vector2 Place, Vector2 Part) d,
        Color top, Color bottom) =>
        Mesh.Quad(sprite.Texture, Corner(sprite, a, top), Corner(sprite, b, top), Corner(sprite, c, bottom), Corner(sprite, d, bottom));

    public void Whole(Sprite sprite, Vector2 middle, Vector2 half, Color color)
    {
        var side = half with { Y = -half.Y };
        Piece(sprite, (middle - half, new(0, 0)), (middle + side, new(1, 0)), (middle + half, new(1, 1)), (middle - side, new(0, 1)), color, color);
    }

    /// <summary>The next point of a horizontal stroke, with the stroke's height there.</summary>
    public void Through(float x, float y, float height) => _stroke[_count++] = new(x, y, height / 2);

    public void Stroke(Sprite line, Color color)
    {
        for (var i = 1; i < _count; i++)
        {
            var (a, b) = (_stroke[i - 1], _stroke[i]);
            var (above, below) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
            Piece(
                line, (new(a.X, a.Y - a.Z), above), (new(b.X, b.Y - b.Z), above), (new(b.X, b.Y + b.Z), below), (new(a.X, a.Y + a.Z), below),
                color, color);
        }

        _count = 0;
    }

    private Vertex Corner(Sprite sprite, (Vector2 Place, Vector2 Part) p, Color color)
    {
        var texel = sprite.Area.Min + sprite.Area.Size * p.Part;
        return face.Corner(face.Shape!.Face(At + p.Place, Outwards), texel / new Vector2(sprite.Texture.Width, sprite.Texture.Height), color.Packed);
    }
}
