using Plinth.AssetBundles;

namespace Client.Scripts;

/// <summary>One illustration, shared by all cards that show it: prints of a card, special ones too, have the same.</summary>
public sealed class IllustHandle(long illustNo)
{
    private readonly Load _card = new(), _glint = new(), _body = new();

    public IllustHandle() : this(0) { }

    /// <summary>A load under way, and the callbacks that wait for its end.</summary>
    private sealed class Load
    {
        private LoadAssetOperation? _op;
        private Action<IllustHandle>? _told;

        public bool Running => _op != null;

        public void Begin(LoadAssetOperation op, Action<IllustHandle>? told) => (_op, _told) = (op, told);

        /// <summary>A file that can't be read leaves the picture empty: those who wait go on without it.</summary>
        public void Tick(IllustHandle handle, Action<LoadAssetOperation> take)
        {
            if (_op is not { } op || (!op.IsDone && !op.HasError)) return;
            if (!op.HasError) take(op);
            var told = _told;
            AssetBundleManager.ReleaseOperation(op);
            (_op, _told) = (null, null);
            told?.Invoke(handle);
        }

        public void Reset()
        {
            if (_op != null) AssetBundleManager.RejectLoadOperation(_op);
            (_op, _told) = (null, null);
        }
    }

    public long IllustNo { get; } = illustNo;
    /// <summary>The base card's id, from which all names come.</summary>
    public long UnitId { get; } = illustNo * 10 + 1;
    public int ReferencedCount { get; private set; } = 1;
    public Texture? CardTex { get; private set; }
    public Texture? CropTex { get; private set; }
    public Texture? BodyTex { get; private set; }
    public Material? GlintMat { get; private set; }
    public bool IsValid => ReferencedCount > 0;
    public bool IsLoading => _card.Running || _glint.Running || _body.Running;
    public bool IsCardTexReady => CardTex != null && CropTex != null;
    public bool IsGlintMatReady => GlintMat != null;
    public bool IsBodyTexReady => BodyTex != null;

    public void Lock() => ReferencedCount++;
    public void Unlock() => ReferencedCount--;

    public void RequestCardTex(Action<IllustHandle>? onLoaded) =>
        Request(_card, CardTex != null || CropTex != null, GameData.UnitIdToCardAssetBundleName(UnitId), LoadAll, onLoaded);

    public void RequestGlintMat(Action<IllustHandle>? onLoaded) =>
        Request(_glint, GlintMat != null, GameData.UnitIdToGlintAssetBundleName(UnitId), LoadGlint, onLoaded);

    public void RequestBodyTex(Action<IllustHandle>? onLoaded) =>
        Request(_body, BodyTex != null, GameData.UnitIdToBodyAssetBundleName(UnitId), LoadAll, onLoaded);

    public void Tick()
    {
        _card.Tick(this, op => (CardTex, CropTex) = (Find(op, GameData.UnitIdToCardTextureName(UnitId)), Find(op, GameData.UnitIdToCropTextureName(UnitId))));
        _glint.Tick(this, op => GlintMat = op.GetAsset<Material>());
        _body.Tick(this, op => BodyTex = op.GetAsset<Texture>());
    }

    public void Reset()
    {
        foreach (var load in new[] { _card, _glint, _body }) load.Reset();
        ReferencedCount = 0;
        (CardTex, CropTex, BodyTex, GlintMat) = (null, null, null, null);
    }

    /// <summary>A request while the same one is running changes nothing. An unknown bundle is never loaded, and its callback never called.</summary>
    private void Request(Load load, bool there, string bundle, Func<string, LoadAssetOperation> begin, Action<IllustHandle>? onLoaded)
    {
        if (load.Running) return;
        if (there) onLoaded?.Invoke(this);
        else if (AssetBundleManager.ContainsInCatalog(bundle)) load.Begin(begin(bundle), onLoaded);
    }

    private static LoadAllAssetsOperation LoadAll(string bundle) => AssetBundleManager.LoadAllAssetsAsync(bundle);

    private LoadAssetOperation LoadGlint(string bundle) =>
        AssetBundleManager.LoadAssetAsync<Material>(bundle, GameData.UnitIdToGlintMaterialName(UnitId));

    private static Texture? Find(LoadAssetOperation op, string name) => op.GetAllAssets()!.OfType<Texture>().FirstOrDefault(t => t.Name == name);
}

public sealed class IllustHandleMapPair : InspectableKvp<long, IllustHandle>;
public sealed class IllustHandleMap : InspectableMap<long, IllustHandle, IllustHandleMapPair>;
