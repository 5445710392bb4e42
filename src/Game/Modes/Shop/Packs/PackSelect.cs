namespace Client.Scenes.Menus;

public sealed class PackSelectRecord : CircularRecordMenu
{
    public PackSelectRecord(Texture? packTexture, Transform content) => (PackTexture, Content, PrefabKey) = (packTexture, content, nameof(UIPackSelectEntity));

    public Texture? PackTexture { get; }
    public Transform Content { get; }
}

/// <summary>A pack on the counter: the one in the middle is large and in front, its neighbours half as large.</summary>
public sealed class UIPackSelectEntity : CircularEntityMenu
{
    [Scene] private RawImage? _packImage;

    private Transform? _content;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not PackSelectRecord pack) return;
        _content = pack.Content;
        if (_packImage != null) (_packImage.Texture, _packImage.Enabled) = (pack.PackTexture, pack.PackTexture != null);
    }

    public override void Reset()
    {
        base.Reset();
        _content = null;
        if (_packImage != null) _packImage.Texture = null;
    }

    /// <summary>The size of a pack's picture at a distance from the middle.</summary>
    public static float ScaleAt(float distance, float width) => 1 - Math.Clamp(distance / (width * 2), 0, 1);

    protected override void OnFrame()
    {
        if (_content == null || _packImage == null) return;
        var width = Transform.Box.Width;
        var distance = MathF.Abs(_content.LocalPosition.X + width * 0.5f + Transform.LocalPosition.X);
        var scale = ScaleAt(distance, width);
        _packImage.Transform.LocalScale = new(scale, scale, 0);
        if (distance < width * 0.5f && Transform.Index != _content.Count - 1) Transform.Index = _content.Count - 1;
    }

    protected override void OnDestroyed() => ResourceHelper.ReleaseUGuiRawImage(_packImage);
}
