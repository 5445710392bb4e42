using Plinth.AssetBundles;

namespace Scenario;

/// <summary>Finds the game's figures and faces for stories: z2e_SKIN and fs_SKIN.</summary>
public sealed class NexaAssetsForScenario : Component
{
    /// <summary>The frame around faces.</summary>
    [Scene] public SceneObject? FacialFramePrefab;

    public void FindAsset(ScenarioFiles files, AssetFileInfo file, ScenarioSetting? setting, ref AssetFile? asset)
    {
        asset = null;
        var name = Path.GetFileName(file.FileName);
        if (file.FileType != AssetFileType.EngineObject || setting is not GraphicSetting graphic) return;
        if (graphic.FileType == "Custom" && (name.StartsWith("z2e_", StringComparison.Ordinal) || name.StartsWith("ll2d_", StringComparison.Ordinal)))
            asset = new Puppet2dForScenario(files, file, setting);
        if (graphic.FileType == "Facial" && name.StartsWith("fs_", StringComparison.Ordinal))
            asset = new FacialSkinForScenario(files, file, setting, FacialFramePrefab);
    }

    protected override void OnCreate() => Object.All<ScenarioEngine>(Reach.Above, true)[0].Files.FindAsset.Add(FindAsset);
}

/// <summary>A fighter's figure; or one that comes with the program: z2e_local_PATH, with commas where the path has slashes.</summary>
public sealed class Puppet2dForScenario(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting) : BundleFile(files, info, setting)
{
    public override IEnumerator LoadAsync(Action onComplete, Action onFailed)
    {
        if (WordsOf(FileInfo) is not [_, "local", var path, ..]) return base.LoadAsync(onComplete, onFailed);
        Loaded = Layouts.Shipped(path.Replace(',', '/'));
        (IsLoadEnd, IsLoadError) = (Loaded != null, Loaded == null);
        if (IsLoadError) onFailed();
        return Array.Empty<object>().GetEnumerator();
    }

    protected override LoadAssetOperation Begin() =>
        AssetBundleManager.LoadAssetAsync<SceneObject>(GameData.FightSkinIdToPuppet2DAssetBundleName(SkinOf(FileInfo)), "z2e");

    /// <summary>0 for a name without a number.</summary>
    internal static long SkinOf(AssetFileInfo file) =>
        long.TryParse(WordsOf(file).ElementAtOrDefault(1), out var skin) ? skin : 0;

    private static string[] WordsOf(AssetFileInfo file) => Path.GetFileNameWithoutExtension(file.FileName).Split('_');
}

/// <summary>A fighter's face.</summary>
public sealed class FacialSkinForScenario(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting, SceneObject? facialFramePrefab)
    : BundleFile(files, info, setting)
{
    public SceneObject? FacialFramePrefab => facialFramePrefab;

    protected override LoadAssetOperation Begin()
    {
        var skin = Puppet2dForScenario.SkinOf(FileInfo);
        return AssetBundleManager.LoadAssetAsync<SceneObject>(GameData.FightSkinIdToAssetBundleName(skin), GameData.FightSkinIdToFaceAssetName(skin));
    }
}
