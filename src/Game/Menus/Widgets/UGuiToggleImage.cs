namespace Client.Scenes.Menus;

/// <summary>An image with a sprite for on and one for off. Its own sprite stays underneath, and its own colour comes back.</summary>
public sealed class UGuiToggleImage : Component
{
    /// <summary>The image's own colour, kept while it is switched off.</summary>
    private Color? _ownColor;

    [Scene] public Sprite? EnabledSprite;
    [Scene] public Sprite? DisabledSprite;
    [Scene] public Color DisabledColor = Color.White;
    [Scene] public new bool Enabled { get; set; } = true;
    /// <summary>The image that changes; by default the one on the same object.</summary>
    [Scene] public Image? Image { get; set; }

    protected override void OnCreate()
    {
        if (Image == null) Image = Object.Get<Image>();
        Show();
    }

    public void SetToggle(bool isEnabled)
    {
        if (Image == null || isEnabled == Enabled) return;
        Enabled = isEnabled;
        Show();
    }

    public void SetNativeSize() => Image?.SetNativeSize();

    protected override void OnDestroyed()
    {
        ResourceHelper.ReleaseUGuiImage(Image);
        (Image, EnabledSprite, DisabledSprite) = (null, null, null);
    }

    private void Show()
    {
        if (Image == null) return;
        Image.OverrideSprite = Enabled ? EnabledSprite : DisabledSprite;
        if (!Enabled) (_ownColor, Image.Color) = (Image.Color, DisabledColor);
        else if (_ownColor is { } own) (_ownColor, Image.Color) = (null, own);
    }
}
