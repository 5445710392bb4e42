namespace Client.Scenes.Fight;

/// <summary>Moves a unit to a rear-guard circle.</summary>
public sealed class CommandForerunner : CommandBase
{
    public int TargetId;
    public CircleId CircleId;

    public CommandForerunner() { }
    public CommandForerunner(int targetId, CircleId circleId) => (TargetId, CircleId) = (targetId, circleId);

    public override CommandId Id => CommandId.Forerunner;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Enum("CircleId", ref CircleId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}target:{TargetId}, circle:{CircleId}";
}
