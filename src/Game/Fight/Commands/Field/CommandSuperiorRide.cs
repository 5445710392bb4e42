namespace Client.Scenes.Fight;

/// <summary>A ride from any zone.</summary>
public sealed class CommandSuperiorRide : CommandBase
{
    public int TargetId;
    public bool ShouldPublish;

    public CommandSuperiorRide() { }
    public CommandSuperiorRide(int targetId, bool shouldPublish) => (TargetId, ShouldPublish) = (targetId, shouldPublish);

    public override CommandId Id => CommandId.SuperiorRide;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Bool("ShouldPublish", ref ShouldPublish);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
