namespace Plinth.UI;

/// <summary>Always the same slanted quad.</summary>
public sealed class UGuiMesh : Graphic
{
    private static readonly (float X, float Y, Color Color)[] Corners =
        [(-100, -100, Color.White), (0, 100, new(1, 0.92f, 0.016f)), (200, 100, new(0, 1, 0)), (100, -100, new(0, 1, 0))];

    public override void Build(Mesh mesh)
    {
        Vertex At(int i) => new(new(Corners[i].X, Corners[i].Y, 0), default, Corners[i].Color.Packed);
        mesh.Quad(Texture.White, At(0), At(1), At(2), At(3));
    }
}
