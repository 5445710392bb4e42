namespace Plinth.Media.Middleware;

/// <summary>The cue sheets in use, counted. A scene takes a snapshot when it starts and restores it when it leaves.</summary>
public sealed class CueManager : Singleton<CueManager>
{
    static CueManager() => World.Resetting += () =>
    {
        CueMap.Clear();
        Snapshot.Clear();
        AcfRegistered = false;
    };

    /// <summary>Sheets are there as soon as they are registered; only their waves may still be loading.</summary>
    public static bool IsLoading => false;
    public static bool IsReady => !IsLoading;
    public static CueMap CueMap { get; } = new();
    public static CueMap Snapshot { get; } = new();
    public static bool AcfRegistered { get; private set; }

    public static Sheet? GetCueSheet(string cueSheetName) => Sheets.Get(cueSheetName);
    public static bool ExistsCueSheet(string cueSheetName) => GetCueSheet(cueSheetName) != null;
    public static bool ExistsCue(string cueSheetName, string cueName) => GetCueSheet(cueSheetName)?.Has(cueName) == true;

    /// <summary>Our settings file is empty: there is nothing to read.</summary>
    public static void RegisterAcfWithPath(string acfPath) => AcfRegistered = true;
    public static void UnregisterAcf() => AcfRegistered = false;

    /// <summary>File names of downloaded sheets.</summary>
    public static void Register(string name, string acbPath, string? awbPath = null) =>
        RegisterWithFullPath(
            name, GameData.ToCueSheetAssetBundlePath(acbPath), string.IsNullOrEmpty(awbPath) ? awbPath : GameData.ToCueSheetAssetBundlePath(awbPath));

    /// <summary>Whole paths, or relative ones in the shipped content. A sheet whose files are missing isn't registered.</summary>
    public static void RegisterWithFullPath(string name, string acbPath, string? awbPath = null)
    {
        if (string.IsNullOrEmpty(acbPath) || !CanBe(acbPath) || !(string.IsNullOrEmpty(awbPath) || CanBe(awbPath))) return;
        if (CueMap.AddCue(name, acbPath, awbPath)) Load(name);
    }

    public static void Register(string name, byte[] acbData, string? awbName = null)
    {
        if (CueMap.AddCue(name, acbData, awbName)) Load(name);
    }

    /// <summary>Only makes sure that the sheet is there, without counting a reference.</summary>
    public static void AddCueSheetWithCueSheetName(string sheetName)
    {
        if (ExistsCueSheet(sheetName)) return;
        var waves = GameData.ToCueSheetAssetBundlePath(sheetName + ".awb");
        RegisterWithFullPath(sheetName, GameData.ToCueSheetAssetBundlePath(sheetName + ".acb"), ExistsFile(waves) ? waves : null);
    }

    public static void Unregister(string name)
    {
        if (CueMap.RemoveCue(name)) Sheets.Remove(name);
    }

    public static void ReleaseAll()
    {
        foreach (var pair in CueMap.GetList()) Sheets.Remove(pair.Key);
        CueMap.Clear();
        Snapshot.Clear();
        UnregisterAcf();
    }

    public static CueMap TakeSnapshot()
    {
        var taken = new CueMap();
        Snapshot.Clear();
        foreach (var pair in CueMap.GetList())
        {
            var record = pair.Value.Clone();
            Snapshot.Add(pair.Key, record);
            taken.Add(pair.Key, record);
        }

        Snapshot.Sync();
        taken.Sync();
        return taken;
    }

    /// <summary>
    /// Restores a snapshot, or the latest: sheets registered since then are removed, whatever their count, and dropped ones come back. This uses it up.
    /// </summary>
    public static void RestoreSnapshot(CueMap? snapshot = null)
    {
        snapshot ??= Snapshot;
        foreach (var pair in CueMap.GetList())
            if (!snapshot.ContainsKey(pair.Key)) Sheets.Remove(pair.Key);
        foreach (var pair in snapshot.GetList())
            if (!CueMap.ContainsKey(pair.Key)) pair.Value.Load();
        CueMap.Clear();
        foreach (var pair in snapshot.GetList()) CueMap.Add(pair.Key, pair.Value);
        CueMap.Sync();
        snapshot.Clear();
    }

    public static bool ExistsFile(string filePath) => FileHelper.ExistsFileAt(filePath);

    protected override void OnCreate() => Persist();

    private static bool CanBe(string path) => ExistsFile(path) || !Path.IsPathRooted(path);

    /// <summary>A sheet that can't be read isn't kept, or a later, intact file of that name would never be loaded.</summary>
    private static void Load(string name)
    {
        if (!CueMap[name]!.Load()) CueMap.RemoveCue(name);
    }
}
