namespace Client.Scenes.Fight.AI;

/// <summary>Runs a parts graph, which decides on the same copy and result, and goes on when it has ended.</summary>
public sealed class ExecutePartsAI : NexaStateBehaviour
{
    public string PartsGraph = "";

    private readonly PartsRun _run = new();
    private bool _isDone;

    public override bool MovesItself => !_isDone;

    public override void OnEnter()
    {
        _isDone = false;
        _run.Begin(PartsGraph, StateName, GetBehaviorName(), Controller);
    }

    public override void OnLate()
    {
        if (!_run.Tick(Log)) return;
        Log.AddLineText("パーツAI実行終了", AIDebugLog.Magenta);
        Log.AddBehaviorFooterText(AIDebugLog.Magenta);
        Log.SetIsFirst(false);
        _isDone = true;
    }
}

/// <summary>The same, but the parts graph's verdict decides where to go on.</summary>
public sealed class BranchPartsAI : BranchStateBase
{
    public string PartsGraph = "";

    private readonly PartsRun _run = new();

    public override void OnEnter()
    {
        Result.IsSuccucessedPartsAI = false;
        _run.Begin(PartsGraph, StateName, GetBehaviorName(), Controller);
    }

    public override void OnLate()
    {
        if (!_run.Tick(Log)) return;
        var success = Result.IsSuccucessedPartsAI;
        Go(success ? SuccessState : FailureState);
        Log.AddLineText("パーツAI実行終了　" + (success ? "SuccessStateへ遷移" : "FailureStateへ遷移"), success ? AIDebugLog.Green : AIDebugLog.Red);
        Log.SetIsFirst(false);
        Log.AddBehaviorFooterText(AIDebugLog.Magenta);
    }

    protected override bool HasAchieveCriteria() => false;
}

/// <summary>A running parts graph, framed in the log.</summary>
internal sealed class PartsRun
{
    private readonly StateStack _stack = new();

    public void Begin(string graph, string stateName, string behaviorName, AIController parent)
    {
        var log = parent.Log;
        log.AddStartNodeText(stateName);
        log.AddBehaviorHeaderText(behaviorName, AIDebugLog.Magenta);
        log.AddLineText("パーツAI実行 プレハブ名 : " + graph, AIDebugLog.Magenta);
        log.UpHierarchy();
        log.SetIsFirst(true);
        _stack.Init();
        parent.Manager?.PushStatePartsAI(_stack, graph, parent);
    }

    /// <summary>True when it has ended.</summary>
    public bool Tick(AIDebugLog log)
    {
        _stack.Tick();
        if (!_stack.IsEmpty) return false;
        log.DownHierarchy();
        log.EraseLineFeed();
        log.AddLineFeed();
        return true;
    }
}
