using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Turns damage cards: down for a counter blast, up for a counter charge.</summary>
public sealed class CommandCounterCorB : CommandBase, ICostCommand
{
    public enum ReasonId
    {
        None = 0, Charge = 1, Blast = 2, FaceUp = 3,
    }

    public int[] TargetIds = [];
    public ReasonId Reason;
    public int SourceId;

    public CommandCounterCorB() { }
    public CommandCounterCorB(int[] targetIds, ReasonId reason, int sourceId) => (TargetIds, Reason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.CounterCorB;
    public bool IsCharge => Reason == ReasonId.Charge;
    public bool IsBlast => Reason == ReasonId.Blast;
    public bool IsFaceUp => Reason == ReasonId.FaceUp;

    public void AllocationCost(RecursionNode node) => NotBuilt.Answer();

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Reason", ref Reason);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, Targets:{ArrayToString(TargetIds)}reason:{Reason}, Source:{SourceId}";
}
