using Client.Scenes.BootUp;

namespace Sixfold.Game.Boot;

internal static class Begin
{
    [ScriptWord("begin", "SCENE: from now on, starts and resets lead there")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        SceneBootUp.FirstScene = line.Arg(0);
        yield break;
    }
}
