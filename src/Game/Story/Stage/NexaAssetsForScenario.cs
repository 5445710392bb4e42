using Plinth.AssetBundles;

namespace Scenario;

/// <summary>Finds the game's figures and faces for stories: z2e_SKIN and fs_SKIN.</summary>
public sealed class NexaAssetsForScenario : Component
{
    /// <summary>What faces are framed by.</summary>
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

/// <summary>A fighter's figure.</summary>
public sealed class Puppet2dForScenario(ScenarioFiles files, AssetFileInfo info, ScenarioSetting? setting) : BundleFile(files, info, setting)
{
    protected override LoadAssetOperation Begin() =>
        AssetBundleManager.LoadAssetAsync<SceneObject>(GameData.FightSkinIdToPuppet2DAssetBundleName(SkinOf(FileInfo)), "z2e");

    /// <summary>0 for a name without a number.</summary>
    internal static long SkinOf(AssetFileInfo file) =>
        long.TryParse(Path.GetFileNameWithoutExtension(file.FileName).Split('_').ElementAtOrDefault(1), out var skin) ? skin : 0;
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
