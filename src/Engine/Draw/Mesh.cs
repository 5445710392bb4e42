using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>A graphic's quads in its own pixels, each run with its texture. Corners go upper left, upper right, lower right, lower left.</summary>
public sealed class Mesh
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<(Texture Texture, int Start)> _runs = [];

    private Rect? _bounds;

    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public int Count => _vertices.Count;
    internal List<(Texture Texture, int Start)> Runs => _runs;

    /// <summary>What all quads together cover.</summary>
    internal Rect Bounds
    {
        get
        {
            if (_bounds is { } known) return known;
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (var v in Vertices) (min, max) = (Vector2.Min(min, new(v.Place.X, v.Place.Y)), Vector2.Max(max, new(v.Place.X, v.Place.Y)));
            return (_bounds = Rect.Between(min, max)).Value;
        }
    }

    public void Clear()
    {
        _bounds = null;
        _vertices.Clear();
        _runs.Clear();
    }

    /// <summary><paramref name="uv"/> is in fractions of the texture, y down from its top.</summary>
    public void Quad(Texture texture, Rect place, Rect uv, Color top, Color bottom)
    {
        uint t = top.Packed, b = bottom.Packed;
        Quad(texture,
            new Vertex(new(place.X, place.Top, 0), new(uv.X, uv.Y), t), new Vertex(new(place.Right, place.Top, 0), new(uv.Right, uv.Y), t),
            new Vertex(new(place.Right, place.Y, 0), new(uv.Right, uv.Top), b), new Vertex(new(place.X, place.Y, 0), new(uv.X, uv.Top), b));
    }

    public void Quad(Texture texture, in Vertex upperLeft, in Vertex upperRight, in Vertex lowerRight, in Vertex lowerLeft)
    {
        if (_runs.Count == 0 || !ReferenceEquals(_runs[^1].Texture, texture)) _runs.Add((texture, _vertices.Count));
        _vertices.Add(upperLeft);
        _vertices.Add(upperRight);
        _vertices.Add(lowerRight);
        _vertices.Add(lowerLeft);
    }

    /// <summary>Hands the quads out as two triangles each, corners 0 1 2 and 2 3 0, and takes them back.</summary>
    internal void Modify(IMeshModifier modifier, List<Vertex> triangles)
    {
        triangles.Clear();
        for (var i = 0; i < _vertices.Count; i += 4)
        {
            foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 2, 3, 0]) triangles.Add(_vertices[i + corner]);
        }

        modifier.Modify(triangles);
        var quads = triangles.Count / 6;
        CollectionsMarshal.SetCount(_vertices, quads * 4);
        _runs.RemoveAll(r => r.Start > 0 && r.Start >= quads * 4);
        for (var q = 0; q < quads; q++)
        {
            for (var corner = 0; corner < 4; corner++) _vertices[q * 4 + corner] = triangles[q * 6 + (corner == 3 ? 4 : corner)];
        }
    }
}

/// <summary>Changes a graphic's triangles after they are built: six vertices per quad, its corners 0 1 2 and 2 3 0, clockwise from the upper left.</summary>
public interface IMeshModifier
{
    void Modify(List<Vertex> triangles);
}
