namespace Client.Scenes.Menus;

/// <summary>The screen above the counter, with the name of the card that is on it.</summary>
public sealed class PackTheatre : Component
{
    private const float FadeSeconds = 0.25f;

    [Scene] private Group? _screen;
    [Scene] private Label? _nameLabel;
    private bool _shown;

    /// <param name="unitId">The card that the film is about; 0: the screen fades out.</param>
    public void Show(long unitId)
    {
        _shown = unitId != 0;
        if (_shown && _nameLabel != null) _nameLabel.Text = GameData.GetLocalizedText(GameData.UnitTable?[unitId]?.NameId ?? "");
        if (_screen != null) _screen.BlocksTouches = _shown;
    }

    protected override void OnFrame()
    {
        if (_screen != null) _screen.Alpha = Math.Clamp(_screen.Alpha + (_shown ? 1 : -1) * Clock.Delta / FadeSeconds, 0, 1);
    }
}
