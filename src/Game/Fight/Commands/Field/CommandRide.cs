namespace Client.Scenes.Fight;

/// <summary>The turn's normal ride: a hand card becomes the lead unit, the old one goes to the soul.</summary>
public sealed class CommandRide : CommandBase
{
    public int TargetId;

    public CommandRide() { }
    public CommandRide(int targetId) => TargetId = targetId;

    public override CommandId Id => CommandId.Ride;

    protected override void Fields(IForm f) => f.Int("TargetId", ref TargetId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}";
}
