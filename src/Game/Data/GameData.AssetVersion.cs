using Plinth.AssetBundles;

namespace Client.DataModel;

/// <summary>Which version of the content is on this machine, and which the server has.</summary>
public sealed partial class GameData
{
    public static string PrefsKeyOfAssetVersion => PrefsKeyWithEnvironment("AssetVersion");

    /// <summary>The newest version that the server has named in this run; empty until then.</summary>
    public static string LatestAssetVersion { get; set; } = "";
    public static bool IsAssetDownloaded => GetAssetVersion() != "";

    public static string GetAssetVersion() => GetPrefsString(PrefsKeyOfAssetVersion, "") is not "Null" and var version ? version : "";
    public static void SetAssetVersion(string version) => SetPrefsString(PrefsKeyOfAssetVersion, version);

    public static bool IsAssetVersionChanged() => !AssetBundleManager.IsSimulate && IsAssetVersionChanged(out _);

    public static bool IsAssetVersionChanged(out string version)
    {
        version = LatestAssetVersion != "" ? LatestAssetVersion : GetAssetVersion();
        return version != GetAssetVersion();
    }
}
