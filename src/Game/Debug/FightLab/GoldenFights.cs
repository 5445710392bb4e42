namespace Sixfold.Game.FightLab;

[Command("fight golden", "writes tests/golden/fights.txt anew: the fights that no change may alter by accident. Say why in the commit")]
public static class GoldenFights
{
    public static readonly string File = Path.Combine(Home.Root, "tests/golden/fights.txt");

    /// <summary>How a fight came about, and what it cost, may change.</summary>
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
