namespace Client.Scenes.Fight.AI;

/// <summary>Runs graphs that are parts of others.</summary>
public sealed partial class AIManager
{
    /// <summary>A part that can't be loaded decides nothing.</summary>
    public void PushStatePartsAI(StateStack stack, string name, AIController parent)
    {
        stack.Push(RunParts(stack, name, parent));
        if (!ObjectPool.ContainsPrefab(name)) stack.Push(Load(AssetBundleNameOfPhaseAI, [name]));
    }

    private IEnumerator RunParts(StateStack stack, string name, AIController parent)
    {
        if (ObjectPool.ContainsPrefab(name)) yield return Run(name, RootPartsAI, (AIPartsController part) => part.PushStatePartsAI(stack, parent));
        else Log.Warn($"There is no parts graph '{name}'");
    }
}
