namespace Sixfold.Engine;

public enum ImageMode { Simple, Sliced, Tiled, Filled }
public enum FillMode { Horizontal, Vertical, Round }

/// <summary>A sprite: plain, stretched in nine slices, tiled or partly filled. One with borders always keeps them.</summary>
public sealed partial class Image : Graphic
{
    private Sprite? _sprite, _overrideSprite;
    private ImageMode _mode;
    private FillMode _fillMode;
    private bool _fillReverse, _keepAspect;
    private float _fill = 1;

    [Scene] public Sprite? Sprite { get => _sprite; set => Set(ref _sprite, value); }
    /// <summary>Shown instead of the sprite while it is set.</summary>
    [Scene] public Sprite? OverrideSprite { get => _overrideSprite; set => Set(ref _overrideSprite, value); }
    [Scene] public ImageMode Mode { get => _mode; set => Set(ref _mode, value); }
    [Scene] public FillMode FillMode { get => _fillMode; set => Set(ref _fillMode, value); }
    /// <summary>From the right, from the top or anticlockwise.</summary>
    [Scene] public bool FillReverse { get => _fillReverse; set => Set(ref _fillReverse, value); }
    [Scene] public float Fill { get => _fill; set => Set(ref _fill, Math.Clamp(value, 0, 1)); }
    [Scene] public bool KeepAspect { get => _keepAspect; set => Set(ref _keepAspect, value); }

    public Sprite? Shown => _overrideSprite != null ? _overrideSprite : _sprite;
    public override Vector2 NativeSize => Shown?.Size ?? Vector2.Zero;

    public void SetNativeSize() => Transform.Resize(NativeSize.X, NativeSize.Y);
}

/// <summary>A texture or a part of it.</summary>
public sealed class RawImage : Graphic
{
    private Texture? _texture;
    private Rect _uv = new(0, 0, 1, 1);

    [Scene] public Texture? Texture { get => _texture; set => Set(ref _texture, value); }
    /// <summary>In fractions of the texture, from its upper left.</summary>
    [Scene] public Rect Uv { get => _uv; set => Set(ref _uv, value); }
    public override Vector2 NativeSize => _texture == null ? Vector2.Zero : new(_texture.Width, _texture.Height);

    /// <summary>Without a texture it is a plain area of its colour.</summary>
    public override void Build(Mesh mesh) => mesh.Quad(_texture != null ? _texture : Texture.White, Transform.Box, _uv, Color, Color);
}

/// <summary>A sprite in space, outside all canvases. Its size is the sprite's own, in design pixels.</summary>
public sealed class Sprite3D : Graphic
{
    private Sprite? _sprite;

    [Scene] public Sprite? Sprite { get => _sprite; set => Set(ref _sprite, value); }
    public override Vector2 NativeSize => _sprite?.Size ?? Vector2.Zero;

    public override void Build(Mesh mesh)
    {
        if (_sprite == null) return;
        var (size, m) = (_sprite.Size, _sprite.Margin);
        var corner = -size * _sprite.Pivot - new Vector2(m.X, m.Y);
        mesh.Quad(_sprite.Texture, Rect.Between(corner, corner + _sprite.Area.Size / _sprite.Density), _sprite.Uv, Color, Color);
    }
}
