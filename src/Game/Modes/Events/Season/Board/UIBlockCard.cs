using Client.Scripts;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A card that covers a piece of the picture until it's won. Then it folds away.</summary>
public sealed class UIBlockCard : Component
{
    private const float Seconds = 0.5f;

    /// <summary>The card itself, which is shown where the picture is large.</summary>
    [Scene] private MenuCard? _unitItem;

    private Tween? _fold;

    public bool IsPlaying => _fold is { Finished: false };

    public void SpecialCardSetUp(long unitId, IllustKit? kit)
    {
        Stop();
        GameHelper.SetActive(this, true);
        if (_unitItem != null && _unitItem.Id != unitId) _unitItem.Setup(unitId, kit);
    }

    /// <summary>The picture is visible where the card was.</summary>
    public void AcquiredCard()
    {
        Stop();
        GameHelper.SetActive(this, false);
    }

    public void PlayGetPlaying() => _fold = Tween.Run(this, 1, 0, Seconds, Ease.InBack, way =>
    {
        Transform.LocalScale = new(way, 1, 1);
        GameHelper.SetActive(this, way > 0);
    });

    private void Stop()
    {
        _fold?.Stop();
        Transform.LocalScale = Vector3.One;
    }
}
