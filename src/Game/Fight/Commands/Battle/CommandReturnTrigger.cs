namespace Client.Scenes.Fight;

/// <summary>Puts the revealed card to the bottom of the library.</summary>
public sealed class CommandReturnTrigger : CommandBase
{
    public int TargetId;

    public CommandReturnTrigger() { }
    public CommandReturnTrigger(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.ReturnTrigger;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
