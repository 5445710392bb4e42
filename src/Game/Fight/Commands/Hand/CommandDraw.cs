namespace Client.Scenes.Fight;

/// <summary>Draws from the top of a library. What the hand can't hold is dropped.</summary>
public sealed class CommandDraw : CommandBase
{
    public enum ReasonId
    {
        None = 0, Trigger = 1, AbilityCost = 2, AbilityEffect = 3,
    }

    public int PreemptiveId = -1;
    public int Count;
    public ReasonId Reason;
    public int SourceId;
    public bool JudgeImmediate;

    public CommandDraw() { }
    public CommandDraw(int preemptiveId, int count, ReasonId reason, int sourceId, bool immediate) =>
        (PreemptiveId, Count, Reason, SourceId, JudgeImmediate) = (preemptiveId, count, reason, sourceId, immediate);

    public override CommandId Id => CommandId.Draw;
    public bool IsAbility => SourceId != 0;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Int("Count", ref Count);
        f.Enum("Reason", ref Reason);
        f.Int("SourceId", ref SourceId);
        f.Bool("JudgeImmediate", ref JudgeImmediate);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}, count:{Count}, sourceId:{SourceId}, immediate:{JudgeImmediate}";
}
