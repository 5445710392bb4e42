using Client.Scenes.Fight;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>What the game may ask a player, each with a made-up case: in a script <c>ask mulligan</c> opens one on the gallery's board.</summary>
public static class MadeUpQuestions
{
    private const int MaxFrames = 1200;

    /// <param name="Screen">Its layout.</param>
    /// <param name="Ask">Hands the question over; the last argument takes the answer.</param>
    public sealed record Question(string Screen, Action<SceneLayerBase, ModelFight, Action<string>> Ask);

    public static readonly Dictionary<string, Question> All = new()
    {
        ["mulligan"] = new("Fight_Mulligan", (_, _, _) => { }),
    };

    [ScriptWord("ask", "NAME: on the scene Gallery_Board, opens a screen of a fight that asks the player something, with a made-up case")]
    public static IEnumerator Ask(ScriptPlayer p, ScriptLine line)
    {
        if (!All.ContainsKey(line.Arg(0))) throw new ScriptFailure($"there are {string.Join(", ", All.Keys)}");
        yield return Until("the board", () => Board?.IsReady == true);
        Board!.Ask(line.Arg(0));
        yield return Until("the screen", () => Board.Model!.FocusedLayer != null);
        for (var left = 1.0; left > 0; left -= Clock.RealDelta) yield return null;
    }

    [ScriptWord("answered", "TEXT: waits until the screen has closed; what the player chose")]
    public static IEnumerator Answered(ScriptPlayer p, ScriptLine line)
    {
        yield return Until("the answer", () => Board?.Answer != null);
        if (Board!.Answer != line.Rest) throw new ScriptFailure($"the answer is '{Board.Answer}'");
    }

    private static IEnumerator Until(string what, Func<bool> isThere)
    {
        for (var frames = 0; !isThere(); frames++)
            if (frames < MaxFrames) yield return null;
            else throw new ScriptFailure($"{what} isn't there after {MaxFrames} frames");
    }

    private static SceneGalleryBoard? Board => World.Find<SceneGalleryBoard>();
}
