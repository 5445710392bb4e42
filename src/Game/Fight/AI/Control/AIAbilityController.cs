namespace Client.Scenes.Fight.AI;

/// <summary>The graphs of an ability's mind: whether to use it, and what each effect takes. Those for its costs follow below.</summary>
public enum AbilityAIState
{
    ShouldInvoke = -1, Select1 = 0, Select2 = 1, Select3 = 2, Select4 = 3, Select5 = 4, Select6 = 5,
}

public enum CostAIState
{
    Cost1 = 0, Cost2 = 1, Cost3 = 2, Cost4 = 3, Cost5 = 4, Cost6 = 5,
}

/// <summary>Decides about one ability. Choices without a graph are left to the engine's selectors.</summary>
public sealed partial class AIAbilityController : AIController
{
    [Scene] public AIState? ShouldInvokeState;
    [Scene] public AIState?[] SelectStates = [], CostStates = [];

    public void PushStateAbilityAI(StateStack stack, AIContext context, AIResult result, AbilityAIState state) =>
        Push(stack, context, result, state, state == AbilityAIState.ShouldInvoke ? ShouldInvokeState : SelectStates.ElementAtOrDefault((int)state), ResolveEffect);

    public void PushCostAbilityAI(StateStack stack, AIContext context, AIResult result, CostAIState state) =>
        Push(stack, context, result, state, CostStates.ElementAtOrDefault((int)state), ResolveCost);

    private void Push(StateStack stack, AIContext context, AIResult result, object state, AIState? graph, Action resolve)
    {
        (Context, Result) = (context, result);
        Log.Clear();
        Head("◇◇◇◇◇◇ アビリティAIルートログ出力 ◇◇◇◇◇◇", "アビリティAI名", "実行ステート", state);
        Log.AddLineFeed();
        TemporaryData.Reset();
        stack.Push(Run(graph, resolve));
    }

    private IEnumerator Run(AIState? graph, Action resolve)
    {
        if (graph == null)
        {
            Log.AddLineText("実行ステートがありません.", AIDebugLog.Green);
            resolve();
            yield break;
        }

        graph.ExecutionAI();
        yield return null;
        while (!graph.IsEndAI) yield return null;
        Foot("アビリティAI終了");
        Log.Dump();
        graph.Stop();
        PlaceCalled();
        yield return null;
    }
}
