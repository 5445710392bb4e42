using static Client.Scenes.Menus.ClanHelper;

namespace Client.Scenes.Menus;

/// <summary>A Fold as a lantern. The chosen one is larger and lit; a Fold that isn't open yet has a shut lantern.</summary>
public sealed class ClanLantern : Component
{
    private const float RestingScale = 0.79f, LightSeconds = 0.2f;

    [Scene] public long Clan;
    [Scene] private Image? _picture;
    [Scene] private Sprite? _shut;
    [Scene] private Graphic? _light;
    [Scene] private SceneObject? _lock;
    [Scene] private Label? _opens;
    [Scene] public Color RestingColor = Color.White;

    private Sprite? _open;
    private float _lit;

    public Action<ClanLantern>? Tapped { get; set; }

    protected override void OnCreate() => _open = _picture!.Sprite;

    [SceneCall] private void OnTapped() => Tapped?.Invoke(this);

    public void Setup(ClanState state, int opensAt)
    {
        _picture!.Sprite = state == ClanState.Unlocked ? _open : _shut;
        GameHelper.SetActive(_lock, state != ClanState.Unlocked);
        _opens!.Text = state == ClanState.Unlocked ? "" : GameData.GetLocalizedText("CARDMENU_CLAN_GRADE", opensAt);
        Light(0);
    }

    public void SetChosen(bool chosen) => Tween.Run(this, _lit, chosen ? 1 : 0, LightSeconds, chosen ? Ease.OutBack : Ease.OutQuad, Light);

    private void Light(float lit)
    {
        _lit = lit;
        var scale = float.Lerp(RestingScale, 1, lit);
        _picture!.Transform.LocalScale = new(scale, scale, 1);
        _picture.Color = Color.Mix(RestingColor, Color.White, Math.Clamp(lit, 0, 1));
        _light!.Color = _light.Color with { A = 0.7f * Math.Clamp(lit, 0, 1) };
    }
}
