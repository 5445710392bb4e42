using Server.Request;

namespace Plinth.Foundation;

/// <summary>Clocks and counters.</summary>
public sealed partial class Director
{
    private const float RetrySeconds = 5;

    private static DateTime? _startupTime;

    /// <summary>While set, frame times read 0: for a second pass over the same stacks within one frame.</summary>
    public static bool HoldTime { get; set; }

    public static float DeltaTime => HoldTime ? 0 : Clock.Delta;
    public static float RealTime => HoldTime ? 0 : Clock.RealDelta;
    public static float FixedDeltaTime => 0.02f;
    public static float TimeScale { get => Clock.Scale; set => Clock.Scale = value; }

    /// <summary>When this program started: by the machine's clock or, after a login, by the server's.</summary>
    public static DateTime StartupTime => _startupTime ?? Clock.Now.AddSeconds(-Clock.SinceStart);
    public static DateTime CurrentTime => StartupTime.AddSeconds(Clock.SinceStart);

    /// <summary>The sum of all scaled frame times.</summary>
    public static double PastTime { get; private set; }
    public static ulong FrameCount { get; private set; } = 1;
    public static ulong FixedCount { get; private set; } = 1;

    public static void SetStartupTime(DateTime time) => _startupTime = time;

    /// <summary>After a jump of this machine's clock only the server knows whether a new day has begun.</summary>
    private static void AskTime()
    {
        if (!Clock.HasJumped || !GameData.IsLoggedIn) return;
        Clock.HasJumped = false;
        // A machine that wakes up may need a moment to find its network.
        WebAPI.checkBeforeTransitionHome(GameData.Uuid, SharedStateDelegates.PlatformForServerApi).Subscribe(
            answer => GameData.SetRecievedServerTime(answer.ServerTime), _ => Clock.After(null, RetrySeconds, static () => Clock.HasJumped = true));
    }

    protected override void OnLate()
    {
        PastTime += DeltaTime;
        FrameCount++;
    }
}
