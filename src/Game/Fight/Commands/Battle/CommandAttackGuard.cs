namespace Client.Scenes.Fight;

/// <summary>The attack doesn't hit.</summary>
public sealed class CommandAttackGuard : CommandBase
{
    public int TargetId;

    public CommandAttackGuard() { }
    public CommandAttackGuard(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.AttackGuard;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
