namespace Sixfold.Engine;

/// <summary>A component that moves by itself: it joins when it is enabled and leaves when it is disabled.</summary>
internal interface IMover
{
    void Move(float seconds);
}

/// <summary>Moves clips, animators, timelines, tweens and particles on, once a frame and in order of creation.</summary>
internal static class Movers
{
    private static readonly List<Component> All = [];
    private static Component[] _pass = [];
    private static bool _changed;

    static Movers() => World.Resetting += () =>
    {
        All.Clear();
        _changed = true;
    };

    public static void Join(Component mover)
    {
        var at = All.Count;
        while (at > 0 && All[at - 1].Id > mover.Id) at--;
        All.Insert(at, mover);
        _changed = true;
    }

    public static void Leave(Component mover) => _changed |= All.Remove(mover);

    public static void Advance()
    {
        Tween.MoveAll(Clock.Delta);
        if (_changed) _pass = [.. All];
        _changed = false;
        foreach (var mover in _pass)
            if (mover.Running) Loop.Guard(mover, static c => ((IMover)c).Move(Clock.Delta));
    }
}
