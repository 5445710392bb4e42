namespace Client.Scenes.Fight;

/// <summary>Names the card that will stop the attack.</summary>
public sealed class CommandSetSentinel : CommandBase
{
    public int TargetId;

    public CommandSetSentinel() { }
    public CommandSetSentinel(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.SetSentinel;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    protected override void Execute(ModelFight model, FightContext context) => context.AttackContext.SetSentinelId(TargetId);

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
