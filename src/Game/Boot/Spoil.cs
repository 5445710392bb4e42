using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

/// <summary>Damages what lies on this machine as a bad disk would: of a file one byte changes, the size stays; of a note half is lost.</summary>
internal static class Spoil
{
    [ScriptWord("spoil", "NAME: damages the downloaded file of that name in the catalogue, or what the device has noted under it; 'result' is the one that waits to be seen")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        var note = GameData.PrefsKeyWithEnvironment(line.Arg(0));
        if (Prefs.Has(note))
        {
            Prefs.Set(note, Prefs.GetText(note)[..^1]);
            yield break;
        }

        if (line.Arg(0) == "result")
        {
            File.WriteAllBytes(GameData.KeptResultPath, File.ReadAllBytes(GameData.KeptResultPath)[..20]);
            yield break;
        }

        if (!AssetBundleManager.ExistsFileWithName(line.Arg(0))) throw new ScriptFailure($"'{line.Arg(0)}' isn't downloaded");
        using var file = File.OpenWrite(AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash(line.Arg(0)));
        file.WriteByte(0);
        yield break;
    }
}
