namespace Plinth.Devices;

/// <summary>How a gesture goes from mode to mode.</summary>
public sealed partial class Gesture
{
    /// <summary>How straight a flick must be: within about 26° of its first direction.</summary>
    private const float Straight = 0.9f;

    /// <summary>One frame with the finger. False: the gesture has ended.</summary>
    internal bool Touch(float dt, Pointer pointer)
    {
        if (dt <= 0) return true;
        var before = TargetP1;
        NativeP1 = pointer.Position;
        MoveDelta = Vector3.Distance(before, TargetP1);
        // A new mode looks at the same touch again at once.
        for (var next = Next(pointer.Phase); next != Mode; next = Next(pointer.Phase))
        {
            Enter(next);
            if (next == GestureMode.LongTap) break;
            if (next == GestureMode.Tap) TapCount++;
        }

        TouchTimer += dt;
        ModeTimer += dt;
        return IsTouching || Mode == GestureMode.None;
    }

    /// <summary>One frame in the pool: a tap waits there for the next one.</summary>
    internal void Delay(float dt)
    {
        if (dt <= 0) return;
        if (Mode == GestureMode.Tap && ModeTimer >= Config.TapDelayTime) Enter(GestureMode.None);
        else ModeTimer += dt;
    }

    private GestureMode Next(TouchPhase phase) => Mode switch
    {
        GestureMode.Began => ModeTimer <= 0 ? Mode : phase switch
        {
            TouchPhase.Moved => DragOr(Mode),
            TouchPhase.Stationary => GestureMode.Press,
            TouchPhase.Ended => GestureMode.Tap,
            _ => GestureMode.Release,
        },
        GestureMode.Press => phase switch
        {
            TouchPhase.Moved => DragOr(Mode),
            TouchPhase.Stationary => ModeTimer >= Config.LongTapTime ? GestureMode.LongTap : Mode,
            TouchPhase.Ended when ModeTimer < Config.TapTime => GestureMode.Tap,
            _ => GestureMode.Release,
        },
        GestureMode.LongTap => phase switch
        {
            TouchPhase.Moved or TouchPhase.Stationary => DragOr(Mode),
            TouchPhase.Ended => GestureMode.Release,
            _ => Mode,
        },
        GestureMode.Drag => Drag(phase),
        _ => Mode,
    };

    private GestureMode DragOr(GestureMode other) => Magnitude >= Config.DragThreashold ? GestureMode.Drag : other;

    private GestureMode Drag(TouchPhase phase)
    {
        if (phase is TouchPhase.Moved or TouchPhase.Stationary)
        {
            MaxDistance = Math.Max(MaxDistance, Magnitude);
            return Mode;
        }

        if (phase != TouchPhase.Ended || Magnitude < Config.FlickThreashold || Dot(InitialDir, 0) <= Straight) return GestureMode.Release;
        return ModeTimer <= Config.FlickTime ? GestureMode.Flick : GestureMode.Swipe;
    }
}
