namespace Client.Scenes.Menus;

/// <summary>Frame, icons and tones.</summary>
public sealed partial class MenuCard
{
    private const float SentinelIcon = 5;
    private static readonly Color Night = new(0.16f, 0.1f, 0.24f);

    [Scene] private RawImage? _cardIllust;
    [Scene] private Label? _powerLabel;
    [Scene] private SceneObject? _newIcon;

    // What can't be used now is grey, what isn't owned dark.
    [Scene] public Color IllustGrayscaleColor = Color.White;
    [Scene] public Color IllustGrayoutColor = new(0.44f, 0.44f, 0.44f);
    [Scene] public Color PowerLabelDefaultColor = Color.White;
    [Scene] public Color PowerLabelGrayscaleColor = new(0.9f, 0.9f, 0.9f);
    [Scene] public Color PowerLabelGrayoutColor = new(0.5f, 0.5f, 0.5f);

    public Material? CardMaterial { get; private set; }
    /// <summary>Whether a special print may make a show of itself.</summary>
    public bool SpEnabled { get; private set; } = true;
    /// <summary>1 in full light, 0 in the dark.</summary>
    public float Light { get; private set; } = 1;
    public bool IsGrayscale { get; private set; }
    public bool IsGrayout { get; private set; }

    public void SetSpEnable(bool value)
    {
        SpEnabled = value;
        RequestApply();
    }

    public void SetIsGrayscale(bool value) => SetGrayscale(value);

    public void SetGrayscale(bool value)
    {
        IsGrayscale = value;
        Tone();
    }

    public void SetGrayout(bool value)
    {
        IsGrayout = value;
        Tone();
    }

    public void SetLight(float value)
    {
        if (Light == value) return;
        Light = value;
        Tone();
    }

    public void ResetGrayscaleAndGrayout()
    {
        IsGrayscale = IsGrayout = false;
        Tone();
    }

    public void ShowPower() => GameHelper.SetActive(_powerLabel, true);
    public void SetActiveNewIcon(bool active) => GameHelper.SetActive(_newIcon, active && ShouldShowNewIcon);

    /// <summary>Redraws icons and numbers after the card has changed.</summary>
    public void RequestApply()
    {
        if (_powerLabel != null) _powerLabel.Text = $"{Power}";
        var look = IllustKit?.RarePresets.SafeGetElementAt(Rarity);
        if (CardMaterial == null || look?.Forms.SafeGetElementAt(0) is not { } form) return;
        (CardMaterial["_RareTex"], CardMaterial["_MaskTex"], CardMaterial["_IconTex"]) = (form.Frame, form.Mask, look.Icon);
        (CardMaterial["_Grade"], CardMaterial["_RIcon"]) = (Grade + 1, IsSentinel ? SentinelIcon : Trigger);
        (CardMaterial["ENABLE_DRAW_ICON"], CardMaterial["ENABLE_GLINT"]) = (1, IsSp && SpEnabled ? 1 : 0);
    }

    private void Dress()
    {
        var materials = IllustKit!.RarePresets.SafeGetElementAt(Rarity)?.Materials ?? [];
        var source = IsSp && _handle!.GlintMat != null ? _handle.GlintMat : materials.SafeGetElementAt(IsSp && SpEnabled ? 1 : 0);
        if (source != null) CardMaterial = IllustKit.NewMaterial(source);
        if (_cardIllust != null) (_cardIllust.Texture, _cardIllust.Material) = (_handle!.CardTex, CardMaterial);
        RequestApply();
        Tone();
    }

    private void Undress()
    {
        if (_cardIllust != null) (_cardIllust.Texture, _cardIllust.Material) = (null, null);
        IllustKit?.DelMaterial(CardMaterial);
        CardMaterial = null;
    }

    private void Tone()
    {
        var light = Color.Mix(Night, Color.White, Light);
        if (CardMaterial != null) (CardMaterial["_ToneRatio"], CardMaterial["_ToneColor"]) = (IsGrayscale ? 1 : 0, Color.White);
        if (_cardIllust != null) _cardIllust.Color = light * (IsGrayout ? IllustGrayoutColor : IsGrayscale ? IllustGrayscaleColor : Color.White);
        if (_powerLabel != null)
            _powerLabel.Color = light * (IsGrayout ? PowerLabelGrayoutColor : IsGrayscale ? PowerLabelGrayscaleColor : PowerLabelDefaultColor);
    }
}
