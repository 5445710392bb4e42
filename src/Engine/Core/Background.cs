using System.Collections.Concurrent;

namespace Sixfold.Engine;

/// <summary>Work on other threads whose results arrive at the beginning of a frame, on the main thread.</summary>
public static class Background
{
    private static readonly ConcurrentQueue<Action> Arrived = new();
    private static readonly List<(string Name, Task Task)> Open = [];
    private static int _world;

    /// <summary>Results that an earlier world asked for are dropped.</summary>
    static Background() => World.Resetting += () => _world++;

    /// <summary>Runs <paramref name="work"/> on another thread. The operation ends in a later frame, with the result or the error's text.</summary>
    public static AsyncOp<T> Run<T>(string name, Func<T> work) => Run(name, () => Task.Run(work));

    public static AsyncOp<T> Run<T>(string name, Func<Task<T>> work)
    {
        var (op, world) = (new AsyncOp<T>(), _world);
        var task = Task.Run(async () =>
        {
            try
            {
                var result = await work().ConfigureAwait(false);
                Arrive(() => op.Finish(result));
            }
            catch (Exception e)
            {
                Arrive(() => op.Finish(e.Message));
            }
        });
        Open.Add((name, task));
        return op;

        void Arrive(Action finish) => Arrived.Enqueue(() =>
        {
            if (world == _world) finish();
        });
    }

    public static IEnumerable<string> Names => Open.Where(o => !o.Task.IsCompleted).Select(o => o.Name);

    internal static void Arrive()
    {
        Open.RemoveAll(static o => o.Task.IsCompleted);
        for (var n = Arrived.Count; n > 0 && Arrived.TryDequeue(out var act); n--)
        {
            try
            {
                act();
            }
            catch (Exception e)
            {
                Log.Error($"Background result: {e}");
            }
        }
    }

    /// <summary>Waits until all open work has ended. Throws, naming it, if any takes longer than <paramref name="seconds"/>.</summary>
    internal static void Settle(int seconds)
    {
        if (Open.Count == 0) return;
        if (!Task.WaitAll([.. Open.Select(o => o.Task)], TimeSpan.FromSeconds(seconds)))
            throw new TimeoutException($"Still open after {seconds} s: {string.Join(", ", Names)}");
    }
}
