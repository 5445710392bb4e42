namespace Client.Scenes.Menus;

/// <summary>An image with a sprite for on and one for off.</summary>
public sealed class UGuiToggleImage : Component
{
    [Scene] public Image? Image { get; set; }

    public void SetToggle(bool isEnabled) => NotBuilt.Answer();
    public void SetNativeSize() => NotBuilt.Answer();
}
