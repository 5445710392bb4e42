namespace Sixfold.Game.FightLab;

[Command("fight golden", "rewrites tests/golden/fights.txt: the fights that no change may alter by accident. Give the reason in the commit")]
public static class GoldenFights
{
    public static readonly string File = Path.Combine(Home.Root, "tests/golden/fights.txt");

    /// <summary>These may change: they say how a fight was run and what it cost, not how it went.</summary>
    private static readonly string[] Free = ["ticks", "frames", "ms"];

    public static int Run(Options o)
    {
        System.IO.File.WriteAllLines(File, Play());
        o.Out.WriteLine(File);
        return 0;
    }

    public static IEnumerable<string> Play()
    {
        var fights = new SceneFights(LabFight.Begin());
        return Enumerable.Range(1, 10).Select(seed => Line(fights, (uint)seed));
    }

    public static string Line(SceneFights fights, uint seed)
    {
        var line = fights.Line(SceneFights.Settings(seed), seed);
        foreach (var key in Free) line.Remove(key);
        return Json.Write(line);
    }
}
