namespace Client.Scenes.Menus;

/// <summary>The packs on sale, and the one that the player looks at.</summary>
public sealed partial class ModelOpenPack : ModelMenuBase
{
    /// <summary>From 1.</summary>
    public int CurrentPackPage { get; set; } = 1;
    /// <summary>In the order in which they are shown.</summary>
    public List<OpenPackRecord> PackRecords { get; } = [];
    public OpenPackRecord CurrentPackRecord => GetPackRecord(CurrentPackPage);

    /// <summary>An empty one for a page that isn't there.</summary>
    public OpenPackRecord GetPackRecord(int page) => PackRecords.ElementAtOrDefault(page - 1) ?? new();
    public void AddPackRecord(OpenPackRecord pack) => PackRecords.Add(pack);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PackRecords.Clear();
    }
}
