namespace Client.Scripts;

/// <summary>Something that can be anywhere between two states: 0 is the first, 1 the second.</summary>
public interface IBehavior<in T>
{
    void Update(T s, T e, float ratio);
}

/// <summary>Moves one state towards another over time. The owner calls <see cref="Update"/> once a frame.</summary>
public sealed class Behavior<T> where T : class, IBehavior<T>, new()
{
    private readonly Timer _timer = new();

    public T C { get; } = new();
    public T? Init;
    public T? Dest;
    public float Ratio { get; private set; }
    public Action? UpdateCallBack;
    public Action? FinishCallBack;
    public bool IsRun => _timer.IsRun;
    public bool IsFinish => _timer.IsFinish;
    public bool IsPause => _timer.IsPause;

    public void Start(T init, T dest, float seconds, Action? update = null, Action? finish = null)
    {
        (Init, Dest, UpdateCallBack, FinishCallBack) = (init, dest, update, finish);
        Start(seconds);
    }

    /// <summary>Once more with the same states and callbacks.</summary>
    public void Start(float seconds)
    {
        _timer.On(seconds);
        Apply(0);
    }

    public void Update()
    {
        if (!IsRun || IsPause) return;
        Apply(Math.Min(_timer.Update(), 1));
        if (IsFinish) FinishCallBack?.Invoke();
    }

    public void Pause() => _timer.Pause();

    public void Skip(bool setEnd)
    {
        if (IsRun && setEnd)
        {
            Apply(1);
            FinishCallBack?.Invoke();
        }

        End();
    }

    public void End() => _timer.Cancel();

    private void Apply(float ratio)
    {
        Ratio = ratio;
        C.Update(Init!, Dest!, ratio);
        UpdateCallBack?.Invoke();
    }
}
