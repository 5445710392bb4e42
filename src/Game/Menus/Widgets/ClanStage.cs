namespace Client.Scenes.Menus;

/// <summary>
/// A Fold's scene in its own light, with a fighter before the moon. The looks of all Folds and fighters are defined once, in the part "clanStage";
/// layouts only say where things are.
/// </summary>
public sealed class ClanStage : Component
{
    // Places, lights and emblems are in the order of these clans.
    [Scene] public long[] Clans = [];
    [Scene] public Texture[] PlaceTextures = [];
    [Scene] public Color[] Lights = [];
    [Scene] public Sprite[] Emblems = [];
    // Fighters are in the order of these skins.
    [Scene] public long[] Skins = [];
    [Scene] public Sprite[] Fighters = [];

    [Scene] private RawImage? _place;
    [Scene] private Image? _moon, _fighter, _emblem;
    /// <summary>The tints of an unlit stage.</summary>
    [Scene] public Color DarkPlaceColor = Color.White, DarkFighterColor = Color.White;
    [Scene] public float DarkMoon = 0.44f;

    private int _clan;

    public Transform? Fighter => _fighter?.Transform;
    public Color LightColor => Lights.SafeGetElementAt(_clan);

    /// <param name="clanId">The clan whose scene is shown.</param>
    /// <param name="skinId">The fighter; an unknown id shows the clan's first fighter.</param>
    public void Show(long clanId, long skinId)
    {
        _clan = Math.Max(0, Array.IndexOf(Clans, clanId));
        _place?.Texture = PlaceTextures.SafeGetElementAt(_clan);
        _emblem?.Sprite = Emblems.SafeGetElementAt(_clan);
        _fighter?.Sprite = Fighters.SafeGetElementAt(Array.IndexOf(Skins, Skins.Contains(skinId) ? skinId : SupplyHelper.GetDefaultSkinId(clanId)));
    }

    /// <param name="light">From 0 to 1.</param>
    public void Light(float light)
    {
        _place?.Color = Color.Mix(DarkPlaceColor, Color.White, light);
        _fighter?.Color = Color.Mix(DarkFighterColor, Color.White, light);
        _moon?.Color = LightColor with { A = float.Lerp(DarkMoon, 1, light) };
    }
}
