namespace Client.DataModel.Settings;

/// <summary>One environment: what it is called and where its servers are.</summary>
public sealed class ClientSettingsRecord
{
    public int Id;
    public string DisplayName = "";
    /// <summary>Put before the keys of stored preferences, so that environments don't share them.</summary>
    public string DriveLetter = "";
    public string AssetBundleServerRoot = "";
    public string HtmlServerRoot = "";
    /// <summary>Hosts whose pages may learn who is playing, because the player enters their competitions.</summary>
    public string[] CompetitionHosts = [];
}

/// <summary>The environments that come with the program, from <c>content/settings</c>.</summary>
public sealed class ClientSettingsTable(IEnumerable<ClientSettingsRecord> records)
{
    private readonly Dictionary<int, ClientSettingsRecord> _map = records.DistinctBy(r => r.Id).ToDictionary(r => r.Id);

    public int Count => _map.Count;
    public ClientSettingsRecord? this[int id] => _map.GetValueOrDefault(id);

    public static ClientSettingsTable? Read(TextAsset? asset)
    {
        if (asset == null) return null;
        return Json.Read(asset.Text) is List<object?> rows ? new(rows.OfType<JsonMap>().Select(row => new ClientSettingsRecord
        {
            Id = row.Get<int>("Id"),
            DisplayName = row.Get<string>("DisplayName"),
            DriveLetter = row.Get<string>("DriveLetter"),
            AssetBundleServerRoot = row.Get<string>("AssetBundleServerRoot"),
            HtmlServerRoot = row.Get<string>("HtmlServerRoot"),
            CompetitionHosts = row.Get<string[]>("CompetitionHosts"),
        })) : null;
    }
}
