using Client.Scripts;

namespace Client.Scenes.Fight;

public enum CardGlowType
{
    Yellow = 0, SkyBlue = 1, DodgerBlue = 2, Ability = 0, Normal = 1, Mulligan = 2,
}

/// <summary>Picture, frame, back and power.</summary>
public sealed partial class CardNodes
{
    private const float SentinelIcon = 5, CrumpledSeconds = 2;

    [Scene] private Graphic? _graphicCast;
    [Scene] private SceneObject? _frontNode, _rearNode;
    [Scene] private RawImage? _cardIllust, _skinIllust;
    [Scene] private Label? _powerLabel;
    private CardRarePreset[] _presets = [];
    private float _crumpled;

    public CardForm Form { get; private set; }
    /// <summary>False: the card's own power, without what is added to it.</summary>
    public bool UseTotalPower { get; private set; }
    public Material? CardMaterial { get; private set; }

    public void SetForm(CardForm form, bool apply)
    {
        Form = form;
        if (apply) Apply();
    }

    public void DispTotalPower(bool value)
    {
        UseTotalPower = value;
        WritePower();
    }

    public void SetRaycastTarget(bool value)
    {
        if (_graphicCast != null) _graphicCast.Touchable = value;
    }

    public void Apply()
    {
        if (Unit == null || !IsDrawn) return;
        var look = _presets.SafeGetElementAt(Unit.Rarity);
        if (look?.Forms.SafeGetElementAt((int)Form) is { } form)
        {
            if (CardMaterial != null) Write(CardMaterial, look, form);
            ApplyGlow(form.Glow);
        }

        GameHelper.SetActive(_powerLabel, Form == CardForm.Complete);
        WritePower();
    }

    /// <summary>Creased by a blow; the creases smooth out by themselves.</summary>
    public void Crumple() => _crumpled = CrumpledSeconds;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_frontNode != null) _tilt = _frontNode.Get<CardTilt>();
        if (_graphicCast != null) _graphicCast.Object.GetOrAdd<BehaviourProxy>().SetBehaviour(this);
    }

    protected override void OnLate()
    {
        GameHelper.SetActive(_frontNode, !Flipped);
        GameHelper.SetActive(_rearNode, Flipped);
        UpdateTone();
        UpdateGlow();
        if (_crumpled > 0) SmoothOut();
    }

    private void Write(Material material, CardRarePreset look, CardFormPreset form)
    {
        (material["_RareTex"], material["_MaskTex"], material["_IconTex"]) = (form.Frame, form.Mask, look.Icon);
        (material["_Grade"], material["_RIcon"]) = (Unit!.Grade + 1, Unit.IsSentinel ? SentinelIcon : Unit.TriggerId);
        (material["ENABLE_DRAW_ICON"], material["ENABLE_GLINT"]) = (Form == CardForm.Complete ? 1 : 0, Unit.IsSp ? 1 : 0);
    }

    private void SmoothOut()
    {
        _crumpled = Math.Max(0, _crumpled - Director.DeltaTime);
        if (CardMaterial != null) CardMaterial["_Dent"] = Math.Min(1, _crumpled);
    }

    private void WritePower()
    {
        if (_powerLabel != null && Unit != null)
            _powerLabel.Text = $"{Math.Clamp(UseTotalPower ? Unit.TotalPower : Unit.Power, FightDefines.MinPower, FightDefines.MaxPower)}";
    }

    private void Dress(Texture? picture, Texture? sleeve, Material? material, CardRarePreset[] presets)
    {
        (CardMaterial, _presets) = (material, presets);
        (_cardIllust!.Texture, _cardIllust.Material, _skinIllust!.Texture) = (picture, material, sleeve);
        Apply();
    }

    private void Undress()
    {
        if (CardMaterial != null) (CardMaterial["_ToneColor"], CardMaterial["_ToneRatio"], CardMaterial["_Dent"]) = (Color.Black, 0, 0);
        Dress(null, null, null, []);
    }
}
