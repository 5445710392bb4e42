namespace Client.Scenes.Fight;

/// <summary>Puts units back into their owners' libraries.</summary>
public sealed class CommandReturn : CommandBase
{
    public enum LogTagId
    {
        None = 0, Default = 1, Simple = 2,
    }

    public int[] TargetIds = [];
    public bool ToBottom = true;
    public bool ShouldPublish;
    public int SourceId;
    /// <summary>Doesn't travel: every client works it out itself.</summary>
    public LogTagId LogTag;

    public CommandReturn() { }
    public CommandReturn(int targetId, bool toBottom, LogTagId logTag, bool shouldPublish, int sourceId) : this([targetId], toBottom, logTag, shouldPublish, sourceId) { }
    public CommandReturn(int[] targetIds, bool toBottom, LogTagId logTag, bool shouldPublish, int sourceId) =>
        (TargetIds, ToBottom, LogTag, ShouldPublish, SourceId) = (targetIds, toBottom, logTag, shouldPublish, sourceId);

    public override CommandId Id => CommandId.Return;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Bool("ToBottom", ref ToBottom);
        f.Bool("ShouldPublish", ref ShouldPublish);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}bottom?:{ToBottom}, logTag:{LogTag}, publish?:{ShouldPublish}";
}
