using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

/// <summary>Damages what lies on this machine as a bad disk would: of a file one byte changes, the size stays; of a note half is lost.</summary>
internal static class Spoil
{
    [ScriptWord("spoil", "NAME: damages the downloaded file of that name in the catalogue, or what the device has noted under it; 'result' is the one that waits to be seen, 'fight' the interrupted one, 'movies/FILE' a pack's film")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        var note = GameData.PrefsKeyWithEnvironment(line.Arg(0));
        if (Prefs.Has(note))
        {
            Prefs.Set(note, Prefs.GetText(note)[..^1]);
            yield break;
        }

        if (KeptUnder(line.Arg(0)) is { } kept)
        {
            File.WriteAllBytes(kept, File.ReadAllBytes(kept)[..20]);
            yield break;
        }

        if (!AssetBundleManager.ExistsFileWithName(line.Arg(0))) throw new ScriptFailure($"'{line.Arg(0)}' isn't downloaded");
        // An open bundle never reads its file again: it stays open for a while after its last holder.
        for (var left = AssetBundleManager.KeepSeconds + 1; left > 0 && AssetBundleManager.IsLoadedAssetBundle(line.Arg(0)); left -= Clock.RealDelta)
            yield return null;
        using var file = File.OpenWrite(AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash(line.Arg(0)));
        file.WriteByte(0);
        yield break;
    }

    private static string? KeptUnder(string name) => name switch
    {
        "result" => GameData.KeptResultPath,
        "fight" => GameData.GetFightContextDataPath(SaveDataFormat.Encrypted),
        _ when name.StartsWith("movies/", StringComparison.Ordinal) => AssetBundleManager.DownloadClientPath + name,
        _ => null,
    };
}
