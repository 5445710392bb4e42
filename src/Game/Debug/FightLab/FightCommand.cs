namespace Sixfold.Game.FightLab;

[Command("fight", "[--seed N] [--count N] [--decks A,B] [--ai A,B] [--until \"3 Main\" [--save FILE]]: plays whole fights through the scene, one line each, or up to a phase, and prints the position there; two minds play each seed twice, with the sides swapped, and the last line says how often the first one won; --pace shows what each turn waits for; --referee plays them at random, --resume also from every save, --two on two clients over a bad line")]
public static class FightCommand
{
    private const string TooShort = "The fight ended in turn";

    public static int Run(Options o)
    {
        uint[] seeds = [.. Enumerable.Range(o.Int("seed", 1), o.Int("count", 1)).Select(seed => (uint)seed)];
        if (o.Has("pace")) return FightPace.Play(seeds[0], o["decks"], o.Out) ? 0 : 1;
        return o.Has("referee") || o.Has("resume") || o.Has("two") ? PlayByChance(o, seeds) : Play(o, seeds);
    }

    private static int Play(Options o, uint[] seeds)
    {
        SceneFights? fights = null;
        var minds = o["ai"]?.Split(',') ?? [];
        LabMinds.Check(minds);
        // Mistakes in the decks are reported here once, not by each worker.
        LabDecks.Take(SceneFights.Settings(seeds[0]), o["decks"]);
        var isMatch = minds.Length == 2;
        (uint Seed, bool Exchanged)[] jobs = [.. seeds.SelectMany(seed => isMatch ? new[] { (seed, false), (seed, true) } : [(seed, false)])];
        var (won, missed) = (0, false);
        foreach (var (line, i) in Batch.Play(o, jobs, job => Line(job.Seed, job.Exchanged)).Select((line, i) => (line, i)))
        {
            o.Out.WriteLine(line);
            missed |= line.StartsWith(TooShort, StringComparison.Ordinal);
            if (isMatch && line.Contains($"\"winner\":{1 + i % 2},")) won++;
        }
        if (isMatch && !o.Has("part"))
            o.Out.WriteLine(Json.Write(new JsonMap { ["fights"] = jobs.Length, ["won"] = Math.Round((double)won / jobs.Length, 3) }));
        return missed ? 1 : 0;

        string Line(uint seed, bool exchanged)
        {
            fights ??= new(LabFight.Begin());
            if (minds.Length > 0) LabMinds.Choose(string.Join(',', exchanged ? minds.Reverse() : minds));
            var settings = LabDecks.Take(SceneFights.Settings(seed), o["decks"]);
            if (o["until"] is not { } words) return Json.Write(fights.Line(settings, seed));
            var stop = new FightStop(fights, words, o["save"]);
            fights.Play(settings, seed, _ => stop.Position != null);
            return stop.Position ?? $"{TooShort} {fights.Scene.Context.TurnCount}";
        }
    }

    private static int PlayByChance(Options o, uint[] seeds)
    {
        var (good, coverage) = (true, new AbilityCoverage());
        foreach (var seed in seeds) good &= RefereeFights.Play(o, seed, coverage);
        if (o.Has("decks") && !o.Has("resume") && !o.Has("two")) o.Out.WriteLine(coverage.Tell());
        return good ? 0 : 1;
    }
}
