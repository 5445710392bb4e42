namespace Client.Scripts;

/// <summary>The cache of card pictures. A picture stays as long as somebody holds its handle.</summary>
public sealed class IllustKit : Component
{
    [Scene] public CardRarePreset[] RarePresets { get; private set; } = [];

    public bool IsProcessing => NotBuilt.Answer(false);
    public IllustHandleMap IllustHandleMap { get; } = new();

    public IllustHandle AllocHandleWithIllustNo(long illustNo) => NotBuilt.Answer(new IllustHandle(illustNo));
    public IllustHandle AllocHandleWithUnitId(long unitId) => AllocHandleWithIllustNo(unitId / 10);
    public void ReleaseHandle(IllustHandle? handle) => NotBuilt.Answer();
    public IllustHandle? GetHandleWithIllustNo(long illustNo) => NotBuilt.Answer<IllustHandle>();
    public IllustHandle? GetHandleWithUnitId(long unitId) => GetHandleWithIllustNo(unitId / 10);
    public bool ContainsIllustNo(long illustNo) => GetHandleWithIllustNo(illustNo) != null;
    public bool ContainsUnitId(long unitId) => GetHandleWithUnitId(unitId) != null;

    public Texture? GetCardTextureWithUnitId(long unitId) => GetHandleWithUnitId(unitId)?.CardTex;
    public Texture? GetCropTextureWithUnitId(long unitId) => GetHandleWithUnitId(unitId)?.CropTex;
    public Texture? GetBodyTextureWithUnitId(long unitId) => GetHandleWithUnitId(unitId)?.BodyTex;
    public Material? GetGlintMaterialWithUnitId(long unitId) => GetHandleWithUnitId(unitId)?.GlintMat;

    /// <summary>A bundle that nobody knows is never loaded and its callback never called.</summary>
    public void RequestCardTex(IllustHandle? handle, Action<IllustHandle>? callback = null) => NotBuilt.Answer();
    public void RequestGlintMat(IllustHandle? handle, Action<IllustHandle>? callback = null) => NotBuilt.Answer();
    public void RequestBodyTex(IllustHandle? handle, Action<IllustHandle>? callback = null) => NotBuilt.Answer();

    /// <summary>Works once a frame, whoever calls. True while something loads.</summary>
    public bool Tick() => NotBuilt.Answer(false);

    /// <summary>A copy of a material, from the pool when one is free.</summary>
    public Material NewMaterial(Material material) => NotBuilt.Answer(material);
    public Material? NewMaterialWithUnitId(long unitId) => NotBuilt.Answer<Material>();
    public void DelMaterial(Material? material) => NotBuilt.Answer();
    public void Reset() => NotBuilt.Answer();
}

/// <summary>Holds the one kit and ticks it.</summary>
public sealed class IllustManager : Singleton<IllustManager>
{
    [Scene] private IllustKit? _kit;

    public static IllustKit? Kit => Instance?._kit;
}
