using Plinth.AssetBundles;

namespace Sixfold.Game.Boot;

internal static class AssetsWord
{
    [ScriptWord("assets", "URL: until the next start, files come from there; what isn't on this machine has to be asked for")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        AssetBundleManager.SetSourceAssetBundleUri(line.Arg(0));
        yield break;
    }
}
