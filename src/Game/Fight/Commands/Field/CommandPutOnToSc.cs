namespace Client.Scenes.Fight;

/// <summary>Puts a unit onto the lead circle without riding.</summary>
public sealed class CommandPutOnToSc : CommandBase
{
    public int TargetId;

    public CommandPutOnToSc() { }
    public CommandPutOnToSc(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.PutOnToSc;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
