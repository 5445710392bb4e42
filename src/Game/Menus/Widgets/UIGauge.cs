namespace Client.Scenes.Menus;

/// <summary>A bar that is filled from 0 to 1.</summary>
public sealed class UIGauge : Component
{
    public void SetValue(float value) => NotBuilt.Answer();
}
