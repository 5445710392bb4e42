using Plinth.AssetBundles;

namespace Scenario;

public enum AssetFileType { Text, Texture, Sound, EngineObject }

public sealed record AssetFileInfo(string FileName, AssetFileType FileType);

/// <summary>A file that a book needs. To wait for it, check <see cref="IsReady"/>: not every way of loading calls back.</summary>
public abstract class AssetFile(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting)
{
    public ScenarioFiles Files => files;
    public AssetFileInfo FileInfo => info;
    public ScenarioSetting? SettingData => setting;

    /// <summary>The loaded object, if it is a single one.</summary>
    public EngineObject? Loaded { get; protected set; }
    public bool IsLoadEnd { get; protected set; }
    public bool IsLoadError { get; protected set; }
    public bool IsReady => IsLoadEnd || IsLoadError;

    /// <summary>Whether nothing has to be downloaded first.</summary>
    public virtual bool CheckCacheOrLocal() => false;
    public abstract IEnumerator LoadAsync(Action onComplete, Action onFailed);
    public abstract void Unload();
}

/// <summary>A file from a bundle.</summary>
public abstract class BundleFile(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting) : AssetFile(files, info, setting)
{
    private LoadAssetOperation? _load;

    protected abstract LoadAssetOperation? Begin();
    protected virtual void Take(LoadAssetOperation load) => Loaded = load.GetAsset<EngineObject>();

    public override IEnumerator LoadAsync(Action onComplete, Action onFailed)
    {
        _load = Begin();
        while (_load is { IsDone: false, HasError: false }) yield return null;
        if (_load is not { IsDone: true })
        {
            onFailed();
            IsLoadError = true;
            yield break;
        }

        // The bundle stays open: a figure's motions are in another one, which would close with it.
        Take(_load);
        onComplete();
        IsLoadEnd = true;
    }

    public override void Unload()
    {
        if (_load != null) AssetBundleManager.ReleaseOperation(_load);
        (_load, Loaded, IsLoadEnd) = (null, null, false);
    }
}

/// <summary>The sheets of a place, the sky first; or the single sheet of a thing.</summary>
public sealed class PlaceFile(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting) : BundleFile(files, info, setting)
{
    public Texture[] Sheets { get; private set; } = [];

    protected override LoadAssetOperation Begin() =>
        AssetBundleManager.LoadAllAssetsAsync($"{(SettingData is GraphicSetting { FileType: "Thing" } ? "thing" : "place")}/{FileInfo.FileName}");
    protected override void Take(LoadAssetOperation load) =>
        Sheets = [.. (load.GetAllAssets() ?? []).OfType<Texture>().OrderBy(t => t.Name, StringComparer.Ordinal)];
}

/// <summary>The bytes of a film.</summary>
public sealed class FilmData(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting) : AssetFile(files, info, setting)
{
    public override IEnumerator LoadAsync(Action onComplete, Action onFailed)
    {
        var path = GameData.ToMovieAssetBundlePath(FileInfo.FileName);
        var reading = Background.Run("film " + FileInfo.FileName, () => Sixfold.Engine.Files.ReadPart(path, 0));
        while (!reading.Done) yield return null;
        if (reading.Result != null) Loaded = new TextAsset("", reading.Result);
        (IsLoadEnd, IsLoadError) = (reading.Error == null, reading.Error != null);
        if (IsLoadEnd) onComplete();
        else onFailed();
    }

    public override void Unload() => (Loaded, IsLoadEnd) = (null, false);
}
