namespace Client.Scenes.Fight;

/// <summary>Counts one more damage without a card.</summary>
public sealed class CommandLastDamage : CommandBase
{
    public int TargetId;

    public CommandLastDamage() { }
    public CommandLastDamage(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.LastDamage;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
