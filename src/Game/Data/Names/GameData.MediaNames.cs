using Plinth.AssetBundles;

namespace Client.DataModel;

/// <summary>Where sounds and films are. Downloaded files are named after the hash that the catalogue has for them.</summary>
public sealed partial class GameData
{
    /// <summary>Empty when the catalogue doesn't list the sheet.</summary>
    public static string ToCueSheetAssetBundlePath(string cueSheetName) => DownloadedFile("atom/" + cueSheetName);
    public static string ToMovieAssetBundlePath(string movieName) => DownloadedFile("mana/" + movieName);

    public static string ToCueSheetAssetBundlePathForScenario(string cueSheetName) => AssetBundleManager.DownloadClientPath + "scenario/sounds/" + cueSheetName;
    public static string ToMovieAssetBundlePathForScenario(string movieName) => AssetBundleManager.DownloadClientPath + "scenario/movies/" + movieName;
    public static string ToCueSheetAssetBundleUriForScenario(string cueSheetName) => AssetBundleManager.DownloadServerUri + "scenario/sounds/" + cueSheetName;
    public static string ToMovieAssetBundleUriForScenario(string movieName) => AssetBundleManager.DownloadServerUri + "scenario/movies/" + movieName;

    private static string DownloadedFile(string name) =>
        AssetBundleManager.GetMd5Hash(name) is { Length: > 0 } hash ? AssetBundleManager.DownloadClientPath + hash : "";
}
