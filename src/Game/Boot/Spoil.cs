using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

/// <summary>Damages data as a bad disk would: a downloaded file gets a wrong first byte, a preference loses its last character, the rest is cut off.</summary>
internal static class Spoil
{
    [ScriptWord("spoil", "NAME: damages the downloaded file or the preference of that name; 'result' is the result that is still to be shown, 'fight' the interrupted fight, 'movies/FILE' a pack's film")]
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
        // An open bundle never reads its file again, and it stays open for a while after its last use.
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
