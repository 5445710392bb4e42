namespace Client.Scenes.Menus;

/// <summary>A mark for something new: "!" or a number.</summary>
public sealed class Badge : Component
{
    private const int Most = 99;

    [Scene] public Label? Label;

    public void SetActive(bool value) => Show(value, "!");
    public void SetActive(int value) => SetActive(value > 0);
    public void SetActive(long value) => SetActive(value > 0);
    public void SetNumber(int value) => SetNumber((long)value);
    public void SetNumber(long value) => Show(value > 0, value > Most ? $"{Most}+" : value.ToString());

    /// <summary>The mark is out of date when its screen comes back.</summary>
    protected override void OnDisable() => SetActive(false);

    private void Show(bool value, string text)
    {
        GameHelper.SetActive(this, value);
        if (Label != null) Label.Text = text;
    }
}
