namespace Client.Scenes.Fight;

/// <summary>The thinking clock. Its limit is the time that was left when it last stopped; pauses and stops keep the remainder.</summary>
public sealed partial class PlayerContext
{
    public sealed class TimerContext
    {
        public bool Enabled, Started, TickPaused;
        public float TimeLimit;
        /// <summary>When it last began to count, and the time used before.</summary>
        public float TickSince, TickFixed;
        /// <summary>The time left when the program went to the background, and when that was; 0 = time in the background is free.</summary>
        public float BackPause, BackSince;
    }

    public TimerContext Timer { get; } = new();

    public int TimeOutCount { get; private set; }
    /// <summary>The turn of the last time-out that was counted.</summary>
    public int LastTurnCount { get; private set; }
    /// <summary>The longest run of time-outs in consecutive turns, counted up to 2.</summary>
    public int TimeOutContinuous { get; private set; }
    public int LastTimeOutTurn { get; private set; }

    private static float Now => (float)Clock.SinceStart;

    public bool TimerEnabled { get => Timer.Enabled; set => Timer.Enabled = value; }
    public bool TimerStarted { get => Timer.Started; set => Timer.Started = value; }
    public bool TimerPaused { get => Timer.TickPaused; set => Timer.TickPaused = value; }
    public float SinceTime { get => Timer.TickSince; set => Timer.TickSince = value; }
    public float FixedTime { get => Timer.TickFixed; set => Timer.TickFixed = value; }
    public float BackgroundPauseTime => Timer.BackPause;
    public float BackgroundSinceTime => Timer.BackSince;
    public bool IsTimerCountDown => Timer.Started && Timer.Enabled && !Timer.TickPaused;

    public float PastTime => Timer.TickFixed + (Timer.Enabled && !Timer.TickPaused ? Math.Max(Now - Timer.TickSince, 0) : 0);
    public float TimeLimit { get => Timer.TimeLimit; set => SetTimeLimit(value); }
    public float RestTime { get => Math.Clamp(Timer.TimeLimit - PastTime, 0, Timer.TimeLimit); set => SetRestTime(value); }

    /// <summary>Only the computer's clock stands still while the program sleeps: it can't think then.</summary>
    public bool PauseTimerOnBackground => Context != null && Context.TimeLimitRequired && Context.IsSinglePlayer && Context.StandUpFinished && !IsOwner;

    public void SetTimeLimit(float value) =>
        (Timer.TimeLimit, Timer.TickSince, Timer.TickFixed) = (Math.Clamp(value, 0, GameData.GetFightMaxSeconds()), Now, 0);
    public void SetRestTime(float value) => (Timer.TickFixed, Timer.TickSince) = (Math.Clamp(Timer.TimeLimit - value, 0, Timer.TimeLimit), Now);
    public void SetSinceTime(float value) => Timer.TickSince = value;
    public void ExtendTime(float value) => SetTimeLimit(RestTime + value);
    public void SetBackgroundTime(float pauseTime, float sinceTime) => (Timer.BackPause, Timer.BackSince) = (pauseTime, sinceTime);
    public void ResetBackgroundTime() => SetBackgroundTime(0, 0);

    public void StartCountDown() => Start(enabled: true, paused: false);

    public void StopCountDown()
    {
        SetTimeLimit(RestTime);
        (Timer.Started, Timer.Enabled, Timer.TickPaused) = (false, false, false);
    }

    /// <summary>True if that changed anything.</summary>
    public bool PauseCountDown(bool willPause)
    {
        if (willPause ? !Timer.Enabled || Timer.TickPaused : Timer.Enabled || !Timer.TickPaused) return false;
        if (willPause) SetRestTime(RestTime);
        (Timer.TickPaused, Timer.Enabled, Timer.TickSince) = (willPause, !willPause, Now);
        return true;
    }

    public bool ResumeCountDown() => PauseCountDown(false);

    public bool StartAndPauseCountDown()
    {
        Start(enabled: true, paused: false);
        return PauseCountDown(true);
    }

    public bool StartAndResumeCountDown()
    {
        Start(enabled: false, paused: true);
        return PauseCountDown(false);
    }

    public void SetLastTurnCount(int value) => LastTurnCount = value;
    public void SetTimeOutCount(int value) => TimeOutCount = value;
    public void SetLastTimeOutTurn(int value) => LastTimeOutTurn = value;
    public void SetTimeOutContinuous(int value) => TimeOutContinuous = Math.Max(TimeOutContinuous, value);
    /// <summary>Undoes a time-out, so the number may fall.</summary>
    internal void RestoreTimeOutContinuous(int value) => TimeOutContinuous = value;

    /// <summary>Power that was changed for the turn is reset, and the time left on the clock is carried over into the next one.</summary>
    public void GoNextTurn()
    {
        foreach (var unit in FieldUnits) Valid(unit)?.ResetFluctuationPowerAt(Expiration.Turn);
        SetTimeLimit(GameData.GetFightExtendSecondsWhenNextTurn(TimeOutCount) + RestTime);
    }

    private void Start(bool enabled, bool paused) => (Timer.Started, Timer.Enabled, Timer.TickPaused, Timer.TickSince) = (true, enabled, paused, Now);
}
