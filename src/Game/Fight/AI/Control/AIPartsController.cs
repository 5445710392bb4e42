namespace Client.Scenes.Fight.AI;

/// <summary>A graph that others run as a part of theirs: it decides for them, on their copy of the fight, with lists of its own.</summary>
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
