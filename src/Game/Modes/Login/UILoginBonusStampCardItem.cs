using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>A place on the card: its gift, and the stamp of the fighter who gave it.</summary>
public sealed class UILoginBonusStampCardItem : UILoginBonusItem
{
    [Scene] private Image? _stampImage;
    [Scene] private Animator? _stampAnimator;
    /// <summary>Tomorrow's gift shines already.</summary>
    [Scene] private SceneObject? _nextFlash;
    [Scene] private Label? _dayLabel;

    public bool IsPlayingStampAnimation => _stampAnimator?.State is { Time: <= 1 };

    public void Setup(ItemGroupRecord? item, ModelMenuBase? model, string day, bool received, Action tapped)
    {
        Setup(item, model, tapped);
        GameHelper.SetActive(_dayLabel, true);
        _dayLabel?.Text = day;
        GameHelper.SetActive(_nextFlash, false);
        GameHelper.SetActive(_stampImage, false);
        GameHelper.SetActive(ItemCountLabel, !received);
        if (received) ShowSealedStamp();
    }

    /// <param name="who">The fighter whose sign the stamp has. If there is none, the layout's own sign stays.</param>
    /// <param name="stamps">The signs, named after clans or fighters.</param>
    public void SetStamp(string who, Atlas? stamps)
    {
        var sign = stamps == null ? null : stamps.Get(who);
        if (sign != null) _stampImage?.Sprite = sign;
    }

    public void ShowSealedStamp()
    {
        TakeGift();
        _stampImage?.Color = Color.White;
        _stampAnimator?.Play("Sealed", 0, 1);
    }

    public void PutStamp()
    {
        TakeGift();
        _stampAnimator?.Trigger("Stamp");
    }

    public void ShowNextFlash() => GameHelper.SetActive(_nextFlash, true);

    /// <summary>The stamp replaces the gift, and the day's name, too: it needs the room.</summary>
    private void TakeGift()
    {
        GameHelper.SetActive(_stampImage, true);
        GameHelper.SetActive(_dayLabel, false);
        GameHelper.SetActive(ItemThumbnail, false);
        GameHelper.SetActive(ItemCountLabel, false);
    }
}
