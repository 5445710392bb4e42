namespace Client.Scenes.Fight;

/// <summary>Stands units up.</summary>
public sealed class CommandStand : CommandBase
{
    public enum StandReason
    {
        None = 0, Phase = 1, Trigger = 2, AbilityCost = 3, AbilityEffect = 4,
    }

    public int[] TargetIds = [];
    public StandReason Reason;
    public int SourceId;

    public CommandStand() { }
    public CommandStand(int targetId, StandReason reason, int sourceId) : this([targetId], reason, sourceId) { }
    public CommandStand(int[] targetIds, StandReason reason, int sourceId) => (TargetIds, Reason, SourceId) = (targetIds, reason, sourceId);

    public override CommandId Id => CommandId.Stand;
    public bool IsPhase => Reason == StandReason.Phase;
    public bool IsTrigger => Reason == StandReason.Trigger;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Reason", ref Reason);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}, source:{SourceId}";
}
