namespace Sixfold.Game.FightLab;

[Command("fight", "[--seed N] [--count N] [--decks A,B] [--until \"3 Main\" [--save FILE]]: plays whole fights through the scene, a line each, or up to a phase and prints the position; --pace tells what each turn waits for; --referee plays them by chance, with --resume from every save, with --two on two clients over a bad line")]
public static class FightCommand
{
    public static int Run(Options o)
    {
        try
        {
            uint[] seeds = [.. Enumerable.Range(o.Int("seed", 1), o.Int("count", 1)).Select(seed => (uint)seed)];
            if (o.Has("pace")) return FightPace.Play(LabDecks.Take(SceneFights.Settings(seeds[0]), o["decks"]), seeds[0], o.Out) ? 0 : 1;
            return o.Has("referee") ? PlayByChance(o, seeds) : Play(o, seeds);
        }
        catch (FormatException e)
        {
            o.Out.WriteLine(e.Message);
            return 2;
        }
    }

    private static int Play(Options o, uint[] seeds)
    {
        SceneFights? fights = null;
        foreach (var line in Batch.Play(o, seeds, Line)) o.Out.WriteLine(line);
        return 0;

        string Line(uint seed)
        {
            fights ??= new(LabFight.Begin());
            var settings = LabDecks.Take(SceneFights.Settings(seed), o["decks"]);
            if (o["until"] is not { } words) return Json.Write(fights.Line(settings, seed));
            var stop = new FightStop(fights, words, o["save"]);
            fights.Play(settings, seed, _ => stop.Position != null);
            return stop.Position ?? $"The fight ended in turn {fights.Scene.Context.TurnCount}";
        }
    }

    private static int PlayByChance(Options o, uint[] seeds)
    {
        var good = true;
        foreach (var seed in seeds) good &= RefereeFights.Play(o, seed);
        return good ? 0 : 1;
    }
}
