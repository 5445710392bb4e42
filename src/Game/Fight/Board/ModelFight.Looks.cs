using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>Pictures, materials and what is made from templates. Cards and boards work without them, too.</summary>
public sealed partial class ModelFight
{
    private double _shownUntil;

    /// <summary>Holds objects that aren't shown at the moment.</summary>
    [Scene] public Transform? ObjectFolder;
    /// <summary>By asset name: the card backs of both sides.</summary>
    public Dictionary<string, Texture> Textures { get; } = [];
    public CardRarePreset[] CardRarePresets => IllustKit?.RarePresets ?? [];

    /// <summary>A card is being shown, or is passing through the middle.</summary>
    public bool ShowsCard => Clock.SinceStart < _shownUntil;
    public void MakeRoomForCard() => _shownUntil = Clock.SinceStart + 0.05;

    public Texture? GetCardSleeve(long id) => Textures.GetValueOrDefault(GameData.SleeveIdToAssetName(id));
    public Texture? GetCardTextureWithUnitId(long unitId) => IllustKit?.GetCardTextureWithUnitId(unitId);
    public Texture? GetCropTextureWithUnitId(long unitId) => IllustKit?.GetCropTextureWithUnitId(unitId);
    public Texture? GetBodyTextureWithUnitId(long unitId) => IllustKit?.GetBodyTextureWithUnitId(unitId);
    public Texture? GetCardTextureWithUnit(UnitContext? unit) => unit == null ? null : GetCardTextureWithUnitId(unit.Id);
    public Texture? GetCropTextureWithUnit(UnitContext? unit) => unit == null ? null : GetCropTextureWithUnitId(unit.Id);

    /// <summary>One for this card alone; give it back after use. Special cards have their own look, if one was drawn.</summary>
    public Material? NewMaterial(UnitContext unit, CardRarePreset[] presets)
    {
        var own = unit.IsSp ? IllustKit?.NewMaterialWithUnitId(unit.Id) : null;
        if (own != null) return own;
        var usual = presets.SafeGetElementAt(unit.Rarity)?.Materials.SafeGetElementAt(unit.IsSp ? 1 : 0);
        return usual == null ? null : IllustKit!.NewMaterial(usual);
    }

    public void DelMaterial(Material? material) => IllustKit?.DelMaterial(material);

    public Substance? NewSubstance(UnitContext unit, bool is3D)
    {
        var substance = NewObjectAsComponent<Substance>("Substance");
        if (substance == null) return null;
        substance.Setup(unit, IllustKit, is3D);
        RootTask!.Append(substance);
        GameHelper.SetActive(substance, true);
        return substance;
    }

    public void DelSubstance(Substance? substance)
    {
        if (substance == null) return;
        GameHelper.SetParentAndResetSRT(substance.Transform, ObjectFolder);
        RootTask!.Remove(substance);
        DelObject(substance.Object);
    }

    /// <summary>A player's fighter, from head to knee.</summary>
    public SceneObject? NewCharacterSkin(PlayerContext player) => NewObject(GameData.FightSkinIdToSkinBuAssetName(Doubles.SkinOf(player)));

    /// <summary>The same, alive: it starts with the named motion, and then moves as it likes.</summary>
    public Puppet2DController? StandFighter(PlayerContext player, Transform? place, string motion) =>
        LivingFigure.Stand(ObjectPool, Doubles.SkinOf(player), place, motion);

    public void DelCharacterSkin(SceneObject? skin) => World.Destroy(skin);

    /// <summary>A panel for a card's details, for screens over the board. It comes in a frame; move that one.</summary>
    public UIUnitInfo? NewUnitInfo()
    {
        var panel = NewObject("UnitInfo")?.All<UIUnitInfo>(Reach.Below, hidden: true).FirstOrDefault();
        panel?.SetModel(this);
        return panel;
    }

    public void DelUnitInfo(UIUnitInfo? panel)
    {
        if (panel == null) return;
        panel.SetUnitContext(null);
        var frame = panel.Transform.Parent!;
        GameHelper.SetParentAndResetSRT(frame, ObjectFolder);
        DelObject(frame.Object);
    }
}
