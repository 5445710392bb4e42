using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

public enum SegmentedTimerCellMode
{
    None = 0, Wait = 1, Enter = 2, Idle = 3, Break = 4, Leave = 5,
}

/// <summary>A segment of the thinking time. Each of its modes has a clip.</summary>
public sealed class UISegmentedTimerCell : TaskNode
{
    [Scene] public LegacyAnimator? Animator;
    [Scene] public Image[] BarImages = [];
    /// <summary>Fly when it breaks.</summary>
    [Scene] public Emitter[] Particles = [];
    /// <summary>It blinks when this many seconds are left, and up to this much faster towards the end.</summary>
    [Scene] public float BlinkThreashold = 4, BlinkSpeed = 0.5f;

    public Color[] Gradient { get; private set; } = [];
    /// <summary>How much of its colours is left.</summary>
    public float GradientRatio { get; private set; } = 1;
    /// <summary>Seconds until it breaks.</summary>
    public float IntervalTime { get; private set; } = 9999;
    public SegmentedTimerCellMode Mode { get; private set; }

    /// <summary>The current clip is still running.</summary>
    public bool IsPlaying => Animator?.IsPlaying == true;

    /// <summary>The clip that shows how much time is left, and its speed.</summary>
    public (string Clip, float Speed) Pace =>
        GradientRatio >= 1 ? ("light", 1)
        : IntervalTime > BlinkThreashold ? ("cycle", 1)
        : ("blink", 1 + BlinkSpeed * (BlinkThreashold - IntervalTime) / BlinkThreashold);

    public void Setup(Color[] gradient) => Gradient = gradient;
    public void SetMode(SegmentedTimerCellMode mode) => Mode = mode;
    public void SetIntervalTime(float seconds) => IntervalTime = seconds;

    public void SetAndApplyMode(SegmentedTimerCellMode mode)
    {
        SetMode(mode);
        ApplyMode();
    }

    public void ApplyMode()
    {
        StateStackDelegate? state = Mode switch
        {
            SegmentedTimerCellMode.None or SegmentedTimerCellMode.Wait => SqStateWait,
            SegmentedTimerCellMode.Enter => SqStateEnter,
            SegmentedTimerCellMode.Idle => SqStateIdle,
            SegmentedTimerCellMode.Break => SqStateBreak,
            SegmentedTimerCellMode.Leave => SqStateLeave,
            _ => null,
        };
        if (state != null) Fsm.Init(state);
    }

    public void SetGradientRatio(float ratio)
    {
        GradientRatio = ratio;
        foreach (var image in BarImages) image.Color = Color.Along(Gradient, ratio);
    }

    /// <summary>The clip that is already playing only changes its speed.</summary>
    public void PlayAnimation(string name, float speed)
    {
        if (Animator == null) return;
        if (Animator.CurrentName != name) Animator.Play(name);
        Animator.SetSpeed(speed);
    }

    public override int OnUpdate(float dt)
    {
        Fsm.Tick();
        if (IsPlaying) Animator!.Tick(dt);
        return 0;
    }

    private StateStackResult SqStateWait(StateStack s)
    {
        if (s.Began) PlayAnimation("none", 1);
        return Mode > SegmentedTimerCellMode.Wait ? Switch() : StateStackResult.Yield;
    }

    private StateStackResult SqStateEnter(StateStack s)
    {
        if (s.Began) PlayAnimation("enter", 1);
        if (IsPlaying) return StateStackResult.Yield;
        if (Mode == SegmentedTimerCellMode.Enter) Mode = SegmentedTimerCellMode.Idle;
        return Switch();
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        var (clip, speed) = Pace;
        PlayAnimation(clip, speed);
        return Mode != SegmentedTimerCellMode.Idle ? Switch() : StateStackResult.Yield;
    }

    private StateStackResult SqStateBreak(StateStack s)
    {
        if (s.Began)
        {
            foreach (var emitter in Particles) emitter.StartColor = Color.Along(Gradient, GradientRatio);
            PlayAnimation("break", 1);
            SoundManager.PlayFight("timer_bar_break");
        }

        return !IsPlaying && Mode != SegmentedTimerCellMode.Break ? Switch() : StateStackResult.Yield;
    }

    private StateStackResult SqStateLeave(StateStack s)
    {
        if (s.Began) PlayAnimation("leave", 1);
        if (IsPlaying) return StateStackResult.Yield;
        Mode = SegmentedTimerCellMode.Wait;
        return Switch();
    }

    private StateStackResult Switch()
    {
        ApplyMode();
        return StateStackResult.Yield;
    }
}
