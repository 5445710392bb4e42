namespace Client.Scenes.Fight.AI;

/// <summary>
/// Decides a side's mulligan, rides, main phases, attacks and triggers. Each run thinks on a fresh copy of the fight,
/// and calls back when its graph has ended; the callback may end the very routine that makes it.
/// </summary>
public sealed class AIPhaseController : AIController
{
    [Scene] public AIState? MulliganPhaseAI, RidePhaseAI, MainPhaseAI, BattlePhaseAI, TriggerPhaseAI;

    static AIPhaseController() => World.Resetting += () => PhaseType = PhaseType.None;

    /// <summary>The phase of the latest run, shared by all controllers, since only one runs at a time.</summary>
    public static PhaseType PhaseType { get; internal set; } = PhaseType.None;

    public float StartTime { get; private set; }

    public void PushStateMulliganPhaseAI(StateStack stack, FightContext context, int myIndex, Action<ICommand> callback) =>
        Push(stack, context, myIndex, PhaseType.Mulligan, MulliganPhaseAI, () => Result.IssueCommands(Context).Take(1).ToList().ForEach(callback));

    public void PushStateRidePhaseAI(StateStack stack, FightContext context, int myIndex, Action<ICommand[]> callback) =>
        Push(stack, context, myIndex, PhaseType.RidePhase, RidePhaseAI, () => callback([.. Result.IssueCommands(Context)]));

    /// <summary>One action per run; <see cref="AIResult.MainPhaseAction"/> says which.</summary>
    public void PushStateMainPhaseAI(StateStack stack, FightContext context, int myIndex, Action<ICommand[]> callback) =>
        Push(stack, context, myIndex, PhaseType.MainPhase, MainPhaseAI, () => callback([.. Result.IssueCommands(Context)]));

    /// <summary>One attack per run, in <see cref="AIResult.ResultSimulationAttack"/>.</summary>
    public void PushStateBattlePhaseAI(StateStack stack, FightContext context, int myIndex) =>
        Push(stack, context, myIndex, PhaseType.BattlePhase, BattlePhaseAI);

    /// <summary><see cref="AIResult.UnitUniqueIds"/> then names who gets the trigger's effect. The same graph decides both types.</summary>
    public void PushStateTriggerPhaseAI(StateStack stack, FightContext context, int myIndex, TriggerPhaseType type) =>
        Push(stack, context, myIndex, PhaseType.TriggerPhase, TriggerPhaseAI);

    private void Push(StateStack stack, FightContext context, int myIndex, PhaseType phase, AIState? graph, Action? answer = null)
    {
        Result.Clear();
        Log.Clear();
        if (phase != PhaseType.TriggerPhase) StartTime = (float)Clock.SinceStart;
        PhaseType = phase;
        Head("◇◇◇◇◇◇◇ フェイズAIルートログ出力 ◇◇◇◇◇◇", "フェイズAI名", "実行フェイズ", phase);
        ThinkingMeter.Time(() => Context.Setup(context, AbilityManager, myIndex));
        TemporaryData.Reset();
        stack.Push(Run(graph, phase, answer));
    }

    private IEnumerator Run(AIState? graph, PhaseType phase, Action? answer)
    {
        graph?.ExecutionAI();
        yield return null;
        while (graph?.IsEndAI == false) yield return null;

        Foot("フェイズAI終了");
        if (phase == PhaseType.Mulligan && AIDebugLog.IsOn) Log.AddLineText($"実行時間 : {Clock.SinceStart - StartTime:0.00}", AIDebugLog.Green);
        if (phase is PhaseType.BattlePhase or PhaseType.TriggerPhase) PhaseType = PhaseType.None;
        Log.Dump();
        AIState.EndAll(Manager);
        ThinkingMeter.Decided();
        answer?.Invoke();
        yield return null;
    }
}

/// <summary>What a trigger asks for.</summary>
public enum TriggerPhaseType
{
    None = 0, StandTrigger = 1, PowerBuff = 2,
}
