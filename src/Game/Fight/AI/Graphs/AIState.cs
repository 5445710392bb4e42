using Sixfold.Shared.Graphs;

namespace Client.Scenes.Fight.AI;

/// <summary>One graph of a mind. It doesn't step by itself: <see cref="AIManager.Think"/> does that, within each frame's budget.</summary>
public sealed class AIState : Component
{
    /// <summary>Per frame, however much time is left.</summary>
    private const int MaxSteps = 100;

    private static readonly List<AIState> All = [];

    /// <summary>Holds the <see cref="GraphPlan"/>, which all copies of a mind share.</summary>
    [Scene] public DataAsset? Plan;
    [Scene] public AIController? Controller;

    private Graph? _graph;
    private long _frame;
    private int _steps;

    static AIState() => World.Resetting += All.Clear;

    /// <summary>The running graphs; one that waits for another comes before it.</summary>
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

    /// <summary>Ends a decision, and with it any graphs that it started and no longer waits for. Other fights go on thinking.</summary>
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

    /// <summary>The player has left the fight, or the mind has returned to the pool.</summary>
    protected override void OnDisable()
    {
        if (IsPlayed) Stop();
    }
}
