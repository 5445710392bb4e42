namespace Client.Scenes.Fight;

/// <summary>Returns units to their owners' hands.</summary>
public sealed class CommandBounce : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandBounce() { }
    public CommandBounce(int targetId, int sourceId) : this([targetId], sourceId) { }
    public CommandBounce(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.Bounce;
    public bool IsAbility => SourceId != 0;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}\nsource:{SourceId}";
}
