using System.Globalization;
using Client.Scenes.Fight.AI;

namespace Sixfold.Game.FightLab;

[Command("bench fights", "[--count N] [--decks A,B]: fights, decisions and commands a second on one core, the longest thoughts, and what fights leave in memory")]
public static class BenchFights
{
    /// <summary>After these the program has warmed up.</summary>
    private const int First = 30;

    public static int Run(Options o)
    {
        var fights = new SceneFights(LabFight.Begin());
        var (commands, memory) = (0, 0L);
        var count = o.Int("count", 300);
        var began = TimeSpan.Zero;
        for (var i = 1; i <= count + First; i++)
        {
            fights.Play(LabDecks.Take(SceneFights.Settings((uint)i), o["decks"]), (uint)i);
            commands += fights.Commands;
            if (i != First) continue;
            (commands, memory) = (0, Live());
            ThinkingMeter.Present = new();
            began = Used();
        }

        var seconds = (Used() - began).TotalSeconds;
        var (meter, grown) = (ThinkingMeter.Present!, (Live() - memory) / 1024);
        ThinkingMeter.Present = null;
        o.Out.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{count / seconds:0} fights/s, {meter.Decisions / seconds:0} decisions/s, {commands / seconds:0} commands/s"));
        o.Out.WriteLine(string.Create(CultureInfo.InvariantCulture, $"longest step {meter.LongestStep.TotalMicroseconds:0} µs, longest decision {meter.LongestDecision.TotalMicroseconds:0} µs"));
        o.Out.WriteLine($"memory after fight {count + First}: {grown:+0;-0;0} KB against fight {First}");
        return 0;
    }

    /// <summary>Whatever else the machine does, this is what one core would need.</summary>
    private static TimeSpan Used() => Environment.CpuUsage.TotalTime;

    private static long Live() => GC.GetTotalMemory(forceFullCollection: true);
}
