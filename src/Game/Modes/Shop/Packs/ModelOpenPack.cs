using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>The packs on sale, and the one that the player looks at.</summary>
public sealed class ModelOpenPack : ModelMenuBase
{
    /// <summary>The page of the pack in view, from 1.</summary>
    public int CurrentPackPage { get; set; } = 1;
    /// <summary>The packs in the order in which they are shown.</summary>
    public List<OpenPackRecord> PackRecords { get; } = [];
    /// <summary>The films of all packs, by their number.</summary>
    public Dictionary<long, MovieInfo> MovieInfos { get; } = [];
    public OpenPackRecord CurrentPackRecord => GetPackRecord(CurrentPackPage);

    /// <summary>The pack on a page; an empty one if there is no such page.</summary>
    public OpenPackRecord GetPackRecord(int page) => PackRecords.ElementAtOrDefault(page - 1) ?? new();
    public void AddPackRecord(OpenPackRecord pack) => PackRecords.Add(pack);

    /// <summary>Adds a pack's films. Packs may share one.</summary>
    public void AddMovieInfos(OpenPackRecord pack)
    {
        foreach (var record in pack.MovieRecords) MovieInfos.TryAdd(record.MovieId, new(record));
    }

    public void Keep(OpenPackRecord pack, Texture? picture)
    {
        if (picture != null && !TextureMap.ContainsKey(pack.PictureName(picture.Name))) TextureMap.Add(pack.PictureName(picture.Name), picture);
    }

    /// <summary>Loads the inside in advance, because the player may be about to open the pack in view.</summary>
    public void ExpectInside()
    {
        if (LacksInside) AssetBundleManager.LoadAhead(CurrentPackRecord.BannerAssetBundleName);
    }

    /// <summary>Loads the seal and the flaps of the pack in view, which are only needed when it's opened.</summary>
    public IEnumerator CoTakeInside()
    {
        var pack = CurrentPackRecord;
        if (!LacksInside) yield break;
        yield return AssetBundleManager.CoTakeAll(pack.BannerAssetBundleName, pictures =>
        {
            foreach (var picture in pictures.OfType<Texture>()) Keep(pack, picture);
        });
    }

    private bool LacksInside => CurrentPackRecord.BannerAssetBundleName != "" && !TextureMap.ContainsKey(CurrentPackRecord.PictureName(OpenPackRecord.Opened));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PackRecords.Clear();
        MovieInfos.Clear();
    }
}
