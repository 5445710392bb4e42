namespace Client.Scenes.Fight;

/// <summary>Lifts a unit's restraint for the turn or for good.</summary>
public sealed class CommandLostRestraint : CommandBase
{
    public int TargetId;
    public int SourceId;
    public bool IsDuringTurn;

    public CommandLostRestraint() { }
    public CommandLostRestraint(int targetId, int sourceId, bool isDuringTurn) => (TargetId, SourceId, IsDuringTurn) = (targetId, sourceId, isDuringTurn);

    public override CommandId Id => CommandId.LostRestraint;

    protected override void Fields(IForm f)
    {
        f.Int("TargetId", ref TargetId);
        f.Int("SourceId", ref SourceId);
        f.Bool("IsDuringTurn", ref IsDuringTurn);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{TargetId}, source;{SourceId}\nIsDuringTurn?:{IsDuringTurn}";
}
