namespace Client.Scenes.Fight;

/// <summary>Marks a card that offers an ability: whether it must happen, and where the card is.</summary>
public sealed class UIAbilityCard : Component
{
    public sealed class ZoneImages
    {
        [Scene] public Image? Deck, Hand, Reagurard, Spearhead, Soul, Damage, Drop, Bind, CircleIcon;
    }

    [Scene] public Group? CanvasGroup;
    [Scene] public Image? MustImage;
    /// <summary>What the ability does, if a card offers several: they would look the same otherwise.</summary>
    [Scene] public SceneObject? Words;
    [Scene] public Label? WordsLabel;
    [Scene] public ZoneImages ZoneImage = new();
    /// <summary>Six of the first player, six of the second.</summary>
    [Scene] public Sprite[] CircleSprites = [];

    public CardNodes? Card { get; private set; }
    public AbilityContext? Ability { get; private set; }

    public Image? GetImage(ZoneId zone) => zone switch
    {
        ZoneId.Library => ZoneImage.Deck,
        ZoneId.Hand => ZoneImage.Hand,
        ZoneId.Soul => ZoneImage.Soul,
        ZoneId.Damage => ZoneImage.Damage,
        ZoneId.Drop => ZoneImage.Drop,
        ZoneId.Bind => ZoneImage.Bind,
        _ => null,
    };

    public Image? GetImage(CircleId circle) =>
        FightUtil.IsSpearheadCircle(circle) ? ZoneImage.Spearhead : FightUtil.IsRearguardCircle(circle) ? ZoneImage.Reagurard : null;

    /// <param name="card">Null takes it off.</param>
    /// <param name="ability">What the card offers.</param>
    /// <param name="isOneOfSeveral">The same card is shown more than once, each time with another ability.</param>
    public void Setup(CardNodes? card, AbilityContext? ability, bool isOneOfSeveral = false)
    {
        (Card, Ability) = (card, ability);
        // The widget is reused, and may have been left faded out.
        SetCanvasAlpha(1);
        if (MustImage != null) MustImage.Enabled = card != null && ability?.IsMust == true;
        GameHelper.SetActive(Words, isOneOfSeveral);
        if (card == null) return;
        if (isOneOfSeveral) WordsLabel?.Text = UIUnitInfo.DeedOf(GameData.GetAbilityText(ability!.Id, false));
        GameHelper.SetParentAndResetSRT(Transform, card.GetDeformRectTransform());
        Transform.LocalScale = Vector3.One * card.DeformScale;
        var shown = card.ZoneId == ZoneId.Field ? GetImage(card.CircleId) : GetImage(card.ZoneId);
        foreach (var image in new[] { ZoneImage.Deck, ZoneImage.Hand, ZoneImage.Soul, ZoneImage.Damage, ZoneImage.Drop, ZoneImage.Bind, ZoneImage.Spearhead, ZoneImage.Reagurard })
            GameHelper.SetActive(image, image != null && image == shown);
        var rear = card.ZoneId == ZoneId.Field && FightUtil.IsRearguardCircle(card.CircleId);
        GameHelper.SetActive(ZoneImage.CircleIcon, rear);
        if (rear && ZoneImage.CircleIcon != null)
            ZoneImage.CircleIcon.Sprite = CircleSprites.SafeGetElementAt((int)card.CircleId - 1 + FightDefines.CirclesOfSide * (card.Unit?.Player?.Index ?? 0));
    }

    public void Reset() => Setup(null, null);
    public float GetCanvasAlpha() => CanvasGroup?.Alpha ?? 1;

    /// <summary>An opaque one draws without its group.</summary>
    public void SetCanvasAlpha(float value)
    {
        if (CanvasGroup != null) (CanvasGroup.Enabled, CanvasGroup.Alpha) = (value < 1, value);
    }
}
