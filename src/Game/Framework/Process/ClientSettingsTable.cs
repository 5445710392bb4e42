namespace Client.DataModel.Settings;

/// <summary>One environment: what it is called and where its servers are.</summary>
public sealed class ClientSettingsRecord
{
    public int Id;
    public string DisplayName = "";
    /// <summary>Stands before the keys of stored preferences, so that environments don't share them.</summary>
    public string DriveLetter = "";
    public string AssetBundleServerRoot = "";
    public string HtmlServerRoot = "";
}

/// <summary>The environments that come with the program.</summary>
public sealed class ClientSettingsTable : Asset
{
    private Dictionary<int, ClientSettingsRecord>? _map;

    public List<ClientSettingsRecord> Records { get; init; } = [];
    public int Count => Records.Count;
    public Dictionary<int, ClientSettingsRecord> Map => _map ??= Records.DistinctBy(r => r.Id).ToDictionary(r => r.Id);
    public ClientSettingsRecord? this[int id] => Map.GetValueOrDefault(id);

    public void Sort() => Stable.Sort(Records, r => r.Id);
}
