namespace Sixfold.Engine;

/// <summary>Something that takes more than a frame. Its result never appears in the frame that asked for it.</summary>
public class AsyncOp
{
    private Action<AsyncOp>? _completed;

    public bool Done { get; private set; }
    public float Progress { get; set; }
    /// <summary>Why it failed; null while it runs and after success.</summary>
    public string? Error { get; private set; }

    /// <summary>Called at once if the operation has already ended.</summary>
    public event Action<AsyncOp> Completed
    {
        add { if (Done) value(this); else _completed += value; }
        remove => _completed -= value;
    }

    public void Finish(string? error = null)
    {
        if (Done) return;
        Done = true;
        Error = error;
        if (error == null) Progress = 1;
        var told = _completed;
        _completed = null;
        foreach (var listener in Delegate.EnumerateInvocationList(told)) Tell(listener);
    }

    /// <summary>An exception in one listener doesn't keep the others waiting.</summary>
    private void Tell(Action<AsyncOp> listener)
    {
        try
        {
            listener(this);
        }
        catch (Exception e)
        {
            Log.Error($"Listener of an operation: {e}");
        }
    }
}

public class AsyncOp<T> : AsyncOp
{
    public T? Result { get; private set; }

    public void Finish(T result)
    {
        Result = result;
        Finish();
    }

    /// <summary>Continues with the result on the main thread; errors are passed on, including those of <paramref name="next"/>.</summary>
    public AsyncOp<TNext> Then<TNext>(Func<T, TNext> next)
    {
        var op = new AsyncOp<TNext>();
        Completed += _ =>
        {
            if (Error != null)
            {
                op.Finish(Error);
                return;
            }

            try
            {
                op.Finish(next(Result!));
            }
            catch (Exception e)
            {
                op.Finish(e.Message);
                throw;
            }
        };
        return op;
    }
}
