namespace Plinth.UI;

/// <summary>One character of a picture text.</summary>
public abstract class GlyphChar : Component
{
    public GlyphMap? GlyphMap { get; set; }
    public char CurrentChar { get; set; }
    public char RequestChar { get; set; }
    public char Character { get => RequestChar; set => RequestChar = value; }
    public Color Color { get; set; } = Color.White;
    public float Opacity { get => Color.A; set => Color = Color.WithAlpha(Math.Clamp(value, 0, 1)); }

    /// <summary>The look of the requested character.</summary>
    public Glyph? Glyph => GlyphMap?[RequestChar];
    public Vector2 CurrentRawSize => Glyph?.RawSize ?? Vector2.Zero;
    public Vector2 CurrentSize => Glyph?.Size ?? Vector2.Zero;
    public float CurrentWidth => CurrentSize.X;
    public float CurrentHeight => CurrentSize.Y;
    public Vector3 CurrentOffset => new(Glyph?.Offset ?? Vector2.Zero, 0);

    public void SetActive(bool active) => GameHelper.SetActive(this, active);
}

/// <summary>A character on a canvas. Its text applies it; one on its own does so itself.</summary>
public sealed class UGuiChar : GlyphChar
{
    [Scene] public bool AutoUpdate = true;
    public Image? Image { get; set; }
    public bool Dirty { get; private set; }
    public bool IsDirty => Dirty || CurrentChar != RequestChar;

    protected override void OnCreate() => Image = Object.Get<Image>();

    protected override void OnFrame()
    {
        if (AutoUpdate) Apply();
    }

    public void SetDirty() => Dirty = true;

    public void SetMaterial(Material? material)
    {
        if (Image != null && Image.Material != material) Image.Material = material;
    }

    public void Apply()
    {
        if (Image == null) return;
        Image.Color = Color;
        if (!IsDirty) return;
        if (Glyph?.Sprite is var sprite && sprite != null) (Image.OverrideSprite, Transform.Pivot) = (sprite, sprite.Pivot);
        Transform.SizeDelta = CurrentRawSize;
        (Dirty, CurrentChar) = (false, RequestChar);
    }
}

/// <summary>A character in space.</summary>
public sealed class SpriteChar : GlyphChar
{
    public Sprite3D? Renderer { get; set; }

    protected override void OnCreate() => Renderer = Object.Get<Sprite3D>();

    protected override void OnFrame()
    {
        if (Renderer == null) return;
        if (RequestChar != CurrentChar && Glyph != null) Renderer.Sprite = Glyph.Sprite;
        CurrentChar = RequestChar;
        Renderer.Color = Color;
    }
}
