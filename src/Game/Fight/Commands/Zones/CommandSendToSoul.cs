using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Puts units from anywhere into the soul.</summary>
public sealed class CommandSendToSoul : CommandBase, ICostCommand
{
    public enum LogTagId
    {
        None = 0, FromZone = 1, Cost = 2,
    }

    public int[] TargetIds = [];
    public LogTagId LogTag;
    public int SourceId;

    public CommandSendToSoul() { }
    public CommandSendToSoul(int[] targetIds, LogTagId logTag, int sourceId) => (TargetIds, LogTag, SourceId) = (targetIds, logTag, sourceId);

    public override CommandId Id => CommandId.SendToSoul;
    public int[] GetTargetIds() => TargetIds;

    public void AllocationCost(RecursionNode node) => NotBuilt.Answer();

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("LogTag", ref LogTag);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}targets:{ArrayToString(TargetIds)}logTag:{LogTag}";
}
