using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>A graphic's quads in its own pixels, each run with its texture. Corners go lower left, upper left, upper right, lower right.</summary>
public sealed class Mesh
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<(Texture Texture, int Start)> _runs = [];

    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public int Count => _vertices.Count;
    internal IReadOnlyList<(Texture Texture, int Start)> Runs => _runs;

    public void Clear()
    {
        _vertices.Clear();
        _runs.Clear();
    }

    /// <summary><paramref name="uv"/> is in parts of the texture, y down from its top.</summary>
    public void Quad(Texture texture, Rect place, Rect uv, Color top, Color bottom)
    {
        uint t = top.Packed, b = bottom.Packed;
        Quad(texture,
            new Vertex(new(place.X, place.Y, 0), new(uv.X, uv.Top), b), new(new(place.X, place.Top, 0), new(uv.X, uv.Y), t),
            new(new(place.Right, place.Top, 0), new(uv.Right, uv.Y), t), new(new(place.Right, place.Y, 0), new(uv.Right, uv.Top), b));
    }

    public void Quad(Texture texture, Vertex lowerLeft, Vertex upperLeft, Vertex upperRight, Vertex lowerRight)
    {
        if (_runs.Count == 0 || !ReferenceEquals(_runs[^1].Texture, texture)) _runs.Add((texture, _vertices.Count));
        _vertices.Add(lowerLeft);
        _vertices.Add(upperLeft);
        _vertices.Add(upperRight);
        _vertices.Add(lowerRight);
    }
}

/// <summary>Changes a graphic's triangles after they are built: six vertices a quad.</summary>
public interface IMeshModifier
{
    void Modify(List<Vertex> triangles);
}
