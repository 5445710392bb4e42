using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

internal static class AssetsWord
{
    [ScriptWord("assets", "URL: until the next start, files are downloaded from there; unless it is on this machine, the player is asked first")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        AssetBundleManager.SetSourceAssetBundleUri(line.Arg(0));
        yield break;
    }
}
