using System.Reflection;
using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>
/// No dead time: the rules do their bookkeeping between the moves, and while nothing moves and nobody is asked, the main stack gets
/// its next ticks in the same frame. A procedure that yields without having changed the stack is waiting, and gets a frame.
/// </summary>
public sealed partial class SceneFight
{
    private const int MaxTicks = 512;
    private const double MaxSeconds = 0.004;

    private static readonly Dictionary<MethodInfo, bool> Asking = [];

    /// <summary>Off: one tick a frame. The same fight takes ten times as long then.</summary>
    public bool RunsOn = true;

    /// <summary>Two saves in one frame would be noticeable.</summary>
    private bool _savedNow;

    /// <summary>How many ticks were run beyond one per frame.</summary>
    public int Repeats { get; private set; }

    private void RunOn(StateStack main)
    {
        var until = Loop.Host.SinceStart + MaxSeconds;
        Director.HoldTime = true;
        try
        {
            for (var n = 0; n < MaxTicks && MayGoOn(main) && Loop.Host.SinceStart < until; n++, Repeats++) main.Tick();
        }
        finally
        {
            Director.HoldTime = _savedNow = false;
        }
    }

    /// <summary>A judgement takes effect in the next frame: until then the step that judged would issue its commands again.</summary>
    private bool MayGoOn(StateStack main) => RunsOn && !_savedNow && !main.IsEmpty && !Context.HasJudged && !Context.HasErrorOccurred
        && Model!.TickEnabled && TickLayer == this && (!IsRunningAdditionalDisplay || Additional!.IsTalkInPassing) && !IsAsking && (!main.IsWaiting | AIManager.Think());

    /// <summary>The fight is waiting for a player. Looking for the mark takes long, and fights between computers don't need it.</summary>
    public bool IsAsking => (Context.P1.IsManualOperation || Context.P2.IsManualOperation) && Asks(MainState);

    private static bool Asks(StateStack main)
    {
        if (main.CurrentProcess?.Method is not { } method) return false;
        if (!Asking.TryGetValue(method, out var asks)) Asking[method] = asks = method.IsDefined(typeof(AsksAttribute));
        return asks;
    }
}
