namespace Client.Scenes.Fight;

/// <summary>Usable cards glow; the others are toned down. Fades and drawing order are here, too.</summary>
public sealed partial class CardNodes
{
    /// <summary>Sorting orders: above the buttons and the phase, and above the time as well.</summary>
    private const int OverButtons = 11, OverTime = 14;

    private enum CardToneType
    {
        Default, ToneDown, Glayscale, Left,
    }

    [Scene] private Image? _glowImage, _addGlowImage;
    [Scene] private SceneObject? _shadow;
    [Scene] private Color[] _glowColors = [], _toneColors = new Color[4];
    /// <summary>From dark to bright, for each colour.</summary>
    [Scene] private Color[] _addGlowGradients = [];
    [Scene] private float[] _toneRatios = new float[4];
    [Scene] private float _gradientTimeScale = 1;
    [Scene] private Canvas? _canvas;
    [Scene] private Group? _canvasGroup;
    private bool _isGlowing;
    private CardToneType _tone;
    private int _sortingOrder;

    public bool IsGlowing => _isGlowing && !Flipped;
    public int GlowColorIndex { get; private set => field = Math.Clamp(value, 0, Math.Max(0, _glowColors.Length - 1)); }

    /// <summary>A card in the air casts a shadow.</summary>
    private void SetDragging(bool value)
    {
        Dragging = value;
        GameHelper.SetActive(_shadow, value);
    }

    public void GlowOn(CardGlowType type) => SetGlowing(true, type);
    public void GlowOff() => SetGlowing(false, CardGlowType.Normal);
    public void SetGlowing(bool glowing, CardGlowType type) => (_isGlowing, GlowColorIndex) = (glowing, (int)type);

    /// <summary>Turning it off ends only the glow of abilities.</summary>
    public void SetActivatable(bool value)
    {
        Activatable = value;
        if (value) GlowOn(CardGlowType.Ability);
        else if (GlowColorIndex == (int)CardGlowType.Ability) GlowOff();
    }

    /// <summary>True if the card has an ability that its owner may use now.</summary>
    public void SetActivatable(FightContext context)
    {
        if (UnitContext.IsValid(Unit))
            SetActivatable(Unit.IsOwnerUnit && context.TurnProgress == TurnProgressId.MainPhase_Playable
                && !context.InInvokeAbility && context.AbilityManager?.HasActivatableAbility(Unit) == true);
    }

    public void SetToneDown(bool value) => _tone = value ? CardToneType.ToneDown : CardToneType.Default;
    /// <summary>The unit's figure is standing on the card: the picture is toned down, or it would be seen twice.</summary>
    public void SetLeft(bool value) => _tone = value ? CardToneType.Left : CardToneType.Default;
    public void SetGlayscale(bool value) => _tone = value ? CardToneType.Glayscale : CardToneType.Default;

    public float GetCanvasAlpha() => _canvasGroup?.Alpha ?? 1;

    public void SetCanvasAlpha(float value)
    {
        if (_canvasGroup == null) return;
        _canvasGroup.Alpha = value;
        _canvasGroup.Enabled = value < 1 || _canvasGroup.Light < 1;
    }

    /// <summary>1 = full brightness. Cards that take no part in a battle are dark.</summary>
    public void SetLight(float value)
    {
        if (_canvasGroup == null || _canvasGroup.Light == value) return;
        _canvasGroup.Light = value;
        _canvasGroup.Enabled = value < 1 || _canvasGroup.Alpha < 1;
    }

    public int SortingOrder => _sortingOrder;
    public void ResetSortingOrder() => SetSortingOrder(0);

    /// <summary>Relative to the screen or board that the card is on. It lasts until the card's next update.</summary>
    public void SetSortingOrder(int value)
    {
        if (_sortingOrder == value || _canvas == null) return;
        _sortingOrder = value;
        _canvas.OverrideOrder = value != 0;
        _canvas.Order = value == 0 ? 0 : _canvas.Root.Order + value;
    }

    private void ApplyGlow(Sprite? sprite)
    {
        if (_glowImage != null) _glowImage.Sprite = sprite;
        if (_addGlowImage != null) _addGlowImage.Sprite = sprite;
    }

    private void UpdateGlow()
    {
        if (_glowImage == null || _addGlowImage == null) return;
        GameHelper.SetActive(_glowImage, IsGlowing);
        GameHelper.SetActive(_addGlowImage, IsGlowing);
        if (!IsGlowing) return;
        var beat = (float)(Clock.SinceStart * _gradientTimeScale % 2);
        _glowImage.Color = _glowColors[GlowColorIndex];
        _addGlowImage.Color = Color.Mix(_addGlowGradients[GlowColorIndex].WithAlpha(0), _addGlowGradients[GlowColorIndex], beat > 1 ? 2 - beat : beat);
    }

    private void UpdateTone()
    {
        if (CardMaterial == null) return;
        var (limit, colour) = (_toneRatios[(int)_tone], _toneColors[(int)_tone]);
        var dark = _tone != CardToneType.Default || TweenFinished && !Selectable && !Activatable;
        var before = CardMaterial.Number("_ToneRatio");
        var ratio = Math.Clamp(before + (dark ? 2 : -2) * Director.DeltaTime, 0, limit);
        if (ratio != before) CardMaterial["_ToneRatio"] = ratio;
        var present = CardMaterial["_ToneColor"] is Color c ? c : Color.Black;
        if (present != colour && ratio > 0) CardMaterial["_ToneColor"] = Color.Mix(present, colour, ratio / limit);
    }
}
