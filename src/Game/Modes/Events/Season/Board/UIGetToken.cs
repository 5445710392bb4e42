namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The tokens that a square has paid, above the figure on it; in a fever with the rate.</summary>
public sealed class UIGetToken : Component
{
    private const float Seconds = 0.9f, High = 60, Gone = 0.2f;

    [Scene] private Image? _tokenIcon;
    [Scene] private Label? _tokenNumLabel, _rateLabel;
    [Scene] private SceneObject? _rateIcon;

    private Tween? _rise;

    /// <param name="token">Its picture.</param>
    /// <param name="count">Already multiplied by the rate.</param>
    /// <param name="rate">1: none is shown.</param>
    /// <param name="place">Where it begins to rise, from the screen's middle.</param>
    public void StartGetToken(Sprite? token, long count, int rate, Vector2 place)
    {
        _rise?.Stop();
        _tokenIcon?.Sprite = token;
        _tokenNumLabel?.Text = $"+{count:N0}";
        _rateLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_FEVER", rate);
        GameHelper.SetActive(_rateIcon, rate >= SeasonEventDefines.MinRate);
        GameHelper.SetActive(this, true);
        _rise = Tween.Run(this, 0, 1, Seconds, Ease.Linear, way =>
        {
            Transform.AnchoredPosition = new(place.X, place.Y + High * Tween.At(Ease.OutCubic, way), 0);
            Transform.LocalScale = new(MathF.Max(0.01f, Tween.At(Ease.OutBack, MathF.Min(1, way * 5)) * MathF.Min(1, (1 - way) / Gone)));
            if (way >= 1) GameHelper.SetActive(this, false);
        });
    }
}
