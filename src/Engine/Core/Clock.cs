namespace Sixfold.Engine;

/// <summary>The frame's time. One frame is one tick of everything; lost time isn't made up for.</summary>
public static class Clock
{
    private static readonly List<Alarm> Alarms = [];
    /// <summary>In seconds: the machine's clock and its stopwatch never agree exactly.</summary>
    private const double MostDrift = 60;

    private static double _steps, _sceneStart;

    static Clock() => World.Resetting += () =>
    {
        Alarms.Clear();
        (Scale, TargetFps, _steps) = (1, 30, 0);
    };

    /// <summary>Seconds since the last frame, scaled; 0.1 at most, never 0 unless <see cref="Scale"/> is 0.</summary>
    public static float Delta { get; private set; }
    public static float RealDelta { get; private set; }
    public static float Scale { get; set; } = 1;
    /// <summary>Real seconds since the program's start, never clamped.</summary>
    public static double SinceStart { get; private set; }
    /// <summary>
    /// The machine's clock and its stopwatch have drifted apart: it has slept, or its clock was set. Stays true until the game asks for the true time.
    /// </summary>
    public static bool HasJumped { get; set; }
    public static double SinceScene => SinceStart - _sceneStart;
    public static DateTime Now { get; private set; }
    public static long Frame { get; private set; }
    /// <summary>Frames per second that the current scene wants.</summary>
    public static int TargetFps { get; set; } = 30;
    /// <summary>How many steps of 0.02 s fall into this frame.</summary>
    public static int FixedSteps { get; private set; }

    /// <summary>Calls once after this many scaled seconds, unless the owner has been destroyed by then or the returned handle disposed.</summary>
    public static IDisposable After(EngineObject? owner, float seconds, Action action)
    {
        var alarm = new Alarm(owner, seconds, action);
        Alarms.Add(alarm);
        return alarm;
    }

    internal static void Begin(IHost host)
    {
        (SinceStart, Now) = (host.SinceStart, host.Now);
        _sceneStart = SinceStart;
        HasJumped = false;
        Frame = 0;
        Delta = RealDelta = 0;
    }

    internal static void SceneBegan() => _sceneStart = SinceStart;

    /// <summary>Reads the host's clocks, between two frames too: a window that comes back has been away for a while.</summary>
    internal static void Look(IHost host)
    {
        HasJumped |= Math.Abs((host.Now - Now).TotalSeconds - (host.SinceStart - SinceStart)) > MostDrift;
        (SinceStart, Now) = (host.SinceStart, host.Now);
    }

    internal static void Advance(IHost host)
    {
        host.NextFrame(TargetFps);
        RealDelta = Math.Clamp((float)(host.SinceStart - SinceStart), 0.0001f, 0.1f);
        Look(host);
        Delta = RealDelta * Scale;
        Frame++;
        _steps += Delta / 0.02;
        FixedSteps = (int)_steps;
        _steps -= FixedSteps;
    }

    internal static void Ring()
    {
        for (int i = 0, n = Alarms.Count; i < n; i++)
        {
            var a = Alarms[i];
            if (a.Action == null || (a.Left -= Delta) > 0) continue;
            var act = a.Action;
            a.Dispose();
            if (a.OwnerGone) continue;
            try
            {
                act();
            }
            catch (Exception e)
            {
                Log.Error($"Alarm of {a.Owner}: {e}");
            }
        }

        Alarms.RemoveAll(static a => a.Action == null);
    }

    private sealed class Alarm(EngineObject? owner, float seconds, Action action) : IDisposable
    {
        public readonly EngineObject? Owner = owner;
        public bool OwnerGone => !ReferenceEquals(Owner, null) && Owner.Gone;
        public float Left = seconds;
        public Action? Action = action;

        public void Dispose() => Action = null;
    }
}
