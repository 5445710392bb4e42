using System.Globalization;
using Client.Scenes.Fight.AI;

namespace Sixfold.Game.FightLab;

[Command("bench fights", "[--count N] [--decks A,B]: fights, decisions and commands per second on one core, the longest decisions, and what fights leave in memory")]
public static class BenchFights
{
    /// <summary>Fights before the measured ones: after them the compiler has finished with the code that they run.</summary>
    private const int First = 500;
    private const int Thoughts = 30;

    public static int Run(Options o)
    {
        var fights = new SceneFights(LabFight.Begin());
        var (commands, memory) = (0, 0L);
        var count = o.Int("count", 300);
        var began = TimeSpan.Zero;
        for (var i = 1; i <= count + First; i++)
        {
            Play(i);
            commands += fights.Commands;
            if (i != First) continue;
            (commands, memory) = (0, Live());
            ThinkingMeter.Begin();
            began = Used();
        }

        var seconds = (Used() - began).TotalSeconds;
        var decisions = CountDecisions();
        var grown = (Live() - memory) / 1024;
        var longest = LongestThoughts(Play);
        o.Out.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"{count / seconds:0} fights/s, {decisions / seconds:0} decisions/s, {commands / seconds:0} commands/s"));
        o.Out.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"longest step {longest.Step.TotalMicroseconds:0} µs, longest decision {longest.Decision.TotalMicroseconds:0} µs"));
        o.Out.WriteLine($"memory after fight {count + First}: {grown:+0;-0;0} KB against fight {First}");
        return 0;

        void Play(int seed) => fights.Play(LabDecks.Take(SceneFights.Settings((uint)seed), o["decks"]), (uint)seed);
    }

    /// <summary>A separate method: a method keeps everything that it ever referenced alive until it returns, and memory is counted in the caller.</summary>
    private static int CountDecisions() => ThinkingMeter.Take().Decisions;

    private static (TimeSpan Step, TimeSpan Decision) LongestThoughts(Action<int> play)
    {
        var plays = new ThinkingMeter[4];
        for (var i = 0; i < plays.Length; i++)
        {
            ThinkingMeter.Begin();
            for (var seed = 1; seed <= Thoughts; seed++) play(seed);
            plays[i] = ThinkingMeter.Take();
        }

        return ThinkingMeter.Longest(plays);
    }

    /// <summary>The time that one core would need, whatever else the machine does.</summary>
    private static TimeSpan Used() => Environment.CpuUsage.TotalTime;

    private static long Live() => GC.GetTotalMemory(forceFullCollection: true);
}
