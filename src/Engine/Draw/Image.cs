namespace Sixfold.Engine;

public enum ImageMode { Simple, Sliced, Tiled, Filled }
public enum FillMode { Horizontal, Vertical, Round }

/// <summary>A sprite, plain, stretched at nine slices, tiled or partly filled.</summary>
public sealed class Image : Graphic
{
    private Sprite? _sprite, _over;
    private float _fill = 1;

    [Scene] public Sprite? Sprite { get => _sprite; set { _sprite = value; Changed(); } }
    /// <summary>Shown instead of the sprite while it is set.</summary>
    [Scene] public Sprite? OverrideSprite { get => _over; set { _over = value; Changed(); } }
    [Scene] public ImageMode Mode { get; set; }
    [Scene] public FillMode FillMode { get; set; }
    /// <summary>From right, top or against the clock.</summary>
    [Scene] public bool FillReverse { get; set; }
    [Scene] public float Fill { get => _fill; set { _fill = Math.Clamp(value, 0, 1); Changed(); } }
    [Scene] public bool KeepAspect { get; set; }

    public Sprite? Shown => _over != null ? _over : _sprite;
    public override Vector2 NativeSize => Shown?.Size ?? Vector2.Zero;

    public void SetNativeSize() => Transform.Resize(NativeSize.X, NativeSize.Y);
}

/// <summary>A texture or a part of it.</summary>
public sealed class RawImage : Graphic
{
    private Texture? _texture;
    private Rect _uv = new(0, 0, 1, 1);

    [Scene] public Texture? Texture { get => _texture; set { _texture = value; Changed(); } }
    [Scene] public Rect Uv { get => _uv; set { _uv = value; Changed(); } }
    public override Vector2 NativeSize => _texture == null ? Vector2.Zero : new(_texture.Width, _texture.Height);
}

/// <summary>A sprite in space, outside all canvases.</summary>
public sealed class Sprite3D : Graphic
{
    private Sprite? _sprite;

    [Scene] public Sprite? Sprite { get => _sprite; set { _sprite = value; Changed(); } }
    public override Vector2 NativeSize => _sprite?.Size ?? Vector2.Zero;
}
