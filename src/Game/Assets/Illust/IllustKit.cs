namespace Client.Scripts;

/// <summary>
/// The cache of card pictures. Hold a handle for each card, request what it needs, tick until nothing loads any more, read it from the handle.
/// A picture stays as long as somebody holds its handle.
/// </summary>
public sealed class IllustKit : Component
{
    private readonly List<IllustHandle> _processingHandles = [], _removed = [];
    private ulong _lastFrameCount;

    [Scene] public CardRarePreset[] RarePresets { get; private set; } = [];
    [Scene] public MaterialPool? MaterialPool { get; private set; }

    public bool IsProcessing => _processingHandles.Count > 0;
    public IllustHandleMap IllustHandleMap { get; } = new();

    /// <summary>A handle that waits to be forgotten is revived, with its pictures.</summary>
    public IllustHandle AllocHandleWithIllustNo(long illustNo)
    {
        var handle = GetHandleWithIllustNo(illustNo);
        if (handle == null)
        {
            IllustHandleMap.Add(illustNo, handle = new(illustNo), true);
            return handle;
        }

        handle.Lock();
        _removed.Remove(handle);
        return handle;
    }

    public IllustHandle AllocHandleWithUnitId(long unitId) => AllocHandleWithIllustNo(unitId / 10);

    public void ReleaseHandle(IllustHandle? handle)
    {
        if (handle == null) return;
        handle.Unlock();
        if (!handle.IsValid && !_removed.Contains(handle)) _removed.Add(handle);
    }

    public IllustHandle? GetHandleWithIllustNo(long illustNo) => IllustHandleMap[illustNo];
    public IllustHandle? GetHandleWithUnitId(long unitId) => GetHandleWithIllustNo(unitId / 10);
    public bool ContainsIllustNo(long illustNo) => GetHandleWithIllustNo(illustNo) != null;
    public bool ContainsUnitId(long unitId) => GetHandleWithUnitId(unitId) != null;

    public Texture? GetCardTextureWithIllustNO(long illustNo) => GetHandleWithIllustNo(illustNo)?.CardTex;
    public Texture? GetCropTextureWithIllustNo(long illustNo) => GetHandleWithIllustNo(illustNo)?.CropTex;
    public Texture? GetBodyTextureWithIllustNo(long illustNo) => GetHandleWithIllustNo(illustNo)?.BodyTex;
    public Material? GetGlintMaterialWithIllustNo(long illustNo) => GetHandleWithIllustNo(illustNo)?.GlintMat;
    public Texture? GetCardTextureWithUnitId(long unitId) => GetCardTextureWithIllustNO(unitId / 10);
    public Texture? GetCropTextureWithUnitId(long unitId) => GetCropTextureWithIllustNo(unitId / 10);
    public Texture? GetBodyTextureWithUnitId(long unitId) => GetBodyTextureWithIllustNo(unitId / 10);

    public void RequestCardTex(IllustHandle? handle, Action<IllustHandle>? callback = null) => Follow(handle, () => handle!.RequestCardTex(callback));
    public void RequestGlintMat(IllustHandle? handle, Action<IllustHandle>? callback = null) => Follow(handle, () => handle!.RequestGlintMat(callback));
    public void RequestBodyTex(IllustHandle? handle, Action<IllustHandle>? callback = null) => Follow(handle, () => handle!.RequestBodyTex(callback));

    /// <summary>Works only once per frame, however often it is called. True while something is loading.</summary>
    public bool Tick()
    {
        if (Director.FrameCount == _lastFrameCount) return IsProcessing;
        _lastFrameCount = Director.FrameCount;
        foreach (var handle in _processingHandles.ToArray()) handle.Tick();
        _processingHandles.RemoveAll(static handle => !handle.IsLoading);
        _removed.RemoveAll(handle => !handle.IsLoading && Forget(handle));
        return IsProcessing;
    }

    /// <summary>A copy of a material, from the pool when one is free.</summary>
    public Material NewMaterial(Material material) => MaterialPool != null ? MaterialPool.NewMaterial(material) : material.Copy();
    public Material? NewMaterialWithIllustNo(long illustNo) => GetGlintMaterialWithIllustNo(illustNo) is var glint && glint != null ? NewMaterial(glint) : null;
    public Material? NewMaterialWithUnitId(long unitId) => NewMaterialWithIllustNo(unitId / 10);
    public void DelMaterial(Material? material) => MaterialPool?.DelMaterial(material);

    public void Reset()
    {
        foreach (var pair in IllustHandleMap.GetList()) pair.Value.Reset();
        IllustHandleMap.Clear();
        MaterialPool?.Reset();
    }

    protected override void OnDestroyed() => Reset();

    private void Follow(IllustHandle? handle, Action request)
    {
        if (handle == null) return;
        request();
        if (handle.IsLoading && !_processingHandles.Contains(handle)) _processingHandles.Add(handle);
    }

    private bool Forget(IllustHandle handle)
    {
        if (handle.IsValid) return true;
        if (handle.GlintMat != null) MaterialPool?.PurgeBufferedMaterialsWithName(handle.GlintMat.Name);
        // After a reset another handle may have this number.
        if (GetHandleWithIllustNo(handle.IllustNo) == handle) IllustHandleMap.Remove(handle.IllustNo, true);
        handle.Reset();
        return true;
    }
}

/// <summary>Holds the one kit and ticks it.</summary>
public sealed class IllustManager : Singleton<IllustManager>
{
    [Scene] private IllustKit? _kit;

    public static IllustKit? Kit => Instance?._kit;

    protected override void OnCreate() => Persist();
    protected override void OnFrame() => _kit?.Tick();
}
