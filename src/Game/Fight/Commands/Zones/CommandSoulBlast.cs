using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Pays with cards of the soul.</summary>
public sealed class CommandSoulBlast : CommandBase, ICostCommand
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandSoulBlast() { }
    public CommandSoulBlast(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.SoulBlast;

    public void AllocationCost(RecursionNode node) => NotBuilt.Answer();

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}\ntargets:{ArrayToString(TargetIds)},sourceId:{SourceId}";
}
