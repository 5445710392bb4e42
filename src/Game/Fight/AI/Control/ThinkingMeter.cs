using System.Diagnostics;

namespace Client.Scenes.Fight.AI;

/// <summary>What thinking costs. Only a bench holds one.</summary>
public sealed class ThinkingMeter
{
    private TimeSpan _decision;

    public static ThinkingMeter? Present { get; set; }

    public int Decisions { get; private set; }
    public TimeSpan LongestStep { get; private set; }
    /// <summary>All steps of a phase's run, those of the graphs it asked included.</summary>
    public TimeSpan LongestDecision { get; private set; }
    public TimeSpan Sum { get; private set; }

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
        meter._decision += took;
        meter.Sum += took;
        if (took > meter.LongestStep) meter.LongestStep = took;
    }

    /// <summary>The steps so far made up one decision.</summary>
    public static void Decided()
    {
        if (Present is not { } meter) return;
        meter.Decisions++;
        if (meter._decision > meter.LongestDecision) meter.LongestDecision = meter._decision;
        meter._decision = default;
    }
}
