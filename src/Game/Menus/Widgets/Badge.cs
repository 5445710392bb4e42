namespace Client.Scenes.Menus;

/// <summary>A mark that something new waits: "!" or how much.</summary>
public sealed class Badge : Component
{
    public void SetActive(bool value) => NotBuilt.Answer();
    public void SetActive(int value) => SetActive(value > 0);
    public void SetActive(long value) => SetActive((int)value);
    public void SetNumber(int value) => NotBuilt.Answer();
    public void SetNumber(long value) => SetNumber((int)value);
}
