namespace Plinth.UI;

/// <summary>How one character of a picture text looks.</summary>
public sealed class Glyph
{
    [Scene] public Sprite? Sprite;
    [Scene] private Vector2 _size;
    [Scene] public Vector2 Offset;

    public Vector2 RawSize => Sprite?.Size ?? Vector2.Zero;

    /// <summary>The room it takes in a line: its picture's size, unless a layout sets another.</summary>
    public Vector2 Size => _size == Vector2.Zero ? RawSize : _size;
}

public sealed class GlyphMapPair : InspectableKvp<char, Glyph>;

/// <summary>A picture for each character: <c>glyphMap[7].sprite=ui@digit7</c>. A character that it lacks shows nothing.</summary>
public sealed class GlyphMap : InspectableMap<char, Glyph, GlyphMapPair>;
