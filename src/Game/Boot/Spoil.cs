using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

/// <summary>Damages a downloaded file as a bad disk would: one byte changes, the size stays.</summary>
internal static class Spoil
{
    [ScriptWord("spoil", "NAME: damages the downloaded file of that name in the catalogue")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        if (!AssetBundleManager.ExistsFileWithName(line.Arg(0))) throw new ScriptFailure($"'{line.Arg(0)}' isn't downloaded");
        using var file = File.OpenWrite(AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash(line.Arg(0)));
        file.WriteByte(0);
        yield break;
    }
}
