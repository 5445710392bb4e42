namespace Sixfold.Game.Debug.Wander;

internal static class WanderWord
{
    [ScriptWord("wander", "SECONDS [SEED] [storm]: wanders through the menus at random and comes home every ten minutes; without SEED, --seed counts; a storm meanwhile breaks the connection, the day and the program")]
    public static IEnumerator Wander(ScriptPlayer p, ScriptLine line) => new Wanderer(p, Seed(line), line.Args.Contains("storm")).Play(line.Float(0));

    [ScriptWord("impatient", "GOAL … [SEED]: does what the game asks for until one of these buttons is free, "
        + "and fidgets, above all while something begins; without SEED, --seed counts; fails if a minute of doing only what is asked leads nowhere")]
    public static IEnumerator Impatient(ScriptPlayer p, ScriptLine line) => new Impatient(p, Seed(line)).Play([.. line.Args.Where(arg => !uint.TryParse(arg, out _))]);

    [ScriptWord("home", ": takes the shortest way home by taps, past results and through screens")]
    public static IEnumerator Home(ScriptPlayer p, ScriptLine line) => new Wanderer(p, 1, storm: false).GoHome();

    private static uint Seed(ScriptLine line) =>
        line.Args.Skip(1).Select(arg => uint.TryParse(arg, out var given) ? given : (uint?)null).FirstOrDefault(given => given != null)
            ?? (uint)Chance.Show.Int(0, int.MaxValue);
}

/// <summary>What can happen to players through no fault of their own.</summary>
internal static class Storm
{
    private static readonly string[][] Blows = [["slow 1", "slow off"], ["slow 3", "slow off"], ["slow never", "slow off"], ["clock +1d"]];

    public static IEnumerator Strike(ScriptPlayer p, ChanceStream dice)
    {
        foreach (var word in Blows[dice.Int(0, Blows.Length)])
        {
            yield return p.Do(word);
            for (var seconds = 2f; seconds > 0; seconds -= Clock.RealDelta) yield return null;
        }
    }
}
