namespace Client.Scenes.Menus;

/// <summary>The packs on sale, and the one that the player looks at.</summary>
public sealed class ModelOpenPack : ModelMenuBase
{
    /// <summary>From 1.</summary>
    public int CurrentPackPage { get; set; } = 1;
    /// <summary>In the order in which they are shown.</summary>
    public List<OpenPackRecord> PackRecords { get; } = [];
    /// <summary>The films of all packs, by their number.</summary>
    public Dictionary<long, MovieInfo> MovieInfos { get; } = [];
    public OpenPackRecord CurrentPackRecord => GetPackRecord(CurrentPackPage);

    /// <summary>An empty one for a page that isn't there.</summary>
    public OpenPackRecord GetPackRecord(int page) => PackRecords.ElementAtOrDefault(page - 1) ?? new();
    public void AddPackRecord(OpenPackRecord pack) => PackRecords.Add(pack);

    /// <summary>Packs may share a film.</summary>
    public void AddMovieInfos(OpenPackRecord pack)
    {
        foreach (var record in pack.MovieRecords) MovieInfos.TryAdd(record.MovieId, new(record));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PackRecords.Clear();
        MovieInfos.Clear();
    }
}
