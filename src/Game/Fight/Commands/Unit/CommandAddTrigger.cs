namespace Client.Scenes.Fight;

/// <summary>Gives a unit another trigger icon.</summary>
public sealed class CommandAddTrigger : CommandBase
{
    public int TargetId;
    public TriggerId TriggerId;

    public CommandAddTrigger() { }
    public CommandAddTrigger(int targetId, TriggerId triggerId) => (TargetId, TriggerId) = (targetId, triggerId);

    public override CommandId Id => CommandId.AddTrigger;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Enum("TriggerId", ref TriggerId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, trigger:{TriggerId}";
}
