namespace Client.Scenes.Fight;

/// <summary>Moves a rear-guard within its column.</summary>
public sealed class CommandMove : CommandBase
{
    public int TargetId;

    public CommandMove() { }
    public CommandMove(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.Move;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
