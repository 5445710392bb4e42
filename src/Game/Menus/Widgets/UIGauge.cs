namespace Client.Scenes.Menus;

/// <summary>A bar that fills from 0 to 1. The fill is as wide as the gauge, and its pivot moves it out to the left.</summary>
public sealed class UIGauge : Component
{
    [Scene] public Transform? GaugeRectTransform;

    public void SetValue(float value)
    {
        if (GaugeRectTransform == null) return;
        GaugeRectTransform.Resize(Transform.Size.X, GaugeRectTransform.Size.Y);
        GaugeRectTransform.Pivot = new(1 - Math.Clamp(value, 0, 1), GaugeRectTransform.Pivot.Y);
    }
}
