namespace Client.Scripts;

/// <summary>Counts frame time towards a duration.</summary>
public sealed class Timer
{
    public enum ProcState
    {
        Wait,
        Start,
        Run,
        Finish,
        Pause,
    }

    public ProcState State { get; private set; }
    public float Seconds { get; private set; }
    public float TotalTime { get; private set; }
    public float PrevRatio { get; private set; }
    public bool IsRun => State != ProcState.Wait;
    public bool IsFinish => State == ProcState.Finish;
    public bool IsPause => State == ProcState.Pause;

    public void On(float seconds) => (TotalTime, PrevRatio, Seconds, State) = (0, 0, seconds, ProcState.Start);
    public void On(float min, float max) => On(Chance.Show.Float(min, max));
    public void Cancel() => State = ProcState.Wait;
    public void Pause() => State = ProcState.Pause;

    /// <summary>The part of the duration that has passed; it may exceed 1. After the end it waits.</summary>
    public float Update()
    {
        if (State == ProcState.Wait) return 1;
        if (State == ProcState.Pause) return PrevRatio;
        TotalTime += Clock.Delta;
        var ratio = Seconds == 0 ? 1 : TotalTime / Seconds;
        State = PrevRatio >= 1 ? ProcState.Wait : ratio >= 1 ? ProcState.Finish : ProcState.Run;
        return PrevRatio = ratio;
    }
}
