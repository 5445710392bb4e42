namespace Client.Scenes.Fight;

/// <summary>Calls a hand card to a free circle.</summary>
public sealed class CommandCall : CommandBase
{
    public CircleId CircleAt;
    public int TargetId;

    public CommandCall() { }
    public CommandCall(CircleId circleId, int targetId) => (CircleAt, TargetId) = (circleId, targetId);

    public override CommandId Id => CommandId.Call;

    protected override void Fields(IForm f)
    {
        f.Enum("CircleAt", ref CircleAt);
        f.Int("TargetId", ref TargetId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, circle:{CircleAt}, target:{TargetId}";
}
