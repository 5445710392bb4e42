using Sixfold.Shared.Graphs;

namespace Client.Scenes.Fight.AI;

/// <summary>One graph of a mind. It doesn't step by itself: <see cref="AIManager.Think"/> does that, within what a frame may cost.</summary>
public sealed class AIState : Component
{
    /// <summary>In one frame, whatever the clock says.</summary>
    private const int MaxSteps = 100;

    private static readonly List<AIState> All = [];

    /// <summary>Holds the <see cref="GraphPlan"/>, which all copies of a mind share.</summary>
    [Scene] public DataAsset? Plan;
    [Scene] public AIController? Controller;

    private Graph? _graph;
    private long _frame;
    private int _steps;

    static AIState() => World.Resetting += All.Clear;

    /// <summary>Those at work: one that asks stands before the one it asks.</summary>
    public static IReadOnlyList<AIState> Playing => All;

    public Graph Fsm => _graph ??= GraphMaker.Make(Name, (GraphPlan)Plan!.Data, Controller!);
    public Dictionary<string, object> Parameters => Fsm.Parameters;
    public bool IsPlayed { get; private set; }
    public bool IsEndAI => Fsm.IsEnd;
    public bool CanStep => !IsEndAI && (_frame != Clock.Frame || _steps < MaxSteps);

    public void ExecutionAI()
    {
        if (!IsPlayed) All.Add(this);
        IsPlayed = true;
        Fsm.Play();
    }

    /// <summary>A decision has ended. Graphs that it asked and never heard of again end with it; other fights go on thinking.</summary>
    public static void EndAll(AIManager? manager)
    {
        foreach (var state in All.FindAll(state => state.Controller?.Manager is var owner && (owner == null || owner == manager)).AsEnumerable().Reverse())
            state.Stop();
    }

    public void Stop()
    {
        IsPlayed = false;
        All.Remove(this);
        Fsm.Stop();
    }

    public void Step()
    {
        if (_frame != Clock.Frame) (_frame, _steps) = (Clock.Frame, 0);
        _steps++;
        ThinkingMeter.Time(Fsm.Step);
    }

    protected override void OnFrame()
    {
        if (IsPlayed) AIManager.Think();
    }

    /// <summary>The fight was left, or the mind went back to the pool.</summary>
    protected override void OnDisable()
    {
        if (IsPlayed) Stop();
    }
}
