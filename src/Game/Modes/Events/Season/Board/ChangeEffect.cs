namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Rays behind a square that pays tokens from now on.</summary>
public sealed class ChangeEffect : Component
{
    private const float Seconds = 0.5f;

    private Tween? _change;

    public bool IsPlaying => _change is { Finished: false };

    public void PlayHere()
    {
        GameHelper.SetActive(this, true);
        _change = Tween.Run(this, 0, 1, Seconds, Ease.OutQuad, way =>
        {
            Transform.LocalScale = new(0.3f + way);
            if (way >= 1) GameHelper.SetActive(this, false);
        });
    }
}
