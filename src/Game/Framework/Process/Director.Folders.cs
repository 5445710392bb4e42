using Plinth.AssetBundles;

namespace Plinth.Foundation;

/// <summary>The program's folders. Names in them are lower case.</summary>
public sealed partial class Director
{
    /// <summary>What is kept for the player.</summary>
    public static string RelativeToDocumentPath(string path) => Join(Loop.Host.DataFolder, path);
    /// <summary>What may be lost at any time.</summary>
    public static string RelativeToCachePath(string path) => Join(Path.GetTempPath(), path);
    /// <summary>What comes with the program.</summary>
    public static string RelativeToStreamingAssetsPath(string path) => Join(Loop.Host.ContentFolder, path);
    /// <summary>What the asset server has for this program.</summary>
    public static string RelativeToAssetBundlePath(string path) => Join(AssetBundleServerRoot + AssetBundleManager.Platform, path);

    public static string RelativeToDocumentUri(string path) => new Uri(RelativeToDocumentPath(path)).AbsoluteUri;
    public static string RelativeToStreamingAssetsUri(string path) => new Uri(RelativeToStreamingAssetsPath(path)).AbsoluteUri;

    private static string Join(string folder, string path) => $"{folder.TrimEnd('/')}/{path.ToLowerInvariant()}";
}
