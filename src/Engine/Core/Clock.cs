namespace Sixfold.Engine;

/// <summary>The frame's time. One frame is one tick of everything; nobody catches up.</summary>
public static class Clock
{
    private static readonly List<Alarm> Alarms = [];
    /// <summary>Seconds by which the machine's clock has to run ahead of its stopwatch, or nobody has slept.</summary>
    private const double Nap = 60;

    private static double _steps, _sceneStart, _slept;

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
    /// <summary>Real seconds with those that the machine has slept, when stopwatches stand still. For all that goes by the time of day.</summary>
    public static double Passed => SinceStart + _slept;
    public static float SinceScene => (float)(SinceStart - _sceneStart);
    public static DateTime Now { get; private set; }
    public static long Frame { get; private set; }
    /// <summary>Frames a second that the present scene wants.</summary>
    public static int TargetFps { get; set; } = 30;
    /// <summary>How many steps of 0.02 s fall into this frame.</summary>
    public static int FixedSteps { get; private set; }

    /// <summary>Calls once after so many scaled seconds, unless the owner is gone by then or the answer is disposed.</summary>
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
        _slept = 0;
        Frame = 0;
        Delta = RealDelta = 0;
    }

    internal static void SceneBegan() => _sceneStart = SinceStart;

    /// <summary>Looks between two frames whether the machine has slept, and how long.</summary>
    internal static void Look(IHost host)
    {
        var missed = (host.Now - Now).TotalSeconds - (host.SinceStart - SinceStart);
        // A clock that was wrong and is set right again takes that sleep back.
        if (Math.Abs(missed) > Nap) _slept = Math.Max(0, _slept + missed);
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
