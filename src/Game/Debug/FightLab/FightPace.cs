using System.Globalization;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Sorts each frame of a fight by what it waited for. The last two are dead time: nothing moves, and the player isn't asked anything.
/// </summary>
internal sealed class FightPace
{
    private enum Waits
    {
        Movement, Pause, Question, Thinking, Nothing,
    }

    private const double Step = 1.0 / 60;
    /// <summary>The dead seconds allowed in one turn.</summary>
    private const double Bearable = 1;

    private readonly Dictionary<(int Turn, int Player), int[]> _turns = [];
    private readonly HashSet<string> _dead = [];

    /// <summary>The fight at the pace that players see, with its saves. False when a turn has too much dead time.</summary>
    public static bool Play(uint seed, string? decks, TextWriter output)
    {
        var pace = new FightPace();
        var fights = new SceneFights(LabFight.Begin(step: Step)) { Saves = true };
        var settings = LabDecks.Take(SceneFights.Settings(seed), decks);
        settings.AutoMode = 0;
        fights.Play(settings, seed, _ => pace.Note(fights.Scene));
        return pace.Tell(output);
    }

    private bool Note(SceneFight scene)
    {
        var fight = scene.Context;
        if (!fight.StandUpFinished || fight.Finished) return false;
        var key = (fight.TurnCount, fight.TurnPlayer.PreemptiveId);
        if (!_turns.TryGetValue(key, out var frames)) _turns[key] = frames = new int[5];
        var waits = Sort(scene);
        frames[(int)waits]++;
        if (waits == Waits.Nothing) _dead.Add($"{fight.TurnProgress} {scene.MainState}");
        return false;
    }

    private static Waits Sort(SceneFight scene)
    {
        if (scene.IsAsking) return Waits.Question;
        if (scene.CommandManager.WaitsFor is { } routine)
            return routine.GetType() is var type && type.DeclaringType == typeof(SharedCoroutines) ? Waits.Pause
                : type.DeclaringType == typeof(Wait) ? Waits.Movement
                : Waits.Nothing;
        return scene.MainState.ToString().Contains("AI", StringComparison.Ordinal) ? Waits.Thinking : Waits.Nothing;
    }

    private bool Tell(TextWriter output)
    {
        foreach (var where in _dead.Order(StringComparer.Ordinal)) output.WriteLine("nothing moved at " + where);
        output.WriteLine("turn      " + string.Join("  ", Enum.GetNames<Waits>()).ToLowerInvariant());
        foreach (var ((turn, player), frames) in _turns)
            output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{turn,3} P{player + 1}  ") + string.Join(
                "  ", frames.Select((count, i) => (count * Step).ToString("0.00", CultureInfo.InvariantCulture).PadLeft(Enum.GetNames<Waits>()[i].Length))));
        double[] dead = [.. _turns.Values.Select(frames => (frames[(int)Waits.Thinking] + frames[(int)Waits.Nothing]) * Step)];
        var (mean, worst) = (dead.Average(), dead.Max());
        output.WriteLine(Json.Write(new JsonMap { ["dead"] = new JsonMap { ["mean"] = Math.Round(mean, 2), ["worst"] = Math.Round(worst, 2) } }));
        return worst < Bearable;
    }
}
