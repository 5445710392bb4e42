namespace Client.Scenes.Fight;

/// <summary>A sentinel stops the attack from the hand.</summary>
public sealed class CommandSentinel : CommandBase
{
    public int TargetId;

    public CommandSentinel() { }
    public CommandSentinel(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.Sentinel;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
