using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Sends units from the field to the drop zone.</summary>
public sealed class CommandRetire : CommandBase, ICostCommand
{
    public enum RetireReason
    {
        None = 0, Attack = 1, Cost = 2, Effect = 3,
    }

    public int[] TargetIds = [];
    public int SourceId;
    public RetireReason Reason;

    public CommandRetire() { }
    public CommandRetire(int targetId, RetireReason reason, int sourceId) : this([targetId], reason, sourceId) { }
    public CommandRetire(int[] targetIds, RetireReason reason, int sourceId) => (TargetIds, Reason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.Retire;
    public bool IsReasonByAbillity => Reason is RetireReason.Cost or RetireReason.Effect;

    public void AllocationCost(RecursionNode node) => NotBuilt.Answer();

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Enum("Reason", ref Reason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}targets:{ArrayToString(TargetIds)}, source:{SourceId}";
}
