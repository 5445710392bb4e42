using System.Text;

namespace Plinth.UI;

/// <summary>How one character of a picture text looks.</summary>
public sealed class Glyph
{
    [Scene] public Sprite? Sprite;
    [Scene] private Vector2 _size;
    [Scene] public Vector2 Offset;

    public Vector2 RawSize => NotBuilt.Answer(Vector2.Zero);
    public Vector2 Size => _size == Vector2.Zero ? RawSize : _size;
}

public sealed class GlyphMapPair : InspectableKvp<char, Glyph>;
public sealed class GlyphMap : InspectableMap<char, Glyph, GlyphMapPair>;

public enum SpriteTextAlignment
{
    Left,
    Center,
    Right,
}

/// <summary>Text made of pictures, mostly numbers.</summary>
public class UGuiText : Component
{
    [Scene] public GlyphMap GlyphMap { get; private set; } = new();
    [Scene] public SceneObject? CharPrefab { get; private set; }
    [Scene] public Color DefaultColor { get; set; } = Color.White;
    [Scene] public SpriteTextAlignment Alignment { get; set; }
    [Scene] public bool Kerning { get; set; }
    [Scene] public float FixedWidth { get; set; } = 16;
    [Scene] public float Margine { get; set; }
    public StringBuilder? Buffer { get; set; }

    public virtual void Apply() => NotBuilt.Answer();
    public virtual void SetColor(Color color) => NotBuilt.Answer();
    public virtual void SetColorAt(Color color, int index) => NotBuilt.Answer();
}

/// <summary>A number made of pictures.</summary>
public class UGuiNumber : UGuiText
{
    [Scene] public int MinValue { get; set; } = int.MinValue;
    [Scene] public int MaxValue { get; set; } = int.MaxValue;
    public int RequestValue { get => NotBuilt.Answer(0); set => NotBuilt.Answer(); }
    public int Value { get => RequestValue; set => RequestValue = value; }
    public int CurrentValue { get; set; } = int.MaxValue;
    /// <summary>Writes the value into the buffer. One that the layout bound wins.</summary>
    public Action<UGuiNumber> Formatter { set => NotBuilt.Answer(); }

    public void SetDirty() => NotBuilt.Answer();
}
