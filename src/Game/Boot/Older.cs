using System.Security.Cryptography;
using Client.Scenes.BootUp;
using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

/// <summary>Puts the player's machine back into the state before an update.</summary>
internal static class Older
{
    private const string Tables = "required/clienttables";

    [ScriptWord("older", "TABLE: at the title; turns the downloaded files into an older version, which doesn't have this table yet")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        var device = new DownloadContext();
        var catalog = device.ClientCatalog;
        if (catalog[Tables] is not { } tables) throw new ScriptFailure("nothing is downloaded yet");
        var entries = BundleFile.Read(File.ReadAllBytes(device.DownloadRoot + tables.Hash), out var name);
        var older = BundleFile.Write(name, [.. entries.Where(entry => entry.Name != line.Arg(0))]);
        var version = FileNames.Md5HashToString(MD5.HashData(older));
        File.WriteAllBytes(device.DownloadRoot + version, older);
        catalog[Tables] = new(Tables, version, older.Length, tables.InstallType, tables.LoadingType);
        AssetBundleManager.SaveAssetCatalog(catalog, device.DownloadRoot + FileNames.OfCatalog(version));
        GameData.SetAssetVersion(version);
        yield break;
    }
}
