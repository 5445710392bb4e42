namespace Client.Scenes.Fight;

/// <summary>Puts a library into a given order.</summary>
public sealed class CommandLoadLibrary : CommandBase
{
    public int PreemptiveId = -1;
    public int[] TargetIds = [];

    public CommandLoadLibrary() { }
    public CommandLoadLibrary(int preemptiveId, int[] targetIds) => (PreemptiveId, TargetIds) = (preemptiveId, targetIds);

    public override CommandId Id => CommandId.LoadLibrary;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Ints("TargetIds", ref TargetIds);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        Redo(context, null);
        yield break;
    }

    public override void Redo(IFightContext context, ModelFight? model) => context.PreemptiveIdToPlayer(PreemptiveId)?.ReorderLibrary(TargetIds);

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}\ntargets:{ArrayToString(TargetIds)}";
}
