namespace Sixfold.Engine;

/// <summary>Moves one value from here to there. The last value is exactly the end, before <c>done</c>; a tween ends with its owner.</summary>
public sealed partial class Tween
{
    private static readonly List<Tween> Running = [];

    private readonly EngineObject _owner;
    private readonly float _from, _to, _seconds;
    private readonly Ease _ease;
    private readonly Action<float> _step;
    private readonly Action? _done;
    private float _time;

    static Tween() => World.Resetting += Running.Clear;

    private Tween(EngineObject owner, float from, float to, float seconds, Ease ease, Action<float> step, Action? done) =>
        (_owner, _from, _to, _seconds, _ease, _step, _done) = (owner, from, to, seconds, ease, step, done);

    public bool Finished { get; private set; }

    /// <summary>Shows the first value at once, or the last one if there is no time in between.</summary>
    public static Tween Run(EngineObject owner, float from, float to, float seconds, Ease ease, Action<float> step, Action? done = null)
    {
        var tween = new Tween(owner, from, to, seconds, ease, step, done);
        tween.Move(0);
        if (!tween.Finished) Running.Add(tween);
        return tween;
    }

    /// <summary>Leaves the value where it is. <c>done</c> isn't called.</summary>
    public void Stop() => Finished = true;

    internal static void MoveAll(float seconds)
    {
        for (int i = 0, n = Running.Count; i < n && i < Running.Count; i++) Running[i].Move(seconds);
        Running.RemoveAll(static t => t.Finished);
    }

    private void Move(float seconds)
    {
        if (Finished) return;
        _time += seconds;
        var last = Finished = _time >= _seconds;
        if (_owner == null)
        {
            Finished = true;
            return;
        }

        try
        {
            _step(last ? _to : _from + (_to - _from) * At(_ease, _time / _seconds));
            if (last) _done?.Invoke();
        }
        catch (Exception e)
        {
            Finished = true;
            Log.Error($"Tween of {_owner}: {e}");
        }
    }
}
