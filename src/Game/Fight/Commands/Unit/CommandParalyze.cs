namespace Client.Scenes.Fight;

/// <summary>Paralyses units; those that stand are rested.</summary>
public sealed class CommandParalyze : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;

    public CommandParalyze() { }
    public CommandParalyze(int[] targetIds, int sourceId) => (TargetIds, SourceId) = (targetIds, sourceId);

    public override CommandId Id => CommandId.Paralyze;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
}
