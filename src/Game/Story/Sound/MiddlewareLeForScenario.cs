namespace Scenario;

/// <summary>Lets the game's cue sheets play a story's sounds: supplies their files, and creates the system that plays them.</summary>
public sealed class MiddlewareLeForScenario : Component
{
    /// <summary>The cues fade by themselves, so no volume is faded here.</summary>
    [Scene] public bool EnableFadeOnData = true;
    [Scene] public bool IgnoreConfigMasterVolume = true;
    [Scene] public bool IgnoreDuckVolume = true;
    [Scene] public bool DebugLog;
    /// <summary>The cue sheet of files whose setting names none.</summary>
    [Scene] public string DefaultQueSheet = "";

    public void FindAsset(ScenarioFiles files, AssetFileInfo file, ScenarioSetting? setting, ref AssetFile? asset)
    {
        if (file.FileType == AssetFileType.Sound) asset = new MiddlewareAssetFile(files, file, setting, this);
    }

    [SceneCall] public void OnCreateSoundSystem(ScenarioSoundManager soundManager) => soundManager.System = new MiddlewareLeSoundManagerSystem(this);

    protected override void OnCreate() => Object.All<ScenarioEngine>(Reach.Above, true)[0].Files.FindAsset.Add(FindAsset);
}
