using System.Numerics;

namespace Sixfold.ContentBuild;

/// <summary>A drawn picture on its way into an atlas or texture: premultiplied RGBA, rows from the top.</summary>
public sealed record Drawing(string Name, int Width, int Height, byte[] Pixels)
{
    /// <summary>Left, bottom, right, top edges that don't stretch, in design pixels, margin included.</summary>
    public Vector4 Border { get; init; }
    /// <summary>What shadow and glow reach beyond the widget: left, bottom, right, top, in design pixels.</summary>
    public Vector4 Margin { get; init; }
    /// <summary>Texels for each design pixel.</summary>
    public float Density { get; init; } = 2;
}

/// <summary>Takes what the kinds make and sorts it into bundles.</summary>
public sealed class Pack
{
    private readonly List<(string Bundle, string Name, string Kind, byte[] Bytes)> _parts = [];

    public IReadOnlyList<(string Bundle, string Name, string Kind, byte[] Bytes)> Parts => _parts;

    public void Put(string bundle, string name, string kind, byte[] bytes) => _parts.Add((bundle, name, kind, bytes));

    public void Texture(string bundle, Drawing picture) => throw new NotSupportedException();

    /// <summary>An opaque picture, small at some loss.</summary>
    public void Jpeg(string bundle, string name, byte[] jpeg, float density = 2) => throw new NotSupportedException();

    /// <summary>Many sprites on one texture; layouts name them atlas@sprite.</summary>
    public void Atlas(string bundle, string name, IReadOnlyList<Drawing> sprites) => throw new NotSupportedException();
}
