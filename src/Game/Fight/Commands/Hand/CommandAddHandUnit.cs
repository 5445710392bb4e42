namespace Client.Scenes.Fight;

/// <summary>Makes a new card and adds it to a hand.</summary>
public sealed class CommandAddHandUnit : CommandBase
{
    public int PreemptiveId = -1;
    public long UnitId;
    public byte TriggerId;
    public bool ShouldOpen = true;
    /// <summary>Doesn't travel: every client works it out itself.</summary>
    public int UniqueId;

    public CommandAddHandUnit() { }
    public CommandAddHandUnit(int preemptiveId, long unitId, byte triggerId, bool shouldOpen) =>
        (PreemptiveId, UnitId, TriggerId, ShouldOpen) = (preemptiveId, unitId, triggerId, shouldOpen);

    public override CommandId Id => CommandId.AddHandUnit;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Long("UnitId", ref UnitId);
        f.Byte("TriggerId", ref TriggerId);
        f.Bool("ShouldOpen", ref ShouldOpen);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
    public override void Redo(IFightContext context, ModelFight? model) => NotBuilt.Answer();
    public override void Undo(IFightContext context, ModelFight? model) => NotBuilt.Answer();

    public override string ToString() => $"{base.ToString()}, preemptive:{PreemptiveId}, unit:{UnitId}, trigger:{TriggerId}, ShouldOpen:{ShouldOpen}";
}
