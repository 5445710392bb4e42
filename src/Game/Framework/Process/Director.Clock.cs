namespace Plinth.Foundation;

/// <summary>Clocks and counters.</summary>
public sealed partial class Director
{
    private static DateTime? _startupTime;

    /// <summary>Frame times read 0: for a second pass over the same stacks within one frame.</summary>
    public static bool HoldTime { get; set; }

    public static float DeltaTime => HoldTime ? 0 : Clock.Delta;
    public static float RealTime => HoldTime ? 0 : Clock.RealDelta;
    public static float FixedDeltaTime => 0.02f;
    public static float TimeScale { get => Clock.Scale; set => Clock.Scale = value; }

    /// <summary>When this program started: by the machine's clock, after a login by the server's.</summary>
    public static DateTime StartupTime => _startupTime ?? Clock.Now.AddSeconds(-Clock.Passed);
    public static DateTime CurrentTime => StartupTime.AddSeconds(Clock.Passed);

    /// <summary>The sum of all scaled frame times.</summary>
    public static double PastTime { get; private set; }
    public static ulong FrameCount { get; private set; } = 1;
    public static ulong FixedCount { get; private set; } = 1;

    public static void SetStartupTime(DateTime time) => _startupTime = time;

    protected override void OnLate()
    {
        PastTime += DeltaTime;
        FrameCount++;
    }
}
