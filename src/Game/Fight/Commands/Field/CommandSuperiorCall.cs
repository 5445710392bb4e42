namespace Client.Scenes.Fight;

/// <summary>Calls units from anywhere, or new cards made from card ids.</summary>
public sealed class CommandSuperiorCall : CommandBase
{
    public int PreemptiveId = -1;
    /// <summary>New cards and their triggers; empty when <see cref="UniqueIds"/> names existing units.</summary>
    public long[] UnitIds = [];
    public byte[] TriggerIds = [];
    public int[] UniqueIds = [];
    public CircleId[] CircleIds = [];
    public int SourceId;
    public bool ShouldPublish;
    public bool ShouldRest = true;

    public CommandSuperiorCall() { }
    public CommandSuperiorCall(int uniqueId, CircleId circle, int sourceId, bool shouldPublish, bool shouldRest) : this([uniqueId], [circle], sourceId, shouldPublish, shouldRest) { }

    public CommandSuperiorCall(int[] uniqueIds, CircleId[] circles, int sourceId, bool shouldPublish, bool shouldRest)
    {
        PreemptiveId = uniqueIds.FirstOrDefault() & 1;
        (UniqueIds, CircleIds, SourceId, ShouldPublish, ShouldRest) = (uniqueIds, circles, sourceId, shouldPublish, shouldRest);
    }

    public CommandSuperiorCall(int preemptiveId, long[] unitIds, byte[] triggerIds, CircleId[] circles, int sourceId, bool shouldRest) =>
        (PreemptiveId, UnitIds, TriggerIds, CircleIds, SourceId, ShouldRest) = (preemptiveId, unitIds, triggerIds, circles, sourceId, shouldRest);

    public override CommandId Id => CommandId.SuperiorCall;
    public bool IsOutSideCards => UnitIds.Length > 0;
    public int CallCount => CircleIds.Length;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Longs("UnitIds", ref UnitIds);
        f.Bytes("TriggerIds", ref TriggerIds);
        f.Ints("UniqueIds", ref UniqueIds);
        f.Enums("CircleIds", ref CircleIds);
        f.Int("SourceId", ref SourceId);
        f.Bool("ShouldPublish", ref ShouldPublish);
        f.Bool("ShouldRest", ref ShouldRest);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => base.ToString()
        + (IsOutSideCards ? $"preemptiveId:{PreemptiveId}unitIds:{ArrayToString(UnitIds)}triggerIds:{ArrayToString(TriggerIds)}" : $"uniqueIds:{ArrayToString(UniqueIds)}")
        + $"circleIds:{ArrayToString(CircleIds)}publish?:{ShouldPublish}, rest?:{ShouldRest}";
}
