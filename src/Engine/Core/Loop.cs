namespace Sixfold.Engine;

/// <summary>One frame after another, the same with a window and without one.</summary>
public static class Loop
{
    private static readonly HookList Frames = new(), Lates = new();
    private static readonly List<Component> Fresh = [];
    private static readonly List<Component> Pausable = [];

    public static IHost Host { get; private set; } = new HeadlessHost();

    static Loop() => World.Resetting += () =>
    {
        Frames.Clear();
        Lates.Clear();
        Fresh.Clear();
        Pausable.Clear();
    };

    /// <summary>Starts a clean world on this host.</summary>
    public static void Start(IHost host)
    {
        Host = host;
        World.Reset();
        Clock.Begin(host);
        Chance.Begin(host.Seed);
    }

    /// <summary>One tick of everything and, if wanted, one picture.</summary>
    public static void Frame(bool draw = false)
    {
        Clock.Advance(Host);
        Background.Arrive();
        Clock.Ring();
        World.ChangeScenes();
        Input.Dispatch();
        Begin();
        Frames.Each(static c => c.OnFrame());
        Routines.StepAll();
        Movers.Advance();
        Lates.Each(static c => c.OnLate());
        World.Sweep();
        Wait.Forget();
        TextureMemory.Free();
        Prefs.Write();
        Mixer.Advance();
        Seen.Screens();
        if (draw) Picture.Draw(Host.Graphics);
    }

    /// <summary>The window was minimised or came back. Losing the focus is no pause.</summary>
    public static void Pause(bool paused)
    {
        Clock.Look(Host);
        foreach (var c in Pausable.ToArray())
            if (c.Running) Guard(c, paused ? static x => x.OnPause(true) : static x => x.OnPause(false));
    }

    internal static void Enter(Component c)
    {
        if (c.Hooks.Frame) Frames.Add(c);
        if (c.Hooks.Late) Lates.Add(c);
        if (c.Hooks.Pause) Pausable.Add(c);
    }

    internal static void Leave(Component c)
    {
        if (c.Hooks.Frame) Frames.Remove(c);
        if (c.Hooks.Late) Lates.Remove(c);
        if (c.Hooks.Pause) Pausable.Remove(c);
    }

    internal static void Starting(Component c)
    {
        if (c.Hooks.Start) Fresh.Add(c);
        else c.Started = true;
    }

    /// <summary>An exception ends that hook for this frame, not the game.</summary>
    internal static void Guard(Component c, Action<Component> hook)
    {
        try
        {
            hook(c);
        }
        catch (Exception e)
        {
            Log.Error($"{c}: {e}");
        }
    }

    private static void Begin()
    {
        for (var i = 0; i < Fresh.Count; i++)
        {
            var c = Fresh[i];
            if (c.Started || !c.Running) continue;
            c.Started = true;
            Guard(c, static x => x.OnStart());
        }

        Fresh.RemoveAll(static c => c.Started || !c.Running);
    }

    /// <summary>Components by order mark, then age. One that joins during a pass takes part from the next pass on.</summary>
    private sealed class HookList
    {
        private readonly List<Component> _all = [];
        private Component[] _pass = [];
        private bool _changed;

        public void Add(Component c)
        {
            var at = _all.Count;
            while (at > 0 && After(_all[at - 1], c)) at--;
            _all.Insert(at, c);
            _changed = true;
        }

        public void Remove(Component c) => _changed |= _all.Remove(c);

        public void Clear()
        {
            _all.Clear();
            _changed = true;
        }

        public void Each(Action<Component> hook)
        {
            if (_changed) _pass = [.. _all];
            _changed = false;
            foreach (var c in _pass)
                if (c.Started && c.Running) Guard(c, hook);
        }

        private static bool After(Component a, Component b) => a.Hooks.Order != b.Hooks.Order ? a.Hooks.Order > b.Hooks.Order : a.Id > b.Id;
    }
}
