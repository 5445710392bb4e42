namespace Scenario;

/// <summary>Supplies the file for a setting, or leaves it to others.</summary>
public delegate void FindAssetHook(ScenarioFiles files, AssetFileInfo file, ScenarioSetting? setting, ref AssetFile? asset);

/// <summary>All files that the story has requested. They load side by side, and stay until the story ends.</summary>
public sealed class ScenarioFiles
{
    private readonly Dictionary<ScenarioSetting, AssetFile?> _files = [];
    private readonly List<IEnumerator> _loading = [];

    /// <summary>Each hook starts without a file, and the first one that supplies it counts: their order doesn't matter.</summary>
    public List<FindAssetHook> FindAsset { get; } = [];
    public bool IsLoading => _loading.Count > 0;

    public AssetFile? Load(ScenarioSetting setting)
    {
        if (_files.TryGetValue(setting, out var known)) return known;
        var file = _files[setting] = Find(setting);
        if (file == null) Log.Warn($"The story's '{setting.Label}' can't be shown: nobody knows the file '{setting.FileName}'");
        else
        {
            // Some files are ready at once.
            var loading = file.LoadAsync(() => { }, () => Log.Warn($"The story's '{setting.Label}' is missing: '{setting.FileName}' can't be loaded"));
            if (loading.MoveNext()) _loading.Add(loading);
        }

        return file;
    }

    /// <summary>The file has loaded, or never will.</summary>
    public bool IsReady(ScenarioSetting setting) => Load(setting) is not { } file || file.IsReady;

    public T? Get<T>(ScenarioSetting? setting) where T : AssetFile => setting != null && Load(setting) is T { IsLoadEnd: true } file ? file : null;

    public void Tick()
    {
        for (var i = 0; i < _loading.Count; i++)
            if (!_loading[i].MoveNext()) _loading.RemoveAt(i--);
    }

    public void Clear()
    {
        foreach (var file in _files.Values) file?.Unload();
        _files.Clear();
        _loading.Clear();
    }

    private AssetFile? Find(ScenarioSetting setting)
    {
        var info = new AssetFileInfo(setting.FileName, setting is SoundSetting ? AssetFileType.Sound : AssetFileType.EngineObject);
        foreach (var hook in FindAsset)
        {
            AssetFile? found = null;
            hook(this, info, setting, ref found);
            if (found != null) return found;
        }

        return setting is not GraphicSetting graphic ? null : graphic.FileType switch
        {
            "Place" or "Thing" => new PlaceFile(this, info, setting),
            "Video" => new FilmData(this, info, setting),
            _ => null,
        };
    }
}
