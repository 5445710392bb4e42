namespace Plinth.AssetBundles;

/// <summary>The downloadable files of the asset server by name, or what a device's download folder holds of them.</summary>
public sealed class AssetCatalog
{
    public const int Complete = 1;
    public const int Restore = 2;

    public string Version = "";
    public int Status;
    public Dictionary<string, AssetInfo> Items = [];

    public AssetInfo? this[string key]
    {
        get => Items.GetValueOrDefault(key);
        set => Items[key] = value!;
    }

    public int Count => Items.Count;
    public bool IsEmpty => Count < 1;
    public bool NeedsRestore => Status == Restore;
    public Dictionary<string, AssetInfo>.KeyCollection Keys => Items.Keys;
    public Dictionary<string, AssetInfo>.ValueCollection Values => Items.Values;

    public void Add(AssetInfo item) => Items.Add(item.Name, item);
    public void Remove(AssetInfo info) => Items.Remove(info.Name);
    public void Remove(string key) => Items.Remove(key);
    public bool Contains(string key) => Items.ContainsKey(key);
    public AssetInfo? FindWithHash(string hash) => Items.Values.FirstOrDefault(i => i.Hash == hash);

    /// <summary>
    /// What to fetch and what to delete so that the folder holds what <paramref name="newCatalog"/> lists. A changed file is in both lists.
    /// Passing the same catalogue twice checks the folder against it. True when there is anything to do.
    /// </summary>
    public static bool Diff(string downloadRoot, AssetCatalog oldCatalog, AssetCatalog newCatalog, List<AssetInfo> addAssets, List<AssetInfo> deletedAssets)
    {
        addAssets.Clear();
        deletedAssets.Clear();
        oldCatalog.ResetMark();
        newCatalog.ResetMark();
        foreach (var (name, info) in newCatalog.Items)
        {
            var item = oldCatalog[name];
            if (item == null) addAssets.Add(new(info));
            else if (item.Hash == info.Hash && SizeOf(downloadRoot + item.Hash) == info.Size) item.Mark = true;
            else addAssets.Add(info);
        }

        deletedAssets.AddRange(oldCatalog.Values.Where(i => !i.Mark));
        return addAssets.Count + deletedAssets.Count > 0;
    }

    private static long SizeOf(string path) => new FileInfo(path) is { Exists: true } file ? file.Length : 0;

    private void ResetMark()
    {
        foreach (var item in Items.Values) item.Mark = false;
    }
}
