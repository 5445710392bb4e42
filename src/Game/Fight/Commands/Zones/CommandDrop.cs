using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Puts units into their owners' drop zones.</summary>
public sealed class CommandDrop : CommandBase, ICostCommand
{
    public enum ReasonId
    {
        None = 0, Attack = 1, DriveCheck = 2, UseByAbility = 3, PutByAbility = 4, UseAsCost = 5, PutAsCost = 6,
    }

    public int[] TargetIds = [];
    public int SourceId;
    public bool ShouldPublish;
    public ReasonId Reason;

    public CommandDrop() { }
    public CommandDrop(int targetId, ReasonId reason, bool shouldPublish, int sourceId) : this([targetId], reason, shouldPublish, sourceId) { }
    public CommandDrop(int[] targetIds, ReasonId reason, bool shouldPublish, int sourceId) =>
        (TargetIds, Reason, ShouldPublish, SourceId) = (targetIds, reason, shouldPublish, sourceId);

    public override CommandId Id => CommandId.Drop;

    public void AllocationCost(RecursionNode node) => NotBuilt.Answer();

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Bool("ShouldPublish", ref ShouldPublish);
        f.Enum("Reason", ref Reason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}sourceId:{SourceId}, reason:{Reason}";
}
