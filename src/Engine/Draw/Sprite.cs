namespace Sixfold.Engine;

/// <summary>A piece of a texture. Sizes are in design pixels; art has <see cref="Density"/> texels for each.</summary>
public sealed class Sprite : Asset
{
    public Texture Texture { get; init; } = null!;
    /// <summary>In texels from the upper left.</summary>
    public Rect Area { get; init; }
    /// <summary>Left, bottom, right, top edges that don't stretch, in design pixels, margin included.</summary>
    public Vector4 Border { get; init; }
    /// <summary>How far shadow and glow reach beyond the widget that shows the sprite: left, bottom, right, top, in design pixels.</summary>
    public Vector4 Margin { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f);
    public float Density { get; init; } = 2;
    /// <summary>The area in fractions of the texture.</summary>
    public Rect Uv => new(Area.X / Texture.Width, Area.Y / Texture.Height, Area.Width / Texture.Width, Area.Height / Texture.Height);
    public Vector2 Size => Area.Size / Density - new Vector2(Margin.X + Margin.Z, Margin.Y + Margin.W);

    internal override EngineObject CopySelf() => Copy(Name);

    internal Sprite Copy(string name) =>
        new() { Name = name, Texture = Texture, Area = Area, Border = Border, Margin = Margin, Pivot = Pivot, Density = Density };

    public static Sprite Whole(Texture t, float density = 2) => new() { Name = t.Name, Texture = t, Area = new(0, 0, t.Width, t.Height), Density = density };
}

/// <summary>Many sprites on one texture.</summary>
public sealed class Atlas : Asset
{
    internal Dictionary<string, Sprite> Sprites { get; } = [];
    public IEnumerable<string> Names => Sprites.Keys;

    public Sprite? Get(string name) => Sprites.GetValueOrDefault(name);

    /// <summary>Copies whose names end in "(Clone)".</summary>
    public Sprite[] All() => [.. Sprites.Values.Select(s => s.Copy(s.Name + "(Clone)"))];
}
