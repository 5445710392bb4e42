namespace Client.Scenes.Fight;

/// <summary>Rests units.</summary>
public sealed class CommandRest : CommandBase
{
    public enum Reason
    {
        None = 0, Attack = 1, Boost = 2, Cost = 3, Others = 0,
    }

    public int[] TargetIds = [];
    public int SourceId;
    public Reason RestReason;

    public CommandRest() { }
    public CommandRest(int targetId, Reason reason, int sourceId) : this([targetId], reason, sourceId) { }
    public CommandRest(int[] targetIds, Reason reason, int sourceId) => (TargetIds, RestReason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.Rest;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Enum("RestReason", ref RestReason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}, reason:{RestReason}, source:{SourceId}";
}
