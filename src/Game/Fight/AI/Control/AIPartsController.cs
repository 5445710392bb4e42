namespace Client.Scenes.Fight.AI;

/// <summary>A graph that runs as part of another: it decides for the caller, on the caller's copy of the fight, but with its own lists.</summary>
public sealed class AIPartsController : AIController
{
    [Scene] public AIState? AIState;

    public void PushStatePartsAI(StateStack stack, AIController parent)
    {
        (Context, Result, Log, AbilityManager) = (parent.Context, parent.Result, parent.Log, parent.AbilityManager);
        TemporaryData.Reset();
        stack.Push(Run());
    }

    public void Reset()
    {
        (Context, Result, Log, AbilityManager) = (new(), new(), new(), null!);
        TemporaryData.Reset();
    }

    private IEnumerator Run()
    {
        AIState!.ExecutionAI();
        yield return null;
        while (!AIState.IsEndAI) yield return null;
        AIState.Stop();
        Reset();
        yield return null;
    }
}
