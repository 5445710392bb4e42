namespace Client.Scenes.Fight;

/// <summary>Puts the top cards of a library into the soul.</summary>
public sealed class CommandSoulCharge : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandSoulCharge() { }
    public CommandSoulCharge(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.SoulCharge;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}\ntargets:{ArrayToString(TargetIds)},sourceId:{SourceId}";
}
