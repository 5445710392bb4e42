using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>The least that a player can do who doesn't understand the game, or doesn't want to.</summary>
internal static class PassWord
{
    private const float EachTap = 0.6f;

    /// <summary>Buttons in the order in which they are tried: questions come before buttons that only end a phase.</summary>
    private static readonly string[] Ways = ["dialog/0", "Cancel", "Decide", "Choose1", "Buttons/Next"];

    [ScriptWord("pass", "SECONDS [TURN]: the player reads the hints, never guards and only ends each turn; fails if the fight is neither over nor in that turn by then")]
    public static IEnumerator Pass(ScriptPlayer p, ScriptLine line)
    {
        var model = World.Find<ModelFight>(hidden: true);
        var fight = model == null ? null : model.Context;
        if (fight == null) throw new ScriptFailure("there is no fight");
        var left = line.Float(0);
        for (var rest = EachTap; left > 0 && !fight.HasJudged; left -= Clock.RealDelta, rest -= Clock.RealDelta)
        {
            if (rest <= 0)
            {
                rest = EachTap;
                if ((Ways.Select(Free).FirstOrDefault(found => found != null) ?? Listen(model!)) is { } place)
                {
                    Input.Feed(new(0, TouchPhase.Began, place));
                    yield return null;
                    Input.Feed(new(0, TouchPhase.Ended, place));
                }
            }

            yield return null;
        }

        p.Print($"turn {fight.TurnCount}, {(fight.HasJudged ? "over" : "going on")}");
        if (line.Args.Length > 1 && !fight.HasJudged && fight.TurnCount < line.Float(1)) throw new ScriptFailure("the fight stands still");
    }

    private static Vector2? Listen(ModelFight model) =>
        model.AdditionalDisplayLayer is LayerAdditionalDisplay { IsRunning: true, AwaitsFight: false } ? Screen.Size / 2 : null;

    private static Vector2? Free(string path)
    {
        var button = ScriptTarget.Find(path);
        return button != null && button.Get<Button>()?.Usable == true ? ScriptTarget.FreeMiddle(button) : null;
    }
}
