using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>A cue of a cue sheet. The sheet is registered as long as the story needs it.</summary>
public sealed class MiddlewareAssetFile(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting, MiddlewareLeForScenario owner)
    : AssetFile(files, info, setting)
{
    public MiddlewareLeForScenario MiddlewareLeForScenario => owner;
    public SoundSetting? SoundSetting => SettingData as SoundSetting;
    public string CueName { get; } = Path.GetFileNameWithoutExtension(info.FileName);
    public string CueSheet { get; } = setting is SoundSetting { CueSheet: not "" } sound ? sound.CueSheet : owner.DefaultQueSheet;

    private CueRecord? _registered;

    public override bool CheckCacheOrLocal() => true;

    /// <summary>A missing sheet is silent; the story continues.</summary>
    public override IEnumerator LoadAsync(Action onComplete, Action onFailed)
    {
        var waves = CueSheet + ".awb";
        CueManager.Register(CueSheet, CueSheet + ".acb", CueManager.ExistsFile(GameData.ToCueSheetAssetBundlePath(waves)) ? waves : null);
        _registered = CueManager.CueMap[CueSheet];
        IsLoadEnd = true;
        onComplete();
        yield break;
    }

    /// <summary>A scene that was left has already released all its references.</summary>
    public override void Unload()
    {
        if (IsLoadEnd && _registered != null && _registered == CueManager.CueMap[CueSheet]) CueManager.Unregister(CueSheet);
        IsLoadEnd = false;
    }
}
