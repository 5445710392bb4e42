namespace Client.Scenes.Fight;

/// <summary>Reveals the top card of a library in a drive check or a damage check.</summary>
public sealed class CommandTakeTrigger : CommandBase
{
    public int PreemptiveId = -1;
    public bool IsDriveTrigger = true;
    public TriggerId TriggerId;
    public int DriveTimes;

    public CommandTakeTrigger() { }
    public CommandTakeTrigger(int preemptiveId, TriggerId triggerId, int driveTimes) => (PreemptiveId, TriggerId, DriveTimes) = (preemptiveId, triggerId, driveTimes);
    public CommandTakeTrigger(int preemptiveId, TriggerId triggerId) => (PreemptiveId, TriggerId, IsDriveTrigger) = (preemptiveId, triggerId, false);

    public override CommandId Id => CommandId.TakeTrigger;
    public bool IsDamageTrigger { get => !IsDriveTrigger; set => IsDriveTrigger = !value; }
    public bool IsHealTrigger => TriggerId == TriggerId.Heal;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Bool("IsDriveTrigger", ref IsDriveTrigger);
        f.Enum("TriggerId", ref TriggerId);
        f.Int("DriveTimes", ref DriveTimes);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, drive?:{IsDriveTrigger}, trigger:{TriggerId}";
}
