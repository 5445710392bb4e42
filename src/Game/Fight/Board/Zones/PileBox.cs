namespace Client.Scenes.Fight;

/// <summary>A pile of cards as a box, as high at scale 1 as <see cref="Size"/> says. The camera sees its top and three of its sides.</summary>
public sealed class PileBox : Graphic
{
    private Texture? _top, _edge;

    /// <summary>Units of the board.</summary>
    [Scene] public Vector3 Size { get; set; } = new(1.26f, 1.4f, 1.6425f);
    [Scene] public Texture? Top { get => _top; set => Set(ref _top, value); }
    [Scene] public Texture? Edge { get => _edge; set => Set(ref _edge, value); }

    public override void Build(Mesh mesh)
    {
        var (x, y, z) = (Size.X / 2, Size.Y, Size.Z / 2);
        Side(mesh, new(-x, 0, z), new(-x, 0, -z), y, 0.62f);
        Side(mesh, new(x, 0, -z), new(x, 0, z), y, 0.78f);
        Side(mesh, new(-x, 0, -z), new(x, 0, -z), y, 1);
        Quad(mesh, _top, new(-x, y, z), new(x, y, z), new(x, y, -z), new(-x, y, -z), Color);
    }

    private void Side(Mesh mesh, Vector3 left, Vector3 right, float height, float light)
    {
        var up = Vector3.UnitY * height;
        Quad(mesh, _edge, left + up, right + up, right, left, new(Color.R * light, Color.G * light, Color.B * light, Color.A));
    }

    private static void Quad(Mesh mesh, Texture? texture, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Vector3 lowerLeft, Color color)
    {
        var c = color.Packed;
        mesh.Quad(texture != null ? texture : Texture.White, new Vertex(upperLeft, Vector2.Zero, c), new Vertex(upperRight, Vector2.UnitX, c), new Vertex(lowerRight, Vector2.One, c), new Vertex(lowerLeft, Vector2.UnitY, c));
    }
}
