using System.Diagnostics;

namespace Client.Scenes.Fight.AI;

/// <summary>Measures how long thinking takes. Only the benchmark uses it.</summary>
public sealed class ThinkingMeter
{
    private readonly List<TimeSpan> _steps = [], _decisions = [];
    private TimeSpan _decision;

    private static ThinkingMeter? Present { get; set; }

    public static void Begin() => Present = new();

    /// <summary>Ends the measurement.</summary>
    public static ThinkingMeter Take()
    {
        var meter = Present!;
        Present = null;
        return meter;
    }

    public int Decisions => _decisions.Count;

    public static void Time(Action step)
    {
        if (Present is not { } meter)
        {
            step();
            return;
        }

        var began = Stopwatch.GetTimestamp();
        step();
        var took = Stopwatch.GetElapsedTime(began);
        meter._steps.Add(took);
        meter._decision += took;
    }

    /// <summary>The steps since the last call made up one decision, including those of other graphs that it needed.</summary>
    public static void Decided()
    {
        if (Present is not { } meter) return;
        meter._decisions.Add(meter._decision);
        meter._decision = default;
    }

    /// <summary>From several plays of the same fights, each step at its fastest: what delays one play, such as another program, rarely delays all.</summary>
    public static (TimeSpan Step, TimeSpan Decision) Longest(IReadOnlyList<ThinkingMeter> plays)
    {
        TimeSpan Of(Func<ThinkingMeter, List<TimeSpan>> thoughts) =>
            Enumerable.Range(0, thoughts(plays[0]).Count).Max(i => plays.Min(play => thoughts(play)[i]));
        return (Of(play => play._steps), Of(play => play._decisions));
    }
}
